/**
 * Takes pictures of a page that draws pieces of the interface outside the app. Needs Metro (`npm run dev`).
 *
 *   npx tsx e2e/gallery/shoot.mts e2e/gallery/index out.png --lang en --size 820x1180 --full
 */
import { chromium } from '@playwright/test';

const [entry = 'e2e/gallery/index', out = 'gallery.png', ...flags] = process.argv.slice(2);
const flag = (name: string, fallback: string) => {
  const at = flags.indexOf(`--${name}`);
  return at < 0 ? fallback : (flags[at + 1] ?? fallback);
};
const [viewWidth = 414, viewHeight = 896] = flag('size', '414x896').split('x').map(Number);
const metro = flag('metro', 'http://127.0.0.1:8081');

const html = `<!doctype html><html lang="ar"><head><meta charset="utf-8"><style>html,body,#root{height:100%;margin:0}
#root{display:flex;flex:1}</style></head><body><div id="root"></div>
<script src="/${entry}.bundle?platform=web&dev=true&hot=false&lazy=false&transform.engine=hermes&transform.routerRoot=app&transform.reactCompiler=true"></script></body></html>`;

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: viewWidth, height: viewHeight } });
page.on('console', (message) => {
  if (message.type() === 'error' && !message.text().includes('ws://')) console.error(message.text());
});
page.on('pageerror', (error) => console.error(error.message));
await page.route('**/gallery-page*', (route) => route.fulfill({ contentType: 'text/html', body: html }));
await page.goto(`${metro}/gallery-page?lang=${flag('lang', 'ar')}&${flag('query', '')}`);
await page.waitForSelector('#root > *');
await page.waitForTimeout(Number(flag('wait', '700')));
await page.screenshot({ path: out, fullPage: flags.includes('--full') });
await browser.close();
