const http = require('node:http');
const { randomBytes, randomUUID } = require('node:crypto');
const WebSocket = require('ws');

function bytesOf({ text, base64, bytes } = {}) {
  if (text !== undefined) return Buffer.from(text);
  if (base64 !== undefined) return Buffer.from(base64, 'base64');
  return bytes && Buffer.from(bytes);
}

/** A form with files, as a phone sends it. The contents of the files don't matter here. */
function formOf(parts, boundary) {
  const lines = parts.flatMap(({ headers = {}, string = 'file' }) => [
    `--${boundary}`,
    ...Object.entries(headers).map(([name, value]) => `${name}: ${value}`),
    '',
    string,
  ]);
  return Buffer.from([...lines, `--${boundary}--`, ''].join('\r\n'));
}

/** Milliseconds until a phone knows that there is no way to a server. */
const UNREACHED = 50;

/** Node runs later timers at once, and phones don't. */
const LONGEST = 2 ** 31 - 1;

/**
 * Time, randomness and the network, for the engines that run the app. `note` is told what happens. Only requests to the
 * local `service` arrive: some networks block all that an app may take for granted.
 */
exports.createMachine = ({ note, service }) => {
  const started = performance.now();
  const timers = new Set();
  const sockets = new Set();
  const state = { running: 0, lastChange: started };
  const changed = () => (state.lastChange = performance.now());

  function request({ method, url, headers, body, timeout }, done) {
    const sent = Object.fromEntries(headers ?? []);
    let data = bytesOf(body);
    if (body?.parts) {
      const boundary = randomUUID();
      data = formOf(body.parts, boundary);
      for (const name in sent) if (name.toLowerCase() === 'content-type') delete sent[name];
      sent['content-type'] = `multipart/form-data; boundary=${boundary}`;
    }
    if (data) sent['content-length'] = data.length;

    let isOpen = true;
    state.running += 1;
    const end = (...result) => {
      if (!isOpen) return;
      isOpen = false;
      state.running -= 1;
      changed();
      note('request', [method, url, result[1]?.status ?? result[0] ?? 'given up']);
      if (result.length) done(...result);
    };
    if (new URL(url).host !== new URL(service).host) {
      setTimeout(() => end('There is no way to this server.'), UNREACHED);
      return () => end();
    }
    const message = http.request(url, { method, headers: sent, timeout: timeout || 0 }, (reply) => {
      const chunks = [];
      reply.on('data', (chunk) => chunks.push(chunk));
      reply.on('end', () => {
        const whole = Buffer.concat(chunks);
        end(undefined, {
          url,
          status: reply.statusCode,
          statusText: reply.statusMessage,
          headers: Object.entries(reply.headers).map(([name, value]) => [name, String(value)]),
          size: whole.length,
          text: whole.toString(),
          base64: whole.toString('base64'),
        });
      });
    });
    message.on('error', ({ message: reason }) => end(reason));
    message.on('timeout', () => {
      end('timeout');
      message.destroy();
    });
    message.end(data);
    return () => {
      end();
      message.destroy();
    };
  }

  function socket(url, protocols, headers, tell) {
    const one = new WebSocket(url, protocols ?? [], { headers: headers ?? {} });
    sockets.add(one);
    one.on('open', () => tell.open(one.protocol));
    one.on('message', (data, isBinary) =>
      tell.message(isBinary ? 'binary' : 'text', data.toString(isBinary ? 'base64' : 'utf8')),
    );
    one.on('close', (code, reason) => tell.close(code, String(reason)));
    one.on('error', ({ message }) => tell.error(message));
    return {
      send: (text) => one.send(text),
      sendBinary: (base64) => one.send(Buffer.from(base64, 'base64')),
      close: (code, reason) => one.close(code >= 3000 ? code : 1000, reason),
    };
  }

  return {
    note,
    request,
    socket,
    now: () => performance.now() - started,
    setTimeout(work, delay) {
      const run = () => {
        timers.delete(timer);
        work();
      };
      const timer = setTimeout(run, Math.min(delay, LONGEST));
      timers.add(timer);
      return timer;
    },
    clearTimeout: (timer) => timers.delete(timer) && clearTimeout(timer),
    random: (count) => [...randomBytes(count)],
    uuid: () => randomUUID(),
    atob,
    btoa,
    bytesOf: (text, encoding) => [...Buffer.from(text, encoding)],
    textOf: (base64) => Buffer.from(base64 ?? '', 'base64').toString(),
    decode: (bytes) => new TextDecoder().decode(Uint8Array.from(bytes)),
    joinBase64: (parts) => Buffer.concat(parts.map(bytesOf)).toString('base64'),
    drew: changed,
    /** No request is running, and nothing has been drawn for a moment. */
    isCalm: () => !state.running && performance.now() - state.lastChange > 80,
    stop() {
      timers.forEach(clearTimeout);
      sockets.forEach((one) => one.terminate());
    },
  };
};
