import {
  getAnalytics,
  logEvent,
  resetAnalyticsData,
  setAnalyticsCollectionEnabled,
  setUserId,
  setUserProperty,
} from '@react-native-firebase/analytics';
import { type SinkImplementation } from '../registry';
import { type EventProperties } from '../types';
import { givenOf, textOf } from './values';

/** The service refuses longer names, and all signs but letters, digits and lines. */
const LONGEST_EVENT = 40;
const LONGEST_USER_PROPERTY = 24;
const cleaned = (name: string) => name.replace(/\W/g, '_');

/** It takes texts and numbers only. */
const propertiesOf = (properties?: EventProperties) =>
  Object.fromEntries(
    givenOf(properties).map(([name, value]) => [
      cleaned(name),
      typeof value === 'number' ? value : textOf(value),
    ]),
  );

const log = (name: string, properties?: EventProperties) =>
  logEvent(getAnalytics(), cleaned(name).slice(0, LONGEST_EVENT), propertiesOf(properties));

// The service counts nothing before this line, not even the starts of the app.
void setAnalyticsCollectionEnabled(getAnalytics(), true);

/** Firebase. */
export const service: SinkImplementation<'appAnalytics'> = {
  logEvent: log,
  logScreenView: (parameters) => log('screen_view', parameters),
  setUserId: (id) => setUserId(getAnalytics(), id),
  setUserProperty: (name, value) =>
    setUserProperty(getAnalytics(), cleaned(name).slice(0, LONGEST_USER_PROPERTY), value),
  reset: () => resetAnalyticsData(getAnalytics()),
};
