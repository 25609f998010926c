import { createLocalService } from './service';
import { siteFrom } from './site';

/** `tsx local-service/main.ts [app]`, where the app is a folder or the address of its bundler. */
async function main() {
  const { url } = await createLocalService({
    port: Number(process.env.PORT ?? 4140),
    host: process.env.HOST,
    site: siteFrom(process.argv[2]),
  });
  console.log(`Listening at ${url}`);
}

void main();
