import { Adjust, AdjustConfig, AdjustEvent } from 'react-native-adjust';
import { buildSetting } from '../../build-setting';
import { type SinkImplementation } from '../registry';

/** The service knows events and kinds of purchases by tokens of its own. */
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

const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

/** Adjust. */
export const service: SinkImplementation<'attribution'> = {
  start({ appToken = '' } = {}) {
    Adjust.initSdk(new AdjustConfig(appToken, AdjustConfig.EnvironmentProduction));
  },
  stop: () => Adjust.componentWillUnmount(),
  trackEvent: (name, properties = {}) =>
    track(name, (event) =>
      Object.entries(properties).forEach(([key, value]) => {
        if (value !== undefined) event.addCallbackParameter(key, textOf(value));
      }),
    ),
  trackRevenue: (kind, { amount, currency }) => track(kind, (event) => event.setRevenue(amount, currency)),
};
