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
  limitToLast,
  onChildAdded,
  onChildChanged,
  onChildRemoved,
  onValue,
  orderByChild,
  push,
  query,
  type QueryConstraint,
  ref,
  remove,
  set,
  startAt,
  update,
} from 'firebase/database';
import { type ChildListeners, type RealtimeSettings, type RealtimeTarget } from './types';

declare module 'firebase/app' {
  /** The library's parts by name; its own types leave them out. */
  const _components: Map<string, unknown>;
}

// It counts the days of use in a database of the browser, and every sign-in waits for that: for many seconds on a busy
// device, and for ever where the browser's database hangs.
_components.delete('heartbeat');

/** The database's library behind plain values. Loaded when the database is first used. */
export function createClient({ databaseUrl, apiKey, emulator }: RealtimeSettings) {
  // The caller hears of refusals; the library would also print them.
  setLogLevel('silent');
  const address = databaseUrl.replace(/\/+$/, '');
  const app = initializeApp({
    apiKey: apiKey || 'local',
    databaseURL: emulator ? `${address}?ns=halvio` : address,
  });
  // A refresh token must not lie around in the clear; every start asks the server for a new sign-in token.
  const auth = initializeAuth(app, { persistence: inMemoryPersistence });
  if (emulator) connectAuthEmulator(auth, address, { disableWarnings: true });
  // Long polling needs a page to put its scripts in, and the local service answers sockets only.
  if (emulator || typeof document === 'undefined') forceWebSockets();
  const database = getDatabase(app);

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
      // The database hears of the new user a moment later; what is asked right after must not overtake that.
      await new Promise((resolve) => setTimeout(resolve));
      return { uid: user.uid };
    },
    signOut: () => signOut(auth),
    set: (path: string, value: unknown) => set(node(path), value),
    merge: (path: string, value: object) => update(node(path), value),
    async push(path: string, value: unknown) {
      const added = push(node(path));
      await set(added, value);
      return added.key!;
    },
    remove: (path: string) => remove(node(path)),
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
    async close() {
      goOffline(database);
      await deleteApp(app);
    },
  };
}

export type RealtimeClient = ReturnType<typeof createClient>;
