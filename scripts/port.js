const { get } = require('node:http');
const { createServer } = require('node:net');
const { stop } = require('./commands');

const port = Number(process.env.PORT || 4140);
const address = `http://127.0.0.1:${port}`;

const isFree = () =>
  new Promise((answer) => {
    const server = createServer()
      .once('error', () => answer(false))
      .listen(port, '127.0.0.1', () => server.close(() => answer(true)));
  });

const isOurs = () =>
  new Promise((answer) => {
    get(`${address}/local/codes`, (response) => {
      response.resume();
      answer(String(response.headers['content-type']).includes('json'));
    }).once('error', () => answer(false));
  });

/** Checked before anything else, so that nobody waits for a build that can't be shown. */
async function needFreePort(command) {
  if (await isFree()) return;
  if (await isOurs()) stop(`Halvio is already running: open ${address}`);
  stop(`Port ${port} is taken by another program. Choose another one: PORT=${port + 1} ${command}`);
}

module.exports = { address, needFreePort, port };
