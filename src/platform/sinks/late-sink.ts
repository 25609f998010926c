import { registerSink, type Service, type SinkImplementation, tell } from './registry';
import { type PushClick, type SinkName } from './types';

const MOST_KEPT = 200;

/** After one of these, the service must not hear anything more about the patient it was told of before. */
const ENDINGS = ['reset', 'logout', 'shutdown'];

/** Operations whose callers wait for an answer. */
const ANSWERED = ['getCurrentSessionURL', 'loginUnidentifiedUser', 'prepare', 'ready'];

/**
 * Registers a service whose code comes later. What it is told until then is kept, in order. If the code fails
 * to load, nobody notices; it is fetched again when a caller waits for an answer or a patient leaves.
 */
export function registerLateSink<Name extends SinkName>(
  name: Name,
  load: () => Promise<SinkImplementation<Name>>,
) {
  let service: Service | undefined;
  let arrival: Promise<Service> | undefined;
  let kept: [string, unknown[]][] = [];
  let endings = 0;

  async function fetchCode() {
    try {
      const there = (await load()) as Service;
      kept.forEach(([operation, args]) => tell(there, operation, args));
      kept = [];
      service = there;
      return there;
    } catch (failure) {
      arrival = undefined;
      // If the code comes after all, the service still has to forget the patients who have left.
      kept = kept.filter(([operation]) => ENDINGS.includes(operation));
      throw failure;
    }
  }
  const arrive = () => (arrival ??= fetchCode());

  function tellLater(operation: string, args: unknown[]) {
    if (service) return tell(service, operation, args);
    if (ENDINGS.includes(operation)) {
      endings += 1;
      kept = [];
      arrive().catch(() => {});
    }
    if (arrival && kept.length < MOST_KEPT) kept.push([operation, args]);
  }

  async function ask(operation: string, args: unknown[]) {
    const before = endings;
    const there = await arrive();
    return before === endings ? there[operation]?.(...args) : undefined;
  }

  function onPushClick(listener: (data: PushClick) => void) {
    let stop: unknown;
    let isOver = false;
    arrive().then(
      (there) => {
        if (!isOver) stop = there.onPushClick?.(listener);
      },
      () => {},
    );
    return () => {
      isOver = true;
      if (typeof stop === 'function') stop();
    };
  }

  const standIn = new Proxy<Service>(
    {},
    {
      get(_none, operation: string) {
        if (operation === 'onPushClick') return onPushClick;
        const pass = ANSWERED.includes(operation) ? ask : tellLater;
        return (...args: unknown[]) => pass(operation, args);
      },
    },
  );
  arrive().catch(() => {});
  return registerSink(name, standIn as SinkImplementation<Name>);
}
