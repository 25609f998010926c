import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Pushes } from './pushes';
import type { Database } from './realtime/database';
import { freshData } from './records';
import {
  METHODS,
  type DefineRoutes,
  type Handler,
  type On,
  type RouteOptions,
  type Service,
} from './routing';

type RouteFile = { name: string; define: DefineRoutes };

export type Route = {
  method: string;
  path: string;
  options: RouteOptions;
  /** The place of the handler within this file. A reset makes new handlers in the same order. */
  file: RouteFile;
  place: number;
};

/** If a file can't be loaded, this says so and leaves it out, so that the other domains still work. */
export function loadRouteFiles(): RouteFile[] {
  const folder = join(__dirname, 'routes');
  const names = readdirSync(folder).filter((name) => /^[\w-]+\.ts$/.test(name));
  return names.flatMap((name) => {
    try {
      const { default: define } = require(join(folder, name)) as { default: DefineRoutes };
      return [{ name, define }];
    } catch (error) {
      console.error(`local-service/routes/${name} can't be loaded:`, error);
      return [];
    }
  });
}

export type World = ReturnType<typeof createWorld>;

/**
 * Everything that lasts until the next reset. The records of a domain are only made when they are needed, so
 * that a reset is quick for a test that uses one domain.
 */
export function createWorld(files: RouteFile[], database: Database, pushes: Pushes, live = false) {
  const data = freshData();
  const opened = new Map<RouteFile, { route: Route; handler: Handler }[]>();
  const timers = new Set<NodeJS.Timeout>();

  /** Domains also put their first values into the realtime database, so all are opened before it is used. */
  const openAll = () => files.forEach(open);
  let filesBeingOpened = 0;
  const ready = () => {
    if (!filesBeingOpened) openAll();
    return database;
  };

  const service: Service = {
    data,
    realtime: {
      get: (path) => ready().get(path),
      set: (path, value) => ready().set(path, value),
      update: (path, values) => ready().update(path, values),
      push: (path, value) => ready().push(path, value),
    },
    push: pushes.toPatient,
    devices: pushes,
    later(milliseconds, action) {
      const timer = setTimeout(() => {
        timers.delete(timer);
        action();
      }, milliseconds);
      timers.add(timer);
      // The timers of a browser, which some tests use, don't keep a process running.
      timer.unref?.();
    },
    live,
  };

  function open(file: RouteFile) {
    const known = opened.get(file);
    if (known) return known;
    const requests: { route: Route; handler: Handler }[] = [];
    opened.set(file, requests);
    const add =
      (method: string) =>
      (path: string, ...rest: [Handler] | [RouteOptions, Handler]) => {
        const [options, handler] = rest.length === 1 ? [{}, rest[0]] : rest;
        const route = { method: method.toUpperCase(), path, options, file, place: requests.length };
        requests.push({ route, handler });
      };
    filesBeingOpened += 1;
    try {
      file.define(Object.fromEntries(METHODS.map((method) => [method, add(method)])) as On, service);
    } catch (error) {
      console.error(`local-service/routes/${file.name} fails:`, error);
    }
    filesBeingOpened -= 1;
    return requests;
  }

  return {
    data,
    service,
    routes: () => files.flatMap((file) => open(file).map(({ route }) => route)),
    handlerOf: ({ file, place }: Route) => open(file)[place]!.handler,
    openAll,
    end: () => timers.forEach(clearTimeout),
  };
}
