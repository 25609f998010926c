import { appAnalytics, type EventProperties, productAnalytics } from '@/platform/sinks';
import { type ProductEvent } from './event-names';

/** The product-analytics client. App analytics hears every call of it as well. */
export const segmentClient = {
  track(name: ProductEvent, properties: EventProperties = {}) {
    productAnalytics.track(name, properties);
    appAnalytics.logEvent(name, properties);
  },
  /** App analytics gets the key alone: it must hold no names of people. */
  identify(userKey: string, properties: EventProperties = {}) {
    productAnalytics.identify(userKey, properties);
    appAnalytics.setUserId(userKey);
  },
  screen(name: string, properties: EventProperties = {}) {
    productAnalytics.screen(name, properties);
    appAnalytics.logScreenView({ screen_class: name, screen_name: name, screen_view: name });
  },
  reset() {
    productAnalytics.reset();
    appAnalytics.reset();
  },
};

/** @deprecated Nothing uses it; take `report`. */
export const setSegmentTrack = (name: ProductEvent, properties?: EventProperties) =>
  segmentClient.track(name, properties);
