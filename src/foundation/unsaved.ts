import { useEffect, useState } from 'react';
import { store } from '@/foundation/store';
import { openTabStore } from '@/platform/storage';

const kept = openTabStore('halvio-unsaved');

/** Whose it is; nobody's yet where a guest has entered it. */
const OWNER = '@patient';

const patientId = () => store.getState().auth.user?.user?.id ?? '';

/** What stood there when the app came up. What is entered in this run is for the next one. */
const left = new Map(kept.getAllKeys().map((name) => [name, kept.getString(name)]));

function write(name: string, text: string | undefined) {
  left.delete(name);
  // Also when something goes, as the sign-in pages do once a guest has become a patient.
  kept.set(OWNER, patientId());
  if (text === undefined) kept.delete(name);
  else kept.set(name, text);
}

/** Keeps what somebody is entering, in case the page is loaded again or a phone ends the app. */
export const keepUnsaved = (name: string, value: unknown) => write(name, JSON.stringify(value));

/** What was asked for in this run. */
const given = new Set<string>();

/** What was being entered under this name when the app ended; nothing where that can't be read any more. */
export function leftUnsaved<Value>(name: string): Value | undefined {
  given.add(name);
  try {
    return JSON.parse(left.get(name) ?? '') as Value;
  } catch {
    return undefined;
  }
}

/** For a screen that has failed: what it was given may be why, and mustn't make it fail again. */
export const withholdGiven = () => given.forEach((name) => left.delete(name));

export function forgetUnsaved() {
  left.clear();
  kept.clearAll();
}

/** For a start: in another tab of the browser the patient may have signed out since, and somebody else in. */
export function settleUnsaved() {
  const owner = kept.getString(OWNER);
  if (owner && owner !== patientId()) forgetUnsaved();
  else if (owner !== undefined) kept.set(OWNER, patientId());
}

/** By name. A screen that takes the place of another can go on with what that one has kept. */
const holders = new Map<string, object>();

/** Keeps a value for as long as the screen stands. */
export function useUnsaved(name: string, value: unknown) {
  const [self] = useState({});
  const text = JSON.stringify(value) as string | undefined;
  useEffect(() => {
    holders.set(name, self);
    write(name, text);
  }, [name, text, self]);
  useEffect(
    () => () => {
      if (holders.get(name) === self) write(name, undefined);
    },
    [name, self],
  );
}
