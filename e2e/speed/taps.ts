/**
 * Taps along the main road on a processor that is slowed down 4 times, and tells how long the patient waits for the
 * next picture, and until what was asked for can be read:
 *
 *   npx tsx e2e/speed/taps.ts
 */
import { type Locator, type Page } from '@playwright/test';
import { openApp, slowDown } from './slow-phone';

const RUNS = 5;

/** `until` finds what the patient wants to see, by a selector and perhaps its text. */
type Tap = { what: string; on: (page: Page) => Locator; until: [selector: string, text?: string] };
type Waits = { picture: number; screen: number };

declare global {
  interface Window {
    /** From the touch to the next picture, in milliseconds, as the browser itself measures it. */
    pictures: number[];
    /** When the last touch began, on the page's own clock. */
    touched: number;
  }
}

const tab = (name: string) => (page: Page) => page.getByRole('tab', { name, exact: true });

/** One after another, each from where the last one has led. */
const taps: Tap[] = [
  {
    what: 'find a consultant',
    on: (page) => page.getByRole('button', { name: 'ابحث عن مختص' }),
    until: ['[data-fs-element=Consultant_Clicked]'],
  },
  { what: 'doctors', on: tab('الأطباء'), until: ['*', 'الأطباء يشخّصون الحالة'] },
  {
    what: 'the order of the list',
    on: (page) => page.getByRole('button', { name: 'ترتيب' }),
    until: ['[role=dialog]'],
  },
];

async function measureTap(page: Page, { on, until }: Tap): Promise<Waits> {
  const target = on(page);
  await target.waitFor();
  await page.evaluate(() => Object.assign(window, { pictures: [], touched: 0 }));
  // Looked for in the page with every frame: from outside it would be found up to half a second late.
  const found = page.waitForFunction(
    ([selector, text = '']) =>
      window.touched > 0 &&
      [...document.querySelectorAll<HTMLElement>(selector)].some(
        (element) => element.offsetWidth > 0 && element.textContent.includes(text),
      ) &&
      performance.now() - window.touched,
    until,
  );
  await target.click();
  const screen = Number(await (await found).jsonValue());
  await page.waitForFunction(() => window.pictures.length);
  return { picture: await page.evaluate(() => Math.max(...window.pictures)), screen };
}

async function measureRoad(): Promise<Waits[]> {
  const { page, close } = await openApp();
  await page.evaluate(() => {
    document.addEventListener('pointerdown', ({ timeStamp }) => (window.touched = timeStamp), true);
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
