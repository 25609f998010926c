/*
 * Takes an HTTP request from its arrival to its `Answer`. The request is noted in `seen`, its body
 * is read, a planned failure may step in, and then the best route is found, the visitor admitted
 * and the handler run. Handlers and checks may throw an `Answer` at any depth, which `settle`
 * catches and returns like a normal result.
 */
import type { IncomingMessage } from 'node:http';
import { Answer, fail } from './answers';
import { readBody } from './bodies';
import serverData, { type Patient } from './data/server';
import type { Failures } from './failures';
import { admit } from './gate';
import { bestMatch, shortPath } from './paths';
import type { Request } from './routing';
import type { Route, World } from './world';

/** A request as `GET /local/requests` tells of it. */
export type SeenRequest = {
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  body: unknown;
  /**
   * Stays 0 until the answer is ready.
   */
  status: number;
};

type Context = { world: World; routes: Route[]; failures: Failures; seen: SeenRequest[] };

/** All headers that the app's HTTP client may send. If one is missing here, it fails in a browser. */
const ALLOWED_HEADERS = [
  'authorization',
  'content-type',
  'language',
  'accept-language',
  'apiversion',
  'appversion',
  'app',
  'currentversion',
  'platformtype',
  'api-key',
  'app-version',
  'api-version',
  'apiticketversion',
  'omsname',
].join(', ');

export const CORS = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
  'access-control-allow-headers': ALLOWED_HEADERS,
  'access-control-max-age': '7200',
};

export async function answerRequest(
  incoming: IncomingMessage,
  url: URL,
  { world, routes, failures, seen }: Context,
): Promise<Answer> {
  const method = incoming.method ?? 'GET';
  const path = shortPath(url.pathname);
  const request: SeenRequest = {
    method,
    path,
    query: queryOf(url.searchParams),
    headers: incoming.headers as Record<string, string>,
    body: undefined,
    status: 0,
  };
  // Noted before any work, so a request that still waits or fails early is listed too. The same
  // object gets its body and status later.
  seen.push(request);
  const answer = await settle(async () => {
    const body = await readBody(incoming);
    request.body = body;
    // Comes before the search for a route, so a failure can also be planned for a path that has
    // none. A failure without a status only delays the request, which then goes on as usual.
    const failure = failures.take(method, path);
    if (failure) await failures.wait(failure);
    if (failure?.status !== undefined) fail(failure.status, failure.body ?? { message: 'Planned failure' });

    const match = bestMatch(
      routes.filter((route) => route.method === method),
      path,
    );
    if (!match) return fail(404, { message: `Nobody answers ${method} ${path}` });
    const { item: route, params } = match;
    const visitor = admit(path, route.options, incoming.headers, world.data(serverData).patients);
    return world.handlerOf(route)(visit({ params, body, visitor, url, incoming }));
  });
  request.status = answer.status;
  return answer;
}

type Visit = {
  params: Record<string, string>;
  body: Record<string, unknown>;
  visitor: Patient | undefined;
  url: URL;
  incoming: IncomingMessage;
};

/**
 * Any language header other than `en`, or none, means Arabic.
 */
const visit = ({ params, body, visitor, url, incoming }: Visit): Request => ({
  params,
  query: url.searchParams,
  body,
  headers: incoming.headers,
  language: incoming.headers.language === 'en' ? 'en' : 'ar',
  visitor,
  // A getter, so the 401 arises only when a handler reads `patient`. Handlers that take it apart
  // in their parameters refuse strangers before their first line; those that use `visitor` can
  // serve them.
  get patient() {
    return visitor ?? fail(401, { message: 'Unauthorized' });
  },
});

export async function settle(work: () => unknown): Promise<Answer> {
  try {
    // The `await` must stay inside the `try`, or a rejected promise would escape the `catch`.
    const result = await work();
    return result instanceof Answer ? result : new Answer(200, result);
  } catch (error) {
    return failed(error);
  }
}

export function failed(error: unknown): Answer {
  // A thrown `Answer` is a chosen reply, so it isn't logged as an error.
  if (error instanceof Answer) return error;
  console.error(error);
  return new Answer(500, { message: String(error) });
}

function queryOf(query: URLSearchParams) {
  const names = [...new Set(query.keys())];
  return Object.fromEntries(
    names.map((name) => {
      // `?a=1&a=2&b=3` becomes `{ a: ['1', '2'], b: '3' }`.
      const values = query.getAll(name);
      return [name, values.length > 1 ? values : values[0]!];
    }),
  );
}
