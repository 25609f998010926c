const { existsSync, mkdirSync, readFileSync, rmSync } = require('node:fs');
const { join } = require('node:path');
const { HOW_TO_GET_ONE, needBrowser } = require('./browser');
const { installPackages, root, run, say } = require('./commands');
const { buildWebApp, exportApp } = require('./web-build');

/** `npm test` and, with the bundles for the phones as well, `npm test -- --bundles`. */
const withBundles = process.argv.includes('--bundles');

let passed = 0;
let failed = 0;

async function check(name, work) {
  const started = Date.now();
  const isFine = await work;
  if (!isFine) failed += 1;
  say(`${isFine ? '✓' : '✗'} ${name} (${((Date.now() - started) / 1000).toFixed(0)} s)`);
}

const succeeds = async (program, args, options) =>
  (await run(program, args, { quiet: true, ...options })) === 0;

/** Runs tests that write a report; tests that never came to run are a failure too. */
async function countTests(args, env, readCounts) {
  const report = join(root, `.cache/report-${process.pid}.json`);
  const code = await run('npx', args(report), { env: env(report) });
  const counts = existsSync(report) ? readCounts(JSON.parse(readFileSync(report, 'utf8'))) : [0, 0];
  rmSync(report, { force: true });
  passed += counts[0];
  failed += counts[1] || (code === 0 ? 0 : 1);
}

async function test() {
  await installPackages();
  mkdirSync(join(root, '.cache'), { recursive: true });
  const browser = await needBrowser();
  const app = buildWebApp();

  await Promise.all([
    check('types', succeeds('npx', ['tsc', '-p', '.'])),
    check('lint', succeeds('npx', ['oxlint'])),
    check('format', succeeds('npx', ['prettier', '--check', '--log-level', 'warn', '.'])),
    check('web app', app.then(Boolean)),
  ]);

  say('\nUnit tests');
  await countTests(
    (report) => ['jest', '--ci', '--json', `--outputFile=${report}`],
    () => ({}),
    (report) => [report.numPassedTests, report.numFailedTests + report.numRuntimeErrorTestSuites],
  );

  say('\nJourneys');
  if (!(await app)) {
    say('They need the web app, which could not be built.');
  } else if (browser) {
    await countTests(
      () => ['playwright', 'test', '--reporter=list,json'],
      (report) => ({ CHROMIUM_PATH: browser, PLAYWRIGHT_JSON_OUTPUT_NAME: report }),
      ({ stats }) => [stats.expected + stats.flaky, stats.unexpected],
    );
  } else {
    say(HOW_TO_GET_ONE);
    failed += 1;
  }

  if (withBundles) {
    say('\nBundles');
    for (const platform of ['android', 'ios']) {
      const folder = join(root, `.cache/bundle-${platform}`);
      await check(
        platform,
        exportApp(platform, folder, { quiet: true }).then((code) => code === 0),
      );
    }
  }

  say(`\n${passed} passed, ${failed} failed`);
  process.exitCode = failed ? 1 : 0;
}

void test();
