/*
 * Narrows the engagement sink to the calls the app uses and ties event names to the known list.
 */
import { engagement, type EventProperties } from '@/platform/sinks';
import { type EngagementEvent } from './event-names';

/**
 * Taken off their object, so they are later called without `engagement` as `this`.
 */
const { login, logout, setFirstName, setEmail, setHashedEmail, setHashedPhone, setDevicePushOptIn } =
  engagement;

/** The one engagement client: push clicks, the user's identity, events. */
export const webengage = {
  track: (name: EngagementEvent, properties: EventProperties = {}) => engagement.track(name, properties),
  user: { login, logout, setFirstName, setEmail, setHashedEmail, setHashedPhone, setDevicePushOptIn },
  onPushClick: engagement.onPushClick,
};
