import { buildSetting } from '../../build-setting';
import { newUuid } from '../../uuid';
import { type SinkImplementation } from '../registry';
import { openAnalyticsIds } from './analytics-ids';

/** European workspaces have an address of their own. At this one their events vanish without an error. */
const ADDRESS = 'https://api.segment.io/v1/';

const ids = openAnalyticsIds();

function visitor() {
  const known = ids.getString('visitor');
  if (known) return known;
  const id = newUuid();
  ids.set('visitor', id);
  return id;
}

function send(kind: 'identify' | 'screen' | 'track', content: object) {
  const body = JSON.stringify({
    writeKey: buildSetting('MIX_PANEL_API_KEY'),
    messageId: newUuid(),
    timestamp: new Date().toISOString(),
    userId: ids.getString('patient'),
    anonymousId: visitor(),
    ...content,
  });
  // With any other type the browser would ask for permission first, with an extra request for every event.
  const headers = { 'Content-Type': 'text/plain' };
  const address = buildSetting('PRODUCT_ANALYTICS_ADDRESS') || ADDRESS;
  fetch(address + kind, { method: 'POST', headers, body, keepalive: true }).catch(() => {});
}

/** Segment, without its packages: they add to what they are told, and store names unencrypted. */
export const service: SinkImplementation<'productAnalytics'> = {
  track: (event, properties = {}) => send('track', { event, properties }),
  identify(userKey, traits = {}) {
    ids.set('patient', userKey);
    send('identify', { traits });
  },
  screen: (name, properties = {}) => send('screen', { name, properties }),
  reset: () => ids.clearAll(),
};
