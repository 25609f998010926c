import { createContext, use, useEffect, useState } from 'react';
import { patientId } from '@/foundation/here';
import { openTabStore } from '@/platform/storage';

const kept = openTabStore('halvio-unsaved');

/** What a patient was entering whose session has expired. It is read only when the same patient is back. */
const away = openTabStore('halvio-unsaved-away');

/** Names of what lies in files of the phone. They go with every session, so it can't come back. */
export const inFiles = { voiceNotes: 'voice notes', enclosures: 'unsent enclosures' };

/** The id of the patient who has entered it; empty for a guest. */
const OWNER = '@patient';

const currentOwner = () => patientId() ?? '';

/** What stood there when the app came up. What is entered in this run is for the next one. */
const left = new Map<string, string | undefined>();

/** For screens that are built anew where they stand: each finds what is being entered on it. */
export const giveUnsavedBack = () =>
  kept.getAllKeys().forEach((name) => left.set(name, kept.getString(name)));

giveUnsavedBack();

function write(name: string, text: string | undefined) {
  left.delete(name);
  // Also when something goes, as the sign-in pages do once a guest has become a patient.
  kept.set(OWNER, currentOwner());
  if (text === undefined) kept.delete(name);
  else kept.set(name, `[${Date.now()},${text}]`);
}

/** Keeps what the patient is entering, in case the page is loaded again or a phone ends the app. */
export const keepUnsaved = (name: string, value: unknown) => write(name, JSON.stringify(value));

/** What was asked for in this run. */
const given = new Set<string>();

/**
 * Milliseconds. For what depends on how somebody is, or on a code that was sent: phones keep it until it is asked for, be
 * it weeks later.
 */
export const A_DAY = 86_400_000;

/**
 * What was being entered under this name when the app ended; nothing where that can't be read any more, or was last
 * changed longer ago than it lasts.
 */
export function leftUnsaved<Value>(name: string, lasts = Infinity): Value | undefined {
  given.add(name);
  try {
    const [changedAt, value] = JSON.parse(left.get(name) ?? '') as [number, Value];
    return Date.now() - changedAt < lasts ? value : undefined;
  } catch {
    return undefined;
  }
}

/** For a screen that has failed: what it was given may be why, and mustn't make it fail again. */
export const withholdGiven = () => given.forEach((name) => left.delete(name));

/** Without `isAll`, what was put away stays there. */
export function forgetUnsaved(isAll = true) {
  left.clear();
  kept.clearAll();
  if (isAll) away.clearAll();
}

/** For a session that has expired. Call it before its screens go, which take along what they have kept. */
export function putUnsavedAway(owner = currentOwner()) {
  // A sign-out that was cut short begins again, and has emptied some of it already.
  if (owner && away.getString(OWNER) === owner) return;
  const lasting = kept.getAllKeys().filter((name) => !Object.values(inFiles).includes(name));
  for (const name of lasting) away.set(name, kept.getString(name)!);
  away.set(OWNER, owner);
}

const returns = new Set<() => void>();

/** For what lives as long as the app: runs when `leftUnsaved` has something again of a patient who is back. */
export const onUnsavedBack = (takeBack: () => void) => void returns.add(takeBack);

function bringBack() {
  for (const name of away.getAllKeys()) {
    const text = away.getString(name)!;
    left.set(name, text);
    // What is being entered on an open screen is newer.
    if (kept.getString(name) === undefined) kept.set(name, text);
  }
  away.clearAll();
  returns.forEach((takeBack) => takeBack());
}

/**
 * For a start and a sign-in: in another tab of the browser the patient may have signed out since, and another one in.
 * `awaited` is the patient whose session has expired and who hasn't come back yet.
 */
export function settleUnsaved(awaited?: string) {
  const id = currentOwner();
  const owner = kept.getString(OWNER);
  if (owner && owner !== id) {
    if (!id && owner === awaited) putUnsavedAway(owner);
    forgetUnsaved(false);
  } else if (owner !== undefined) kept.set(OWNER, id);

  const ownerAway = away.getString(OWNER);
  if (ownerAway && ownerAway === id) bringBack();
  else if (id || ownerAway !== awaited) away.clearAll();
}

/** By name. A screen that takes the place of another can go on with what that one has kept. */
const holders = new Map<string, object>();

/** Whether the app's whole window has gone, with all its screens. */
export const WindowGoneContext = createContext({ current: false });

/** Keeps a value for as long as the screen stands. */
export function useUnsaved(name: string, value: unknown) {
  const isWindowGone = use(WindowGoneContext);
  const [self] = useState({});
  const text = JSON.stringify(value) as string | undefined;
  useEffect(() => {
    holders.set(name, self);
    write(name, text);
  }, [name, text, self]);
  useEffect(
    () => () => {
      if (holders.get(name) !== self) return;
      // Android builds the window anew for another letter size, and the patient goes on there.
      if (isWindowGone.current) left.set(name, kept.getString(name));
      else write(name, undefined);
    },
    [name, self, isWindowGone],
  );
}
