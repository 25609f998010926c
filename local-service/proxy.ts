import { request as ask } from 'node:http';
import { connect } from 'node:net';
import { text } from 'node:stream/consumers';
import type { Site } from './service';

/**
 * The page hears of saved files from the bundler itself. By way of this service it would lose it with each start, which
 * every saved file of the service brings.
 */
const pastService = (port: string) => `<script>
  window.WebSocket = class extends WebSocket {
    constructor(address, ...rest) {
      const url = new URL(address, location.href);
      if (url.host === location.host && /^.(hot|message)/.test(url.pathname)) url.port = '${port}';
      super(url, ...rest);
    }
  };
</script>`;

/** Passes the app's own files on to the server that builds them while one types, its messages included. */
export function proxySite(address: string): Site {
  const { hostname, port } = new URL(address);
  const target = { host: hostname, port: Number(port) };
  return {
    async answer(request, response) {
      const { method, url: path, headers } = request;
      const onward = ask({ ...target, method, path, headers }, (reply) => {
        const isPage = String(reply.headers['content-type']).startsWith('text/html');
        if (!isPage) {
          response.writeHead(reply.statusCode ?? 502, reply.headers);
          reply.pipe(response);
          return;
        }
        const { 'content-length': _length, ...others } = reply.headers;
        void text(reply).then((page) =>
          response
            .writeHead(reply.statusCode ?? 502, others)
            .end(page.replace('<head>', `<head>${pastService(port)}`)),
        );
      });
      onward.on('error', () =>
        response.writeHead(502).end('The bundler does not answer yet. Reload in a moment.'),
      );
      request.pipe(onward);
      return undefined;
    },
    connect(request, socket, head) {
      const onward = connect(target, () => {
        const headers = request.rawHeaders.flatMap((name, index, all) =>
          index % 2 ? [] : [`${name}: ${all[index + 1]}`],
        );
        onward.write([`${request.method} ${request.url} HTTP/1.1`, ...headers, '', ''].join('\r\n'));
        onward.write(head);
        onward.pipe(socket).pipe(onward);
      });
      onward.on('error', () => socket.destroy());
      socket.on('error', () => onward.destroy());
    },
  };
}
