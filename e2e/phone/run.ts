import { writeFileSync } from 'node:fs';
import appConfig from '../../app.config';
import { idOf } from '../../local-service/records';
import { localService } from '../../local-service/testing';
import { readBundle, startPhone } from '../../scripts/phone';
import { exportBundles } from '../../scripts/phone/bundles';
import { startServices } from '../../scripts/test-services';
import { openingsFor } from '../../src/shell/navigation/openings';
import { bookAsGuest, journeys, signIn, type Phone } from './journeys';

/**
 * `npx tsx e2e/phone/run.ts android` tries the app on a phone and prints a line for each fault. With the name
 * of a screen, or a part of it, it only tries that. `npm test` gives the bundle and reads the report.
 */
const [platform = 'android', only = ''] = process.argv.slice(2);
const { PHONE_BUNDLE, PHONE_REPORT } = process.env;

/** If everything is broken, reporting it for every screen would take half an hour. */
const MOST_FAULTS = 12;

const faults: string[] = [];
let passed = 0;

async function main() {
  const { addresses, stop } = await startServices(1);
  const service = localService(addresses[0]);
  const settings = { ...appConfig.extra.settings, LOCAL_SERVICE_URL: service.url, CALL_ENGINE_APP_ID: 'x' };
  const config = { ...appConfig, extra: { settings } };
  const file = PHONE_BUNDLE ?? (await exportBundles())?.[platform];
  if (!file) throw new Error(`There is no bundle for ${platform}.`);
  const bundle = readBundle(file);
  const start = (kept?: object) => startPhone({ platform, bundle, config, kept, service: service.url });
  let phone = start();

  /** An error that ends the app on a real phone ends this try. The next one starts the app again. */
  async function attempt(name: string, work: () => Promise<void>) {
    if (faults.length === MOST_FAULTS || !name.includes(only)) return;
    const failure = await work().catch(({ message }: Error) => message);
    const fault = phone.faults[0] ?? failure;
    if (!fault) {
      passed += 1;
      return;
    }
    faults.push(`✗ ${platform} · ${name}: ${fault}`);
    if (!PHONE_REPORT) console.log(faults.at(-1));
    const kept = phone.keep();
    phone.stop();
    phone = start(kept);
  }

  await attempt('a guest books a session, signs in, and comes to the page of the bank', () =>
    bookAsGuest(phone, service).then(phone.leave),
  );
  // Everything else needs a signed-in patient, even if signing in failed or wasn't asked for.
  if (!passed) {
    phone.stop();
    phone = start();
    await signIn(phone, service).catch(({ message }: Error) => phone.faults.push(message));
  }
  if (phone.faults.length) {
    faults.push(`✗ ${platform} · nobody can sign in, so nothing else was tried: ${phone.faults[0]}`);
  } else {
    for (const [name, journey] of Object.entries(journeys)) {
      await attempt(name, () => journey(phone, service).then(phone.leave));
    }
    const { appointmentId = '' } = await service.consultant('write', { message: 'أهلًا' });
    for (const [route, ways] of Object.entries(openingsFor(appointmentId, idOf('consultant', 2)))) {
      for (const params of ways) await attempt(route, () => tryScreen(phone, route, params));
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
  await phone.see('الرئيسية');
  // The tabs are open already, so everything on them counts as new.
  const before = route === 'home-bottom-tabs' ? new Set() : phone.tags();
  await phone.open(route, params);
  phone.moveAll((tag: number) => !before.has(tag));
  await phone.rest();
  await phone.leave();
}

void main();
