const { spawn } = require('node:child_process');
const { createInterface } = require('node:readline');
const { join } = require('node:path');

/** Starts local services on free ports, in a process that ends with this one. They serve `app`, if given. */
async function startServices(count, app) {
  const file = join(__dirname, '../local-service/for-tests.ts');
  const child = spawn(process.execPath, ['--import', 'tsx', file, String(count), ...(app ? [app] : [])], {
    cwd: join(__dirname, '..'),
    env: { ...process.env, FREE_TIMES: 'steady' },
    stdio: ['pipe', 'pipe', 'inherit'],
  });
  const failed = new Promise((_, refuse) => {
    child.once('exit', (code) => refuse(new Error(`The local services ended with code ${code}.`)));
  });
  const line = new Promise((done) => {
    const lines = createInterface(child.stdout).once('line', (text) => {
      lines.close();
      done(text);
    });
  });
  const addresses = JSON.parse(await Promise.race([line, failed]));
  failed.catch(() => {});
  child.stdout.resume();
  return { addresses, stop: () => child.stdin.end() };
}

module.exports = { startServices };
