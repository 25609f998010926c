/** What the commands share. Nothing here needs an installed package. */
const { spawn } = require('node:child_process');
const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

const root = join(__dirname, '..');

const say = (text) => console.log(text);

/** Ends the command with a sentence instead of a stack trace. */
function stop(text) {
  console.error(`\n${text}\n`);
  process.exit(1);
}

/**
 * Runs a program and gives its exit code. With `quiet` its output only appears if it fails. On Windows, npm
 * and npx can only be run through a shell.
 */
function run(program, args, { quiet = false, env = {}, cwd = root } = {}) {
  return new Promise((done, failed) => {
    const child = spawn(program, args, {
      cwd,
      env: { ...process.env, ...env },
      shell: process.platform === 'win32',
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : ['ignore', 'inherit', 'inherit'],
    });
    const words = [];
    for (const stream of [child.stdout, child.stderr]) stream?.on('data', (part) => words.push(part));
    child.once('error', failed);
    child.once('close', (code) => {
      if (quiet && code !== 0) process.stderr.write(Buffer.concat(words));
      done(code ?? 1);
    });
  });
}

const NODE = [20, 19];

function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major > NODE[0] || (major === NODE[0] && minor >= NODE[1])) return;
  stop(`This needs Node ${NODE.join('.')} or newer; here is ${process.versions.node}.`);
}

const readJson = (path) => (existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')) : undefined);

/** Compares what npm noted at its last installation with the lock file. */
function arePackagesInstalled() {
  const installed = readJson(join(root, 'node_modules/.package-lock.json'))?.packages;
  const wanted = readJson(join(root, 'package-lock.json')).packages;
  return Boolean(
    installed &&
    Object.entries(wanted).every(
      ([path, { version, optional, link }]) =>
        !path || optional || link || installed[path]?.version === version,
    ),
  );
}

async function installPackages() {
  checkNode();
  if (arePackagesInstalled()) return;
  say('Installing packages (once, a minute or two) …');
  const code = await run('npm', ['ci', '--no-audit', '--no-fund'], { quiet: true });
  if (code !== 0) stop('The packages could not be installed. What npm said stands above.');
}

module.exports = { installPackages, root, run, say, stop };
