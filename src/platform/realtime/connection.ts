import { type RealtimeClient } from './client';
import { loadClient } from './load-client';
import { RealtimeError, type RealtimeSettings } from './types';

let settings: RealtimeSettings | undefined;
let opening: Promise<RealtimeClient> | undefined;
let opened: RealtimeClient | undefined;

/** Says where the database is. Nothing is loaded or connected before its first use. */
export function configureRealtime(given: RealtimeSettings) {
  settings = given;
}

export function client(): Promise<RealtimeClient> {
  opening ??= open().catch((error: unknown) => {
    // The next call tries again to load this part of the app.
    opening = undefined;
    throw error;
  });
  return opening;
}

async function open() {
  if (!settings) throw new RealtimeError('database/not-configured', 'The realtime database has no address.');
  const { createClient } = await loadClient();
  opened = createClient(settings);
  return opened;
}

/** The client if it is already there. */
export const openedClient = () => opened;

/** For phones, once the network is back. Otherwise nothing would come live for minutes. */
export const reconnectRealtime = () => opened?.connectNow();

/** Ends the connection, so that a test can end. */
export async function closeRealtime() {
  await opened?.close();
  opened = undefined;
  opening = undefined;
}
