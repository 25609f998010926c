import { createLocalService } from './service';
import { siteFrom } from './site';

/**
 * `tsx local-service/for-tests.ts COUNT [app]` starts this many services on free ports, and prints their
 * addresses in one line of JSON. They end together with the process that has started them.
 */
async function main() {
  const [count, app] = process.argv.slice(2);
  const site = siteFrom(app);
  const services = await Promise.all(
    Array.from({ length: Number(count) }, () => createLocalService({ site, live: false })),
  );
  console.log(JSON.stringify(services.map(({ url }) => url)));
  process.stdin.on('end', () => process.exit()).resume();
}

void main();
