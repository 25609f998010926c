import { request as ask } from 'node:http';
import { connect } from 'node:net';
import type { Site } from './service';

/** Passes the app's own files on to the server that builds them while one types, its messages included. */
export function proxySite(address: string): Site {
  const { hostname, port } = new URL(address);
  const target = { host: hostname, port: Number(port) };
  return {
    async answer(request, response) {
      const { method, url: path, headers } = request;
      const onward = ask({ ...target, method, path, headers }, (reply) => {
        response.writeHead(reply.statusCode ?? 502, reply.headers);
        reply.pipe(response);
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
