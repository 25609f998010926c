import { type NetworkSource } from './types';

const RETRY_AFTER = 4000;
const LONGEST_CHECK = 8000;

/** Asks the page's own server, so that this check depends on no other host. */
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
 * A browser calls itself offline when the machine has no network card in use, even if the server runs on the
 * same machine. So its "offline" is believed at once, but checked again until the server answers.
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
