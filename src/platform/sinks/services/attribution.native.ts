import { Adjust, AdjustConfig, AdjustEvent } from 'react-native-adjust';
import { buildSetting } from '../../build-setting';
import { type SinkImplementation } from '../registry';
import { givenOf, textOf } from './values';

/** The service has its own token for each event and each kind of purchase. */
const tokens = JSON.parse(buildSetting('ATTRIBUTION_EVENT_TOKENS') || '{}') as Partial<
  Record<string, string>
>;

function track(name: string, complete: (event: AdjustEvent) => void) {
  const token = tokens[name];
  if (!token) return;
  const event = new AdjustEvent(token);
  complete(event);
  Adjust.trackEvent(event);
}

/** Adjust. */
export const service: SinkImplementation<'attribution'> = {
  start({ appToken = '' } = {}) {
    const config = new AdjustConfig(appToken, AdjustConfig.EnvironmentProduction);
    config.enableSendingInBackground();
    Adjust.initSdk(config);
  },
  stop: () => Adjust.componentWillUnmount(),
  trackEvent: (name, properties) =>
    track(name, (event) =>
      givenOf(properties).forEach(([key, value]) => event.addCallbackParameter(key, textOf(value))),
    ),
  trackRevenue: (kind, { amount, currency }) => track(kind, (event) => event.setRevenue(amount, currency)),
};
