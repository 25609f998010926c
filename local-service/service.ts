/*
 * Runs one HTTP server for the API, the call pages, the web app, the requests that steer the
 * service, and two kinds of WebSocket. The path decides who handles a request, and what comes back
 * as an `Answer` is written by `sendAnswer`. The records live in `world`, which a reset ends and
 * replaces. The database, pushes, failures and rooms stay the same objects and are only cleared.
 * Code that runs later must therefore read `world` at that moment instead of keeping an old one.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { groups } from './acts/groups';
import { addressesFor } from './addresses';
import { Answer } from './answers';
import { readBody } from './bodies';
import { deskPage } from './calls/desk';
import { partyPage } from './calls/pages';
import { Rooms } from './calls/rooms';
import { control, idOfPerson } from './controls';
import serverData from './data/server';
import supportData from './data/support';
import { Failures } from './failures';
import { Pushes } from './pushes';
import { Database } from './realtime/database';
import { mayUse, mayUseGroup, mayUseTicket } from './realtime/rules';
import { databaseSignIn } from './realtime/sign-in';
import { serveDatabaseClient } from './realtime/socket';
import { answerRequest, CORS, failed, settle, type SeenRequest } from './requests';
import { sendAnswer } from './send';
import { createWorld, loadRouteFiles } from './world';

/** Serves the web app from a built folder, or from the bundler. */
export type Site = {
  answer: (request: IncomingMessage, response: ServerResponse, url: URL) => Promise<Answer | undefined>;
  connect?: (request: IncomingMessage, socket: Duplex, head: Buffer) => void;
};

type Options = {
  /** 0 takes any free port. */
  port?: number;
  /** If missing, only this machine can reach the service. */
  host?: string;
  site?: Site;
  /** False for tests, which say themselves when a consultant does something. */
  live?: boolean;
};

/**
 * The closing slash is required: `/media/x` goes to a server, while `/media` goes to the site.
 */
const SERVERS = /^\/(server|keys|identity|portal|media)\//;

/** The path may begin with two slashes, which would otherwise be read as a host. */
const addressOf = ({ url }: IncomingMessage) => new URL(`http://local${url?.startsWith('/') ? url : '/'}`);

export async function createLocalService({ port = 0, host = '127.0.0.1', site, live = true }: Options = {}) {
  const files = loadRouteFiles();
  const database = new Database();
  const pushes = new Pushes();
  const failures = new Failures();
  const seen: SeenRequest[] = [];
  const rooms = new Rooms(live);
  let world = createWorld(files, database, pushes, live);
  // Taken once and kept over resets; each request gets it together with the current world.
  const routes = world.routes();

  function reset() {
    world.end();
    world = createWorld(files, database, pushes, live);
    for (const part of [database, pushes, failures, rooms]) part.clear();
    // Emptied in place, because `answer` hands this same array to others.
    seen.length = 0;
  }

  async function answer(request: IncomingMessage, response: ServerResponse, url: URL) {
    const { pathname } = url;
    // Preflight requests are answered whatever their path is. The CORS headers are already on the
    // response by then.
    if (request.method === 'OPTIONS') return new Answer(204);
    if (pathname.startsWith('/local/')) {
      // `world` is a function here, so that after a reset the caller gets the new one.
      const steered = { world: () => world, reset, seen, failures, pushes, database, rooms };
      return settle(() => control(pathname.slice('/local/'.length), request, steered));
    }
    const signIn = databaseSignIn(pathname);
    if (signIn) return settle(async () => signIn(await readBody(request)));
    if (/^\/call\/[^/]+$/.test(pathname)) return partyPage();
    if (/^\/call\/?$/.test(pathname)) {
      return settle(async () =>
        deskPage(world.service, idOfPerson(url.searchParams.get('who') ?? undefined)),
      );
    }
    if (SERVERS.test(pathname)) return answerRequest(request, url, { world, routes, failures, seen });
    // The 404 is for a service without a site. If a site's promise gives undefined, nothing is
    // sent here, so the site must have written the response itself.
    return site?.answer(request, response, url) ?? new Answer(404, { message: 'No app is served here' });
  }

  const server = createServer((request, response) => {
    const url = addressOf(request);
    const outgoing = addressesFor(request.headers.host);
    if (url.pathname === '/local/pushes') {
      return pushes.listen(url.searchParams.get('token') ?? '', response, outgoing);
    }
    for (const [name, value] of Object.entries(CORS)) response.setHeader(name, value);
    // An error is turned into an answer first, and so takes the same way out as the others.
    void answer(request, response, url)
      .catch(failed)
      .then((given) => {
        if (given) sendAnswer(request, response, given, outgoing);
      });
  });

  // Not bound to the server, so that the upgrade handler can choose by path which connections get
  // here.
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    const { pathname, searchParams: asked } = addressOf(request);
    if (pathname === '/.call') {
      return sockets.handleUpgrade(request, socket, head, (client) =>
        rooms.enter(client, asked.get('channel') ?? '', Number(asked.get('uid'))),
      );
    }
    if (!request.url?.startsWith('/.ws')) {
      // Other sockets are the site's. Without a taker the socket has to be destroyed, or the
      // client would wait for a reply.
      if (site?.connect) site.connect(request, socket, head);
      else socket.destroy();
      return;
    }
    sockets.handleUpgrade(request, socket, head, (client) =>
      serveDatabaseClient(client, {
        database,
        address: request.headers.host ?? '',
        outgoing: addressesFor(request.headers.host),
        // Looks everything up at each call, so a connection that outlives a reset is judged by the
        // new records.
        mayUse(patientId, path, written) {
          world.openAll();
          const { patients } = world.data(serverData);
          const { belongs } = groups(world.service);
          const read = (place: string) => database.read(place);
          const { tickets } = world.data(supportData);
          const patientOf = (id: string) => tickets.find(({ _id }) => _id === id)?.patient;
          // The first rule must hold for the value that is there now as well as for the written
          // one. Then the rules for groups and tickets must agree too.
          return (
            [read(path), written].every((value) => mayUse(patients, patientId, path, value)) &&
            mayUseGroup({ read, belongs }, patientId, path, written) &&
            mayUseTicket({ read, patientOf }, patientId, path, written)
          );
        },
      }),
    );
  });

  await new Promise<void>((listening, failed) => {
    // A port that is already taken, for example, rejects the start instead of leaving it waiting.
    server.once('error', failed).listen(port, host, listening);
  });
  const { port: taken } = server.address() as AddressInfo;

  return {
    port: taken,
    url: `http://127.0.0.1:${taken}/`,
    reset,
    async close() {
      world.end();
      // `closeAllConnections` doesn't reach upgraded sockets, so they are ended separately. Any
      // connection left open would keep `server.close` from finishing.
      for (const client of sockets.clients) client.terminate();
      server.closeAllConnections();
      await new Promise((closed) => server.close(closed));
    },
  };
}
