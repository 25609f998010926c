const { spawn } = require('node:child_process');
const { get } = require('node:http');
const { installPackages, root, say, stop } = require('./commands');
const { address, needFreePort } = require('./port');

const bundler = 'http://127.0.0.1:8081';

const isBundling = () =>
  new Promise((answer) => {
    get(`${bundler}/status`, (response) => answer(response.resume().statusCode === 200)).once('error', () =>
      answer(false),
    );
  });

/** Runs a package's program beside this command. When one of the two ends, so does the other. */
function keepRunning(program, args, env = {}) {
  const child = spawn(process.execPath, [require.resolve(program), ...args], {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  process.once('exit', () => child.kill());
  child.once('exit', (code) => process.exit(code ?? 0));
}

async function untilBundling() {
  for (let seconds = 0; seconds < 90; seconds += 1) {
    if (await isBundling()) return;
    await new Promise((next) => setTimeout(next, 1000));
  }
  stop('The bundler did not start. What it said stands above.');
}

async function dev() {
  await needFreePort('npm run dev');
  await installPackages();
  // One bundler is enough for everybody who works on this checkout.
  if (await isBundling()) say(`Using the bundler that is already running at ${bundler}`);
  else {
    say('Starting the bundler …');
    keepRunning('expo/bin/cli', ['start', '--port', '8081', ...(process.env.HOST ? [] : ['--localhost'])], {
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
    });
    await untilBundling();
  }
  // Restarts the service when one of its files changes. Its records are then as at the beginning.
  keepRunning('tsx/cli', ['watch', '--clear-screen=false', 'local-service/main.ts', bundler]);
  require('tsx/cjs');
  const { signInHint } = require('../local-service/hint.ts');
  say(`\nOpen ${address}. The page follows what you save.\n\n${signInHint}\n`);
}

process.once('SIGINT', () => process.exit()).once('SIGTERM', () => process.exit());
void dev();
