/*
 * Speaks with one database client over its socket. Frames are joined into a message, parsed and
 * given to `answer`, which checks the permission, runs the action and replies under the number of
 * the request. The patient set by `auth` counts for all later checks on this connection, also when
 * a listener has news. Listeners and waiting writes belong to the connection and are settled when
 * it closes.
 */
import type { WebSocket } from 'ws';
import { ownerOf } from '../tokens';
import type { Database } from './database';
import { select, type WireQuery } from './query';
import { hashOf, type Value } from './values';

type Body = { p?: string; q?: WireQuery; t?: number | null; d?: unknown; h?: string; cred?: string };
type Message = { t: 'd' | 'c'; d: { r: number; a: string; b: Body } };

export type Access = (patientId: string | undefined, path: string, written?: Value) => boolean;

type Connection = { database: Database; mayUse: Access; address: string; outgoing: (text: string) => string };

/** One client of the realtime database, in the wire format of its version 5. */
export function serveDatabaseClient(socket: WebSocket, connection: Connection) {
  const { database, mayUse, address, outgoing } = connection;
  const listening = new Map<string, () => void>();
  let onDisconnect: (() => void)[] = [];
  let patientId: string | undefined;

  const send = (type: 'c' | 'd', content: unknown) => {
    if (socket.readyState === socket.OPEN) socket.send(outgoing(JSON.stringify({ t: type, d: content })));
  };

  /** What each action of the client does. The result is sent with the answer. */
  const actions: Record<string, (body: Body, path: string) => unknown> = {
    q({ q: query, t: tag }, path) {
      const key = keyOf(path, query);
      const tellValue = () => {
        // The client may lose its permission to listen, and is told so.
        if (!mayUse(patientId, path)) {
          listening.get(key)?.();
          listening.delete(key);
          return send('d', { a: 'c', b: { p: path, q: query && [query] } });
        }
        const value = query ? select(database.read(path), query) : database.read(path);
        // JSON leaves out undefined, so a value that is gone is sent as null.
        send('d', { a: 'd', b: { p: path, d: value ?? null, ...(tag ? { t: tag } : {}) } });
      };
      // The first value goes out before the `ok`, because `answer` replies after this action
      // returns. The earlier listener for the same key must be stopped before its place in the map
      // is taken, or nothing could stop it later.
      tellValue();
      listening.get(key)?.();
      listening.set(key, database.listen(path, tellValue));
      return {};
    },
    n({ q: query }, path) {
      const key = keyOf(path, query);
      listening.get(key)?.();
      listening.delete(key);
    },
    // Without the null, a missing value would be undefined, and `reply` would send its default
    // `{}` instead.
    g: ({ q: query }, path) => select(database.read(path), query ?? {}) ?? null,
    p: ({ d: value }, path) => database.set(path, value),
    m: ({ d: values }, path) => database.update(path, values as Record<string, unknown>),
    // `void` keeps the new length of the list, which `push` returns, out of the answer.
    o: ({ d: value }, path) => void onDisconnect.push(() => database.set(path, value)),
    om: ({ d: values }, path) =>
      void onDisconnect.push(() => database.update(path, values as Record<string, unknown>)),
    oc: () => void (onDisconnect = []),
  };

  function answer({ r: request, a: action, b: body }: Message['d']) {
    const reply = (status: string, data: unknown = {}) =>
      send('d', { r: request, b: { s: status, d: data } });
    if (action === 'auth') {
      // An unknown token also replaces the earlier patient, so the connection goes on without one.
      patientId = ownerOf(body.cred);
      return reply(
        patientId ? 'ok' : 'invalid_token',
        patientId ? { auth: { uid: patientId } } : 'Unknown token',
      );
    }
    // This has no entry in `actions`, so it ends below with a plain `ok`, like any action that
    // isn't known here.
    if (action === 'unauth') patientId = undefined;
    const path = body.p ?? '/';
    const act = actions[action];
    if (!act) return reply('ok');
    // Listening can be ended without permission, as the client may have lost it in the meantime.
    if (action !== 'n' && !mayUse(patientId, path, body.d as Value))
      return reply('permission_denied', 'Permission denied');
    // If a transaction started from an old value, the client is told to start again.
    if (action === 'p' && body.h !== undefined && body.h !== hashOf(database.read(path))) {
      return reply('datastale', 'Transaction hash does not match');
    }
    reply('ok', act(body, path));
  }

  /** A long message comes in pieces, after a message with their number. */
  let pieces: string[] = [];
  // Zero means that no number was announced, so a single frame is a whole message. After "3", the
  // next three frames are joined, and even a piece of digits alone then counts as text.
  let awaited = 0;
  socket.on('message', (frame) => {
    const text = String(frame);
    if (!awaited && /^\d+$/.test(text)) {
      awaited = Number(text);
      return;
    }
    pieces.push(text);
    if (pieces.length < awaited) return;
    const whole = pieces.join('');
    pieces = [];
    awaited = 0;
    try {
      const message = JSON.parse(whole) as Message;
      if (message.t === 'd') answer(message.d);
    } catch {
      socket.close(1007, 'That is no message of the database');
    }
  });
  // A frame that breaks the protocol only ends this connection, not the service.
  socket.on('error', () => socket.terminate());

  // The listeners stop first, so that the waiting writes don't call those of this closed
  // connection.
  socket.on('close', () => {
    for (const stop of listening.values()) stop();
    for (const act of onDisconnect) act();
  });

  send('c', { t: 'h', d: { ts: Date.now(), v: '5', h: address, s: Math.random().toString(36).slice(2) } });
}

/**
 * A missing query and an empty one give the same key. To end a listener, `n` must build the very
 * text that `q` built, including the order of the query's fields.
 */
const keyOf = (path: string, query: WireQuery | undefined) => `${path} ${JSON.stringify(query ?? {})}`;
