import {
  getAnalytics,
  logEvent,
  resetAnalyticsData,
  setUserId,
  setUserProperty,
} from '@react-native-firebase/analytics';
import { type SinkImplementation } from '../registry';
import { type EventProperties } from '../types';

/** The service refuses longer names, and any other letter or sign in them. */
const LONGEST_EVENT = 40;
const LONGEST_USER_PROPERTY = 24;
const cleaned = (name: string) => name.replace(/\W/g, '_');

/** It takes texts and numbers only. */
function valueOf(value: unknown) {
  if (typeof value === 'number') return value;
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

const propertiesOf = (properties: EventProperties = {}) =>
  Object.fromEntries(
    Object.entries(properties)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => [cleaned(name), valueOf(value)]),
  );

const log = (name: string, properties?: EventProperties) =>
  void logEvent(getAnalytics(), cleaned(name).slice(0, LONGEST_EVENT), propertiesOf(properties));

/** Firebase. */
export const service: SinkImplementation<'appAnalytics'> = {
  logEvent: log,
  logScreenView: (parameters) => log('screen_view', parameters),
  setUserId: (id) => void setUserId(getAnalytics(), id),
  setUserProperty: (name, value) =>
    void setUserProperty(getAnalytics(), cleaned(name).slice(0, LONGEST_USER_PROPERTY), value),
  reset: () => void resetAnalyticsData(getAnalytics()),
};
