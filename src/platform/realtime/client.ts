import { _components, deleteApp, initializeApp, setLogLevel } from 'firebase/app';
import {
  connectAuthEmulator,
  inMemoryPersistence,
  initializeAuth,
  signInWithCustomToken,
  signOut,
} from 'firebase/auth';
import {
  endAt,
  equalTo,
  forceWebSockets,
  getDatabase,
  goOffline,
  goOnline,
  limitToLast,
  onChildAdded,
  onChildChanged,
  onChildRemoved,
  onValue,
  orderByChild,
  query,
  type QueryConstraint,
  ref,
  set,
  startAt,
  update,
} from 'firebase/database';
import { type ChildListeners, type RealtimeSettings, type RealtimeTarget } from './types';

declare module 'firebase/app' {
  /** The library's parts by name, which its own types leave out. */
  const _components: Map<string, unknown>;
}

// This part counts the days of use in a database of the browser. Every sign-in waits for it: for many seconds
// on a busy device, and for ever if the browser's database hangs.
_components.delete('heartbeat');

/** Milliseconds. A weak network comes and goes faster than a connection is made, so one that has just begun goes on. */
const BEGINS_WITHIN = 10_000;

/** The database's library behind plain values. Loaded when the database is first used. */
export function createClient({ databaseUrl, apiKey, emulator }: RealtimeSettings) {
  // The caller hears of refusals. The library would print them as well.
  setLogLevel('silent');
  const address = databaseUrl.replace(/\/+$/, '');
  const app = initializeApp({
    apiKey: apiKey || 'local',
    databaseURL: emulator ? `${address}?ns=halvio` : address,
  });
  // A refresh token must not be stored unencrypted, so every start asks the server for a new sign-in token.
  const auth = initializeAuth(app, { persistence: inMemoryPersistence });
  if (emulator) connectAuthEmulator(auth, address, { disableWarnings: true });
  // Long polling needs a page for its scripts, and the local service only answers sockets.
  if (emulator || typeof document === 'undefined') forceWebSockets();
  const database = getDatabase(app);
  let begunAt = Date.now();

  const node = (path: string) => ref(database, path);

  function select(target: RealtimeTarget) {
    if (typeof target === 'string') return node(target);
    const constraints: QueryConstraint[] = [];
    if (target.orderByChild !== undefined) constraints.push(orderByChild(target.orderByChild));
    if (target.startAt !== undefined) constraints.push(startAt(target.startAt));
    if (target.endAt !== undefined) constraints.push(endAt(target.endAt));
    if (target.equalTo !== undefined) constraints.push(equalTo(target.equalTo));
    if (target.limitToLast !== undefined) constraints.push(limitToLast(target.limitToLast));
    return query(node(target.path), ...constraints);
  }

  return {
    currentUser: () => (auth.currentUser ? { uid: auth.currentUser.uid } : null),
    async signIn(token: string) {
      const { user } = await signInWithCustomToken(auth, token);
      // The database hears of the new user a moment later. Requests that come right after must not be faster.
      await new Promise((resolve) => setTimeout(resolve));
      return { uid: user.uid };
    },
    signOut: () => signOut(auth),
    set: (path: string, value: unknown) => set(node(path), value),
    merge: (path: string, value: object) => update(node(path), value),
    onValue: (target: RealtimeTarget, listener: (value: unknown) => void, failed: (error: Error) => void) =>
      onValue(select(target), (snapshot) => listener(snapshot.val()), failed),
    onChild<T>(target: RealtimeTarget, listeners: ChildListeners<T>, failed: (error: Error) => void) {
      const { added, changed, removed } = listeners;
      const selected = select(target);
      const detach = [
        added && onChildAdded(selected, (child) => added(child.val(), child.key!), failed),
        changed && onChildChanged(selected, (child) => changed(child.val(), child.key!), failed),
        removed && onChildRemoved(selected, (child) => removed(child.val(), child.key!), failed),
      ];
      return () => detach.forEach((stop) => stop?.());
    },
    /** After failures the library waits for up to five minutes, and only browsers tell it that the network is back. */
    connectNow() {
      if (Date.now() - begunAt < BEGINS_WITHIN) return;
      begunAt = Date.now();
      goOffline(database);
      goOnline(database);
    },
    async close() {
      goOffline(database);
      await deleteApp(app);
    },
  };
}

export type RealtimeClient = ReturnType<typeof createClient>;
