const { installPackages, say, stop } = require('./commands');
const { address, needFreePort, port } = require('./port');
const { buildWebApp } = require('./web-build');

async function start() {
  await needFreePort('npm start');
  await installPackages();
  const dist = await buildWebApp();
  if (!dist) stop('The web app could not be built. What went wrong stands above.');

  require('tsx/cjs');
  const { createLocalService } = require('../local-service/service.ts');
  const { staticSite } = require('../local-service/static.ts');
  const { signInHint } = require('../local-service/hint.ts');
  await createLocalService({ port, host: process.env.HOST, site: staticSite(dist) });
  say(`\nHalvio is running: ${address}\n\n${signInHint}\n\nCtrl+C ends it.\n`);
}

void start();
