/*
 * Sets up the built app for measurements: services, browser and a signed-in patient, and then a
 * slower processor. The two steps are separate, so that a caller can load the app at full speed
 * first.
 */
import { chromium, type Page } from '@playwright/test';
import { localService } from '../../local-service/testing';
import { findBrowser } from '../../scripts/browser';
import { startServices } from '../../scripts/test-services';
import { buildWebApp } from '../../scripts/web-build';

const SLOWDOWN = 4;

/** The built app on a phone's window, with the seeded patient signed in. */
export async function openApp() {
  // A build named in APP is used as it is, which saves building for every run.
  const app = process.env.APP ?? (await buildWebApp());
  const executablePath = findBrowser();
  if (!app || !executablePath) throw new Error('The app or a browser is missing.');
  const service = await startServices(1, app);
  const url = service.addresses[0]!;
  const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
  const page = await browser.newPage({ viewport: { width: 414, height: 896 }, locale: 'ar-SA' });
  // Runs before the app's own scripts at every load, but writes only into an empty storage, so a
  // reload keeps what the app has saved since.
  await page.addInitScript(
    (user) => {
      if (localStorage.length) return;
      const auth = JSON.stringify({ user, email: '', isWebengageHashedDataSaved: false });
      // The state is JSON within JSON: `auth` is already a string here.
      localStorage.setItem('halvio-root\\persist:root', JSON.stringify({ auth }));
    },
    await localService(url).session(),
  );
  await page.goto(url);
  const close = async () => {
    await browser.close();
    service.stop();
  };
  return { page, close };
}

/** From here on the page has a processor like that of an old phone. */
export async function slowDown(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return devtools;
}
