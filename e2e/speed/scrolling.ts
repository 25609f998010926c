/**
 * Scrolls through 500 consultants on a processor that is slowed down 4 times:
 *
 *   npx tsx e2e/speed/scrolling.ts
 */
import { type CDPSession, type Page } from '@playwright/test';
import { openApp, slowDown } from './slow-phone';

/** Milliseconds: two frames of a usual screen. */
const LIMIT = 32;
/** Pixels in one frame, about 4000 in a second: a quick swipe. */
const SWIPE = 64;
/** The number of frames that the swipe needs to pass all 500 rows. */
const FRAMES = 1500;

type TraceEvent = {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  tdur?: number;
  args?: { name?: string };
};

async function openList(page: Page) {
  await page.getByRole('button', { name: 'ابحث عن مختص' }).click();
  await page.getByRole('tab', { name: 'المعالجون' }).waitFor();
  await page.waitForTimeout(2000);
  await page.mouse.move(200, 600);
}

async function scroll(page: Page, distance: number) {
  for (let step = 0; step < FRAMES; step += 1) {
    await page.mouse.wheel(0, distance);
    await page.waitForTimeout(16);
  }
}

/** The processor time of each piece of work that held up the page, in milliseconds, longest first. */
async function workDuring(devtools: CDPSession, action: () => Promise<void>) {
  const events: TraceEvent[] = [];
  const collect = ({ value }: { value: object[] }) => void events.push(...(value as TraceEvent[]));
  devtools.on('Tracing.dataCollected', collect);
  await devtools.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['toplevel'] },
  });
  await action();
  const complete = new Promise<void>((done) => devtools.once('Tracing.tracingComplete', () => done()));
  await devtools.send('Tracing.end');
  await complete;
  devtools.off('Tracing.dataCollected', collect);

  const thread = ({ pid, tid }: TraceEvent) => `${pid}/${tid}`;
  const isMain = ({ name, args }: TraceEvent) => name === 'thread_name' && args?.name === 'CrRendererMain';
  const main = new Set(events.filter(isMain).map(thread));
  return events
    .filter((event) => event.ph === 'X' && event.name.endsWith('RunTask') && main.has(thread(event)))
    .map(({ tdur = 0 }) => tdur / 1000)
    .toSorted((a, b) => b - a);
}

async function measure() {
  process.env.CONSULTANTS = '500';
  const { page, close } = await openApp();
  await openList(page);
  const devtools = await slowDown(page);

  console.log('| Scrolling | Work over 32 ms | Longest |\n| --- | --- | --- |');
  const row = async (what: string, distance: number) => {
    const work = await workDuring(devtools, () => scroll(page, distance));
    const over = work.filter((milliseconds) => milliseconds > LIMIT).length;
    console.log(`| ${what} | ${over} in ${FRAMES} frames | ${work[0]?.toFixed(0)} ms |`);
  };
  await row('down while pages load', SWIPE);
  await row('up', -SWIPE);
  await row('down again', SWIPE);

  await close();
}

void measure();
