/**
 * Taps along the main road on a processor that is slowed down 4 times, and tells how long the patient waits for the
 * next picture, and until what was asked for can be read:
 *
 *   npx tsx e2e/speed/taps.ts
 */
import { type Locator, type Page } from '@playwright/test';
import { openApp, slowDown } from './slow-phone';

const RUNS = 5;
/** How long a finger rests on the glass, in milliseconds. */
const TOUCH = 60;

/** `until` finds what the patient wants to see, by a selector and perhaps its text. */
type Tap = { what: string; on: (page: Page) => Locator; until: [selector: string, text?: string] };
type Waits = { picture: number; screen: number };

declare global {
  interface Window {
    /** From the touch to the next picture, in milliseconds, as the browser itself measures it. */
    pictures: number[];
    /** When the last touch ended, on the page's own clock. */
    touched: number;
  }
}

const button = (name: string) => (page: Page) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const back = button('رجوع');
const home = '[aria-label="ابحث عن مختص"]';
const consultant = '[data-fs-element=Consultant_Clicked]';
const chat = 'افتح المحادثة';
const withConsultant = 'أ. ابتسام الشمري';

/** Taps one after the other. Each starts where the last one has led. */
const taps: Tap[] = [
  { what: 'find a consultant', on: button('ابحث عن مختص'), until: [consultant] },
  {
    what: 'doctors',
    on: (page) => page.getByRole('tab', { name: 'الأطباء', exact: true }),
    until: ['[dir=auto]', 'الأطباء يشخّصون الحالة'],
  },
  {
    what: 'a consultant',
    on: (page) => page.locator(consultant).first(),
    until: ['[role=button]', 'احجز الآن'],
  },
  { what: 'book', on: button('احجز الآن'), until: ['[role=dialog]'] },
  { what: 'close', on: (page) => page.getByRole('dialog').getByRole('button').first(), until: ['body'] },
  { what: 'back to the list', on: back, until: [consultant] },
  {
    what: 'a day above the list',
    on: (page) => page.getByRole('button', { name: /^\d+ / }).filter({ visible: true }).nth(2),
    until: [consultant],
  },
  { what: 'the order of the list', on: button('ترتيب'), until: ['[role=dialog]'] },
  { what: 'close', on: (page) => page.getByRole('dialog').getByRole('button').first(), until: ['body'] },
  { what: 'back home', on: back, until: [home] },
  { what: 'find a consultant again', on: button('ابحث عن مختص'), until: [consultant] },
  { what: 'back home again', on: back, until: [home] },
  {
    what: 'the sessions',
    on: (page) => page.getByRole('tab', { name: 'جلساتي' }),
    until: ['[role=button]', withConsultant],
  },
  {
    what: 'a session',
    on: (page) => page.getByRole('button', { name: withConsultant }).filter({ visible: true }).first(),
    until: ['[role=button]', chat],
  },
  { what: 'its chat', on: button(chat), until: ['input, textarea'] },
  { what: 'back to the session', on: back, until: ['[role=button]', chat] },
  { what: 'back to the sessions', on: back, until: ['[role=button]', withConsultant] },
  {
    what: 'the menu',
    on: (page) => page.getByRole('tab', { name: 'القائمة' }),
    until: ['[role=button]', 'المحفظة'],
  },
];

async function measureTap(page: Page, { on, until }: Tap): Promise<Waits> {
  const target = on(page);
  await target.waitFor();
  await page.evaluate(() => Object.assign(window, { pictures: [], touched: 0 }));
  // Searched within the page at every frame. From outside it would be found up to half a second late.
  const found = page.waitForFunction(
    ([selector, text = '']) =>
      window.touched > 0 &&
      [...document.querySelectorAll<HTMLElement>(selector)].some(
        (element) =>
          element.offsetWidth > 0 &&
          element.checkVisibility({ visibilityProperty: true }) &&
          `${element.ariaLabel} ${element.textContent}`.includes(text),
      ) &&
      performance.now() - window.touched,
    until,
  );
  await target.click({ delay: TOUCH });
  const screen = Number(await (await found).jsonValue());
  await page.waitForFunction(() => window.pictures.length);
  return { picture: await page.evaluate(() => Math.max(...window.pictures)), screen };
}

async function measureRoad(): Promise<Waits[]> {
  const { page, close } = await openApp();
  await page.evaluate(() => {
    document.addEventListener('pointerup', ({ timeStamp }) => (window.touched = timeStamp), true);
    window.pictures = [];
    new PerformanceObserver((list) => {
      for (const { name, duration } of list.getEntries()) {
        if (/^pointer(down|up)$|^click$/.test(name)) window.pictures.push(duration);
      }
    }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
  });
  // The patient reads the first screen, and the next ones are loaded meanwhile.
  await page.waitForTimeout(5000);
  await slowDown(page);
  const waits: Waits[] = [];
  for (const tap of taps) {
    waits.push(await measureTap(page, tap));
    await page.waitForTimeout(2500);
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
