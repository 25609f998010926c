/**
 * Taps along the main road on a processor that is slowed down 4 times, and tells how long the patient waits for the
 * next picture, and until what was asked for can be read:
 *
 *   npx tsx e2e/speed/taps.ts
 */
import { type Locator, type Page } from '@playwright/test';
import { openApp, slowDown } from './slow-phone';

const RUNS = 5;

type Tap = { what: string; on: (page: Page) => Locator; until: (page: Page) => Locator };
type Waits = { picture: number; screen: number };

declare global {
  interface Window {
    /** From the touch to the next picture, in milliseconds, as the browser itself measures it. */
    pictures: number[];
  }
}

const inFront = (page: Page, selector: string) => page.locator(selector).filter({ visible: true }).first();
const card = (page: Page) => inFront(page, '[data-fs-element=Consultant_Clicked]');
const tab = (name: string) => (page: Page) => page.getByRole('tab', { name, exact: true });
const sheet = (page: Page) => page.getByRole('dialog');

/** One after another, each from where the last one has led. */
const taps: Tap[] = [
  {
    what: 'find a consultant',
    on: (page) => page.getByRole('button', { name: 'ابحث عن مختص' }),
    until: card,
  },
  { what: 'doctors', on: tab('الأطباء'), until: (page) => page.getByText('الأطباء يشخّصون الحالة') },
  { what: 'the order of the list', on: (page) => page.getByRole('button', { name: 'ترتيب' }), until: sheet },
];

async function measureTap(page: Page, { on, until }: Tap): Promise<Waits> {
  const target = on(page);
  await target.waitFor();
  await page.evaluate(() => (window.pictures = []));
  const started = Date.now();
  await target.click();
  await until(page).first().waitFor();
  const screen = Date.now() - started;
  await page.waitForFunction(() => window.pictures.length);
  return { picture: await page.evaluate(() => Math.max(...window.pictures)), screen };
}

async function measureRoad(): Promise<Waits[]> {
  const { page, close } = await openApp();
  await page.evaluate(() => {
    window.pictures = [];
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) window.pictures.push(duration);
    }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
  });
  // The patient reads the first screen, and what comes next is fetched meanwhile.
  await page.waitForTimeout(3000);
  await slowDown(page);
  const waits: Waits[] = [];
  for (const tap of taps) {
    waits.push(await measureTap(page, tap));
    await page.waitForTimeout(1000);
  }
  await close();
  return waits;
}

const middle = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;

async function measure() {
  const runs: Waits[][] = [];
  for (let run = 0; run < RUNS; run += 1) runs.push(await measureRoad());
  console.log('| Tap | Next picture | Can be read |\n| --- | --- | --- |');
  for (const [index, { what }] of taps.entries()) {
    const of = (wait: keyof Waits) => middle(runs.map((waits) => waits[index]![wait])).toFixed(0);
    console.log(`| ${what} | ${of('picture')} ms | ${of('screen')} ms |`);
  }
}

void measure();
