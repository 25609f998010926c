import { writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import appConfig from '../../app.config';
import { idOf } from '../../local-service/records';
import { localService } from '../../local-service/testing';
import { prepare, startPhone } from '../../scripts/phone';
import { exportBundles } from '../../scripts/phone/bundles';
import { startServices } from '../../scripts/test-services';
import { openingsFor } from '../../src/shell/navigation/openings';
import { bookAsGuest, chooseEnglish, journeys, signIn, type Phone } from './journeys';
import { lookUnderKeyboard } from './keyboard';
import { lookAt } from './look';
import { lookForRest } from './rest';
import { lookForFaults, lookForFaultsBelow } from './rules';
import { systemTries } from './system';

/**
 * `npx tsx e2e/phone/run.ts android` tries the app on a phone and prints a line for each fault. With the name
 * of a screen, or a part of it, it only tries that. `--look` also draws each screen, `--english` does so in
 * English, and `--size 360x640` takes another phone. `npm test` gives the bundle and reads the report.
 */
const { positionals, values: wishes } = parseArgs({
  allowPositionals: true,
  options: { look: { type: 'boolean' }, english: { type: 'boolean' }, size: { type: 'string' } },
});
const [platform = 'android', only = ''] = positionals;
const { PHONE_BUNDLE, PHONE_REPORT } = process.env;

/** If everything is broken, reporting it for every screen would take half an hour. */
const MOST_FAULTS = 12;

/** The first tab, in both languages. */
const HOME = /^(الرئيسية|Home)$/;

const faults: string[] = [];
let passed = 0;
/** Tries that ended early, each with a new start of the app. */
let stopped = 0;

function tell(fault: string) {
  faults.push(`✗ ${platform} · ${fault}`);
  if (!PHONE_REPORT) console.log(faults.at(-1));
}

/** What is being tried now, and what has been found there. A fault stays on the screen for several steps. */
let tried = '';
const found = new Set<string>();

function note(findings: (string | undefined)[]) {
  for (const finding of tried ? findings : []) {
    if (!finding || found.has(`${tried} ${finding}`)) continue;
    found.add(`${tried} ${finding}`);
    tell(`${tried}: ${finding}`);
  }
}

/** Looks at the phone after each step of a journey too, since many sheets only open there. */
function watch(phone: Phone): Phone {
  return {
    ...phone,
    async press(wanted) {
      await phone.press(wanted);
      note([await lookForRest(phone), ...(await lookForFaults(phone))]);
    },
    async type(wanted, text) {
      note([await lookUnderKeyboard(phone, await phone.see(wanted))]);
      await phone.type(wanted, text);
    },
  };
}

const BOOKING = 'a guest books a session, signs in, and comes to the page of the bank';

async function main() {
  const names = [BOOKING, ...[journeys, openingsFor('', ''), systemTries].flatMap(Object.keys)];
  if (!names.some((name) => name.includes(only))) {
    console.error(`No screen's name holds "${only}", and no journey's.`);
    process.exit(1);
  }
  const { addresses, stop } = await startServices(1);
  const service = localService(addresses[0]);
  const settings = { ...appConfig.extra.settings, LOCAL_SERVICE_URL: service.url, CALL_ENGINE_APP_ID: 'x' };
  const config = { ...appConfig, extra: { settings } };
  const file = PHONE_BUNDLE ?? (await exportBundles())?.[platform];
  if (!file) throw new Error(`There is no bundle for ${platform}.`);
  const prepared = await prepare(file);
  const [width, height] = (wishes.size ?? '').split('x').map(Number);
  const screen = width && height ? { width, height } : undefined;
  const start = (options?: object) =>
    watch(startPhone({ platform, prepared, config, screen, service: service.url, ...options }));
  let phone = start();

  /** An error that ends the app on a real phone ends this try. The next one starts the app again. */
  async function attempt(name: string, work: () => Promise<void>) {
    if (stopped === MOST_FAULTS || !name.includes(only)) return;
    tried = name;
    const before = faults.length;
    const failure = await work().catch(({ message }: Error) => message);
    const fault = phone.faults[0] ?? failure;
    tried = '';
    if (!fault) {
      if (faults.length === before) passed += 1;
      return;
    }
    stopped += 1;
    tell(`${name}: ${fault}`);
    const kept = phone.keep();
    phone.stop();
    phone = start({ kept });
    // The next try would fail as well if it began before the app is there.
    await phone.see(HOME).catch(() => {});
  }

  let isSignedIn = false;
  await attempt(BOOKING, () =>
    bookAsGuest(phone, service)
      .then(phone.leave)
      .then(() => void (isSignedIn = true)),
  );
  // Everything else needs a signed-in patient, even if signing in failed or wasn't asked for.
  if (!isSignedIn) {
    phone.stop();
    phone = start();
    await signIn(phone, service).catch(({ message }: Error) => phone.faults.push(message));
  }
  if (wishes.english && !phone.faults.length) {
    await chooseEnglish(phone).catch(({ message }: Error) => phone.faults.push(message));
  }
  if (phone.faults.length) {
    tell(`the start failed, so nothing else was tried: ${phone.faults[0]}`);
  } else {
    // The journeys follow the Arabic words.
    for (const [name, journey] of Object.entries(wishes.english ? {} : journeys)) {
      await attempt(name, () => journey(phone, service).then(phone.leave));
    }
    const { appointmentId = '' } = await service.consultant('write', { message: 'أهلًا' });
    for (const [route, ways] of Object.entries(openingsFor(appointmentId, idOf('consultant', 2)))) {
      for (const params of ways) await attempt(route, () => tryScreen(phone, route, params));
    }
    for (const [name, { systems, options, walk }] of Object.entries(systemTries)) {
      if (!systems.includes(platform)) continue;
      await attempt(name, async () => {
        phone.stop();
        phone = start(options);
        await walk(phone, service, (changes) => {
          const kept = phone.keep();
          phone.stop();
          return (phone = start({ kept, ...changes }));
        });
      });
    }
  }
  phone.stop();
  stop();
  const result = { passed, faults, seconds: Math.round(performance.now() / 1000) };
  if (PHONE_REPORT) writeFileSync(PHONE_REPORT, JSON.stringify(result));
  else console.log(`${passed} passed, ${faults.length} failed (${result.seconds} s)`);
  process.exit();
}

async function tryScreen(phone: Phone, route: string, params?: object) {
  await phone.see(HOME);
  // The tabs are open already, so everything on them counts as new.
  const before = route === 'home-bottom-tabs' ? new Set() : phone.tags();
  await phone.open(route, params);
  if (wishes.look) console.log(await lookAt(phone, `${platform}${wishes.english ? ' english' : ''}`, route));
  note([
    ...(await lookForFaults(phone)),
    ...(await lookForFaultsBelow(phone)),
    await lookUnderKeyboard(phone),
  ]);
  phone.moveAll((tag: number) => !before.has(tag));
  await phone.rest();
  note([await lookForRest(phone)]);
  await phone.leave();
}

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
