import { type EventProperties } from '../types';

/** The properties of an event that have a value. */
export const givenOf = (properties: EventProperties = {}) =>
  Object.entries(properties).filter(([, value]) => value !== undefined && value !== null);

/** For services that take no lists or records. */
export const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));
