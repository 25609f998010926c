import type { IncomingHttpHeaders } from 'node:http';
import type { Patient } from './data/server';
import type { Pushes } from './pushes';
import type { Database } from './realtime/database';
import type { Data, Text } from './records';

/**
 * How to add a request. In `routes/<folder>.ts`, which is loaded by itself:
 *
 *   export default defineRoutes((on, { data, realtime, push }) => {
 *     const { plans } = data(membership);                          // records of data/membership.ts
 *     on.get('v2.0/api/plans', ({ query }) => page(plans, query)); // open to guests
 *     on.put('v2.0/api/plans/:id', ({ params, body, patient }) => {
 *       const { months } = fields(body, { months: 'number', promoCode: 'text?' });
 *       …
 *     });
 *   });
 *
 * - A handler that takes `patient` is for the signed-in only: others get 401. `visitor` may be nobody.
 * - What it returns goes out as JSON with status 200; see `answers.ts` for everything else.
 * - Records may be changed in place: after a reset this function runs again with fresh ones.
 * - A path without leading slash belongs to the main server. Others begin with theirs: '/keys/api/…'.
 */
export const defineRoutes = (define: DefineRoutes) => define;
export type DefineRoutes = (on: On, service: Service) => void;

export type Service = {
  data: Data;
  /** The realtime database for the servers, without the rules for clients. */
  realtime: Pick<Database, 'get' | 'set' | 'update' | 'push'>;
  /** Sends a push message to every device of a patient. */
  push: Pushes['toPatient'];
  /** The devices that push messages go to. */
  devices: Pick<Pushes, 'register' | 'forget'>;
  /** Calls a function after some time, unless there is a reset before that. */
  later: (milliseconds: number, action: () => void) => void;
  /** True if consultants act by themselves. In tests they wait for an order. */
  live: boolean;
};

export type Request<Path extends string = string> = {
  params: Params<Path>;
  query: URLSearchParams;
  body: Record<string, unknown>;
  headers: IncomingHttpHeaders;
  language: keyof Text;
  /** The signed-in patient. If nobody is signed in, reading this ends the request with 401. */
  readonly patient: Patient;
  readonly visitor: Patient | undefined;
};

export type Params<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Record<Name, string> & Params<Rest>
  : Path extends `${string}:${infer Name}`
    ? Record<Name, string>
    : unknown;

export type RouteOptions = {
  /**
   * Who may send the request. If missing, everybody with a token or the guest key, and with "v2.0" in the
   * path all guests. "patient" is for handlers that need a patient but don't take `patient`, "anyone" for
   * requests before sign-in, "browser" for what opens without the app's headers: pictures, payment pages.
   */
  access?: 'patient' | 'anyone' | 'browser';
  /** The kind of token. "Bearer" if missing. */
  authorization?: 'Basic';
  /** Version headers of this request, if they aren't the usual ones. */
  apiversion?: string | string[];
  appversion?: string | string[];
  'app-version'?: string;
  'api-version'?: string;
  apiticketversion?: string;
  omsname?: string;
};

export type Handler<Path extends string = string> = (request: Request<Path>) => unknown;

type Add = {
  <Path extends string>(path: Path, handler: Handler<Path>): void;
  <Path extends string>(path: Path, options: RouteOptions, handler: Handler<Path>): void;
};

export const METHODS = ['get', 'post', 'put', 'patch', 'delete'] as const;
export type On = Record<(typeof METHODS)[number], Add>;
