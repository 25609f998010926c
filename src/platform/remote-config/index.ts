import { fetchFromService } from './service';

type Value = boolean | string | number;

let address = '';
let defaults: Record<string, Value> = {};
let active: Record<string, Value> = {};

/** Says where local builds ask. Others have a service of their own, or keep to the defaults. */
export function configureRemoteConfig({ url }: { url: string }) {
  address = url;
}

/** Adds values that hold until the service gives others. */
export function setDefaults(values: Record<string, Value>) {
  defaults = { ...defaults, ...values };
}

async function fetchFromAddress(): Promise<unknown> {
  const response = await fetch(address);
  return response.ok ? response.json() : undefined;
}

/** True when values arrived that differ from those in force. A failure leaves everything as it is. */
export async function fetchAndActivate(): Promise<boolean> {
  try {
    const fetched = await (address ? fetchFromAddress() : fetchFromService());
    if (!fetched || typeof fetched !== 'object' || Array.isArray(fetched)) return false;
    const changed = JSON.stringify(fetched) !== JSON.stringify(active);
    active = fetched as Record<string, Value>;
    return changed;
  } catch {
    return false;
  }
}

/** The value of now, without waiting. The service writes flags as texts, and "true" counts as true. */
export function getBoolean(key: string): boolean {
  const value = active[key] ?? defaults[key];
  if (typeof value === 'string') return /^(1|true|t|yes|y|on)$/i.test(value.trim());
  return Boolean(value);
}
