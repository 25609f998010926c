import { build } from 'esbuild';
import { join } from 'node:path';
import { Answer } from '../answers';

export const page = (title: string, body: string, script = '') => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { font: 16px system-ui; margin: 0; padding: 16px; color: #0a1326; }
  main { display: flex; flex-wrap: wrap; gap: 8px; margin: 16px 0; }
  video { width: 240px; height: 320px; object-fit: cover; border-radius: 8px; background: #f4f5f7; }
  button { font: inherit; margin: 0 4px 8px 0; padding: 12px 16px; border-radius: 8px; border: 1px solid #dfe2e8; background: white; }
  button[aria-pressed=true] { background: #e9edfe; }
  h1, h2 { font-size: 20px; font-weight: 500; }
  h2 { font-size: 16px; }
  iframe { width: 100%; height: 480px; border: 0; }
</style>
${body}
${script && `<script type="module">${script}</script>`}
</html>`;

const PARTY = `<p>Joining…</p>
<button id="audio">Microphone</button> <button id="video">Camera</button> <button id="leave">Leave</button>
<main></main>`;

let script: Promise<string> | undefined;

/** The part of the app that connects calls, which the page shares. It is written for a bundler. */
const partyScript = () =>
  (script ??= build({
    entryPoints: [join(__dirname, 'party.ts')],
    bundle: true,
    write: false,
    format: 'esm',
    target: 'es2022',
  }).then(({ outputFiles }) => outputFiles[0]!.text.replaceAll('</script', '<\\/script')));

export const html = (text: string) => new Answer(200, text, { 'content-type': 'text/html; charset=utf-8' });

/** `/call/<channel>?as=consultant`: the other side of a call. */
export const partyPage = async () => html(page('Call', PARTY, await partyScript()));
