import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/browser';

// The browser's clock and that of the local service, whose free times are those of its own day.
process.env.TZ = 'Asia/Riyadh';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.journey.ts',
  globalSetup: './e2e/build-app.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // With six, eight cores are so busy that now and then a journey only passes the second time.
  workers: Math.min(4, availableParallelism()),
  // A journey that fails runs once more, to record what happened. Recording all of them would double the time.
  retries: 1,
  failOnFlakyTests: true,
  // A machine with two cores needs up to a minute, and a journey that works ends as soon as it can.
  timeout: 600_000,
  expect: { timeout: 60_000 },
  use: {
    // A button that isn't there would else cost the whole time of its journey.
    actionTimeout: 60_000,
    viewport: { width: 414, height: 896 },
    locale: 'ar-SA',
    timezoneId: process.env.TZ,
    permissions: ['notifications'],
    launchOptions: {
      executablePath: findBrowser(),
      // Journeys that record give the permission "microphone" and hear a beep each second.
      args: ['--no-sandbox', '--use-fake-device-for-media-stream'],
    },
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
  },
});
