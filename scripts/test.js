const { existsSync, mkdirSync, readFileSync, rmSync } = require('node:fs');
const { join } = require('node:path');
const { HOW_TO_GET_ONE, needBrowser } = require('./browser');
const { installPackages, root, run, say } = require('./commands');
const { compiles, exportBundles } = require('./phone/bundles');
const { buildWebApp } = require('./web-build');

/** `npm test` and, with the phones' own compiler as well, `npm test -- --bundles`. */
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

let reports = 0;

/** Runs tests that write a report. If they can't even start, that counts as a failure. */
async function countTests(args, env, readCounts, options) {
  const report = join(root, `.cache/report-${process.pid}-${(reports += 1)}.json`);
  const code = await run('npx', args(report), { env: env(report), ...options });
  const counts = existsSync(report) ? readCounts(JSON.parse(readFileSync(report, 'utf8'))) : [0, 0];
  rmSync(report, { force: true });
  passed += counts[0];
  failed += counts[1] || (code === 0 ? 0 : 1);
}

/** Tries the app on both phones at once. Each says what it found in one go, so that their lines don't mix. */
function tryPhones(bundles) {
  const tryPhone = ([platform, bundle]) =>
    countTests(
      () => ['tsx', 'e2e/phone/run.ts', platform],
      (report) => ({ PHONE_BUNDLE: bundle, PHONE_REPORT: report }),
      ({ passed: ok, faults, seconds }) => {
        say([...faults, `${faults.length ? '✗' : '✓'} ${platform}: ${ok} passed (${seconds} s)`].join('\n'));
        return [ok, faults.length];
      },
      { quiet: true },
    );
  return Promise.all(Object.entries(bundles).map(tryPhone));
}

async function test() {
  await installPackages();
  mkdirSync(join(root, '.cache'), { recursive: true });
  const browser = await needBrowser();
  const app = buildWebApp();
  const exported = app.then(exportBundles);

  await Promise.all([
    check('types', succeeds('npx', ['tsc', '-p', '.'])),
    check('types of the phones', succeeds('npx', ['tsc', '-p', 'tsconfig.phones.json'])),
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

  // On a small machine journeys run out of time beside anything else, so the phones come after them.
  const bundles = await exported;
  say('\nJourneys');
  if (!(await app)) {
    say('They need the web app, which could not be built.');
  } else if (browser) {
    await countTests(
      () => ['playwright', 'test', '--reporter=list,json'],
      (report) => ({ CHROMIUM_PATH: browser, PLAYWRIGHT_JSON_OUTPUT_NAME: report }),
      ({ stats }) => [stats.expected, stats.unexpected + stats.flaky],
    );
  } else {
    say(HOW_TO_GET_ONE);
    failed += 1;
  }

  say('\nPhones');
  await tryPhones(bundles ?? {});
  if (!bundles) {
    say('They need their bundles, which could not be exported.');
    failed += 1;
  } else if (withBundles) {
    for (const [platform, bundle] of Object.entries(bundles)) {
      await check(`${platform} takes its bundle`, compiles(bundle));
    }
  }

  say(`\n${passed} passed, ${failed} failed`);
  process.exitCode = failed ? 1 : 0;
}

void test();
