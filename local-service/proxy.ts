/*
 * Forwards two kinds of traffic to one target address. Ordinary requests go through an HTTP client
 * and their replies are streamed back, except for HTML pages, which are read whole to insert a
 * script. Upgraded connections are handled as raw sockets: the request is written out again by
 * hand, and then bytes flow both ways.
 */
import { request as ask } from 'node:http';
import { connect } from 'node:net';
import { text } from 'node:stream/consumers';
import type { Site } from './service';

/**
 * Connects the page with the bundler itself, to hear of saved files. Through this service it would lose the
 * connection whenever a file of the service is saved.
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

/** Passes requests for the app's files on to the bundler, including its messages. */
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
        // The inserted script makes the page longer, so the old length would cut off its end.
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
        // Names and values alternate in rawHeaders. Taking the pairs from there keeps repeated
        // headers and their spelling.
        const headers = request.rawHeaders.flatMap((name, index, all) =>
          index % 2 ? [] : [`${name}: ${all[index + 1]}`],
        );
        // The two empty strings at the end produce the blank line that closes the headers.
        onward.write([`${request.method} ${request.url} HTTP/1.1`, ...headers, '', ''].join('\r\n'));
        // These bytes had already been read from the socket, so they must go out before the piped
        // rest.
        onward.write(head);
        onward.pipe(socket).pipe(onward);
      });
      onward.on('error', () => socket.destroy());
      socket.on('error', () => onward.destroy());
    },
  };
}
