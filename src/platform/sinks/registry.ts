import { record } from './recorder';
import { type SinkName, type SinkReports, type Sinks } from './types';

export type SinkImplementation<Name extends SinkName> = Partial<Sinks[Name]> &
  (Name extends keyof SinkReports ? SinkReports[Name] : unknown);

/** A service as the sinks see it, whichever it is. */
export type Service = Record<string, ((...args: unknown[]) => unknown) | undefined>;

const implementations = new Map<SinkName, Set<Service>>();

/** Adds a service that hears everything its sink is told from now on. Returns its removal. */
export function registerSink<Name extends SinkName>(name: Name, implementation: SinkImplementation<Name>) {
  const registered = implementations.get(name) ?? new Set();
  implementations.set(name, registered);
  registered.add(implementation as Service);
  return () => {
    registered.delete(implementation as Service);
  };
}

export const registered = <Name extends SinkName>(name: Name) =>
  [...(implementations.get(name) ?? [])] as SinkImplementation<Name>[];

/** The screen that tells a service something must never notice its failure, now or later. */
export function tell(implementation: Service, operation: string, args: unknown[]) {
  try {
    const outcome = implementation[operation]?.(...args);
    if (outcome instanceof Promise) outcome.catch(() => {});
  } catch {
    // The app goes on without it.
  }
}

/** An object whose operations tell every registered service, in the order of registration. */
export function makeSink<Name extends SinkName>(name: Name, operations: (keyof Sinks[Name] & string)[]) {
  const send =
    (operation: string) =>
    (...args: unknown[]) => {
      record(name, operation, args);
      implementations.get(name)?.forEach((implementation) => tell(implementation, operation, args));
    };
  return Object.fromEntries(
    operations.map((operation) => [operation, send(operation)]),
  ) as unknown as Sinks[Name];
}
