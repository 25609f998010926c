import { type NetworkSource } from './types';

const RETRY_AFTER = 4000;
const LONGEST_CHECK = 8000;

/** The server of the page itself: no other host has to exist for this check. */
async function serverAnswers() {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), LONGEST_CHECK);
  try {
    await fetch(`${location.origin}/`, { method: 'HEAD', cache: 'no-store', signal: limit.signal });
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * A browser calls itself offline when the machine has no network card in use, also while the server runs on
 * the same machine. So its "offline" is believed at once, but checked again until the server answers.
 */
export const source: NetworkSource = (report) => {
  let stopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const check = async () => {
    clearTimeout(timer);
    const reachable = navigator.onLine || (await serverAnswers());
    if (stopped) return;
    report(reachable);
    if (!reachable) timer = setTimeout(check, RETRY_AFTER);
  };
  const wentOffline = () => {
    report(false);
    void check();
  };

  window.addEventListener('online', check);
  window.addEventListener('offline', wentOffline);
  void check();
  return () => {
    stopped = true;
    clearTimeout(timer);
    window.removeEventListener('online', check);
    window.removeEventListener('offline', wentOffline);
  };
};
