import { askServer } from './ask-server';
import { type NetworkSource } from './types';

/**
 * A browser calls itself offline when the machine has no network card in use, even if the server runs on the
 * same machine. So its "offline" is believed at once, but checked again until the server answers.
 */
export const source: NetworkSource = (report) => {
  let stopAsking = () => {};
  const check = () => {
    stopAsking();
    if (navigator.onLine) report(true);
    // The page's own server, so that this depends on no other host.
    else stopAsking = askServer(`${location.origin}/`, report);
  };
  const wentOffline = () => {
    report(false);
    check();
  };

  window.addEventListener('online', check);
  window.addEventListener('offline', wentOffline);
  check();
  return () => {
    stopAsking();
    window.removeEventListener('online', check);
    window.removeEventListener('offline', wentOffline);
  };
};
