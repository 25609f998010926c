import { type EventProperties } from '../types';

/** What an event says, without the properties that have no value. */
export const givenOf = (properties: EventProperties = {}) =>
  Object.entries(properties).filter(([, value]) => value !== undefined && value !== null);

/** For services that take no lists or records. */
export const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));
