import { AppState, type Permission, PermissionsAndroid } from 'react-native';

/** Milliseconds. An answer comes together with the app's return to the front. */
const ANSWERED_WITHIN = 1000;

/** Ends a question that nobody can answer any more: the system forgets it with the window over which it was asked. */
function untilForgotten() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let end = () => {};
  const forgotten = new Promise<undefined>((resolve) => (end = () => resolve(undefined)));
  const listener = AppState.addEventListener('change', (state) => {
    clearTimeout(timer);
    if (state === 'active') timer = setTimeout(end, ANSWERED_WITHIN);
  });
  const stop = () => {
    clearTimeout(timer);
    listener.remove();
  };
  return { forgotten, stop };
}

async function ask(rights: Permission[]): Promise<boolean> {
  const { forgotten, stop } = untilForgotten();
  try {
    const answers = await Promise.race([PermissionsAndroid.requestMultiple(rights), forgotten]);
    return !Object.values(answers ?? {}).includes('never_ask_again');
  } catch {
    // An app that a push has started has no window to ask in.
    return true;
  } finally {
    stop();
  }
}

let last: Promise<unknown> = Promise.resolve();
const waiting = new Map<string, Promise<boolean>>();

/**
 * Shows Android's question for what isn't allowed yet. False if the system won't ask for it again; whether it is
 * allowed now, only a check tells.
 *
 * All questions have to go through here, and none through a library: Android drops one that comes while another is
 * open, and the library that has asked waits for the answer for ever, with all its later questions.
 */
export function askAndroid(rights: Permission[]): Promise<boolean> {
  const name = rights.join();
  const known = waiting.get(name);
  if (known) return known;
  const answer = last.then(() => ask(rights)).finally(() => waiting.delete(name));
  last = answer;
  waiting.set(name, answer);
  return answer;
}
