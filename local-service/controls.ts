import type { IncomingMessage } from 'node:http';
import { actsOf, type Act } from './acts';
import { fail } from './answers';
import { readBody } from './bodies';
import { callPatient, type Calling } from './calls/calling';
import type { Rooms } from './calls/rooms';
import { isPerson, personId } from './data/people';
import serverData, { PATIENT_ID, sessionOf } from './data/server';
import type { Failure, Failures } from './failures';
import type { PushMessage, Pushes } from './pushes';
import type { Database } from './realtime/database';
import { find } from './records';
import type { SeenRequest } from './requests';
import type { World } from './world';

export type Controlled = {
  world: () => World;
  reset: () => void;
  seen: SeenRequest[];
  failures: Failures;
  pushes: Pushes;
  database: Database;
  rooms: Rooms;
};

const REALTIME = 'realtime/';

/** The id of one of the people in `data/people.ts`, given their name or any id. */
export const idOfPerson = (who: unknown = PATIENT_ID) =>
  typeof who === 'string' && isPerson(who) ? personId(who) : String(who);

/** The addresses under /local/, by which developers and tests control the service and look into it. */
export async function control(path: string, request: IncomingMessage, service: Controlled): Promise<unknown> {
  const { world, seen, failures, pushes, database } = service;
  const body = await readBody(request);

  if (path.startsWith(REALTIME)) {
    const node = decodeURIComponent(path.slice(REALTIME.length));
    world().openAll();
    if (request.method === 'PUT') database.set(node, body.value);
    return { value: database.get(node) };
  }
  switch (`${request.method} ${path}`) {
    case 'POST reset':
      return service.reset();
    case 'GET requests':
      return seen;
    case 'GET codes':
      return world().data(serverData).codes;
    case 'POST session': {
      const { patients } = world().data(serverData);
      return sessionOf(find(patients, idOfPerson(body.who)));
    }
    case 'POST consultant': {
      const { who, act, ...about } = body as { who?: string; act: Act };
      const acts = actsOf(world().service);
      if (!Object.hasOwn(acts, act)) fail(400, { error: `Say what: ${Object.keys(acts).join(', ')}.` });
      return acts[act]({ ...about, userId: idOfPerson(who) }) ?? {};
    }
    case 'POST call': {
      const { who, ...call } = body as { who?: string } & Omit<Calling, 'userId'>;
      return callPatient(world().service, { ...call, userId: idOfPerson(who) });
    }
    case 'POST party': {
      const { channel, uid, ...order } = body as { channel: string; uid: number };
      if (!service.rooms.steer(channel, uid, order))
        fail(404, { error: 'Nobody with this number is there.' });
      return {};
    }
    case 'GET parties':
      return service.rooms.parties(new URL(request.url!, 'http://local').searchParams.get('channel') ?? '');
    case 'POST answers':
      // Whether a consultant answers calls by themselves.
      service.rooms.answers = body.answers === true;
      return {};
    case 'POST fail':
      return failures.add(body as Failure);
    case 'POST release':
      return failures.release();
    case 'POST push': {
      const { userId, token, message } = body as { userId?: string; token?: string; message: PushMessage };
      if (userId) pushes.toPatient(userId, message);
      else if (token) pushes.toDevice(token, message);
      else fail(400, { error: 'Say to whom: userId or token.' });
      return {};
    }
    default:
      return fail(404, { error: `There is no /local/${path} for ${request.method}.` });
  }
}
