import { type EventProperties } from '@/platform/sinks';
import { SetAnalyticsCurrentScreen, SetAnalyticsLogEvent } from './app-analytics';
import { type AnalyticsScreen } from './app-events';
import { AdjustEvents, AdjustRevenue, type AdjustRevenueType } from './attribution';
import { webengage } from './engagement';
import {
  type AppEvent,
  type AttributionEvent,
  type EngagementEvent,
  type ProductEvent,
  type RecordedPage,
  type RecordingEvent,
  type SupportEvent,
} from './event-names';
import { segmentClient } from './product-analytics';
import { FSPage, sessionRecorder } from './session-recorder';
import { createIntercomEvent } from './support-messaging';

/** What one service is told: its own name of the event and its own names of the properties. */
export type ServiceMessage =
  | readonly ['app', AppEvent, EventProperties?]
  | readonly ['app screen', (typeof AnalyticsScreen)[keyof typeof AnalyticsScreen]]
  | readonly ['product', ProductEvent, EventProperties?]
  | readonly ['engagement', EngagementEvent, EventProperties?]
  | readonly ['recording', RecordingEvent, EventProperties?]
  | readonly ['attribution', AttributionEvent, EventProperties?]
  | readonly ['revenue', AdjustRevenueType, number]
  | readonly ['support', SupportEvent, EventProperties?];

/** The messages of one event, in the order in which they go out. What is false stays here. */
type ReportedEvent<Fields> = (fields: Fields) => readonly (ServiceMessage | false)[];

/** A feature's events. Screens give an event its fields; what each outside service is told of them stands here. */
export type EventTable = Record<string, ReportedEvent<never>>;

type RecordedPageOf<Fields> = (fields: Fields) => readonly [RecordedPage, EventProperties];

function send([service, name, value]: ServiceMessage) {
  if (service === 'app') SetAnalyticsLogEvent(name, value);
  else if (service === 'app screen') SetAnalyticsCurrentScreen(name);
  else if (service === 'product') segmentClient.track(name, value);
  else if (service === 'engagement') webengage.track(name, value);
  else if (service === 'recording') sessionRecorder.event(name, value);
  else if (service === 'attribution') AdjustEvents[name](value);
  else if (service === 'revenue') AdjustRevenue({ type: name, fees: value });
  else createIntercomEvent(name, value);
}

const isRecord = (value: unknown) =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Date);

/** A patient's records hold more than any service may know, so none can be handed on, not even by mistake. */
const withoutRecords = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(
    Object.entries(fields).filter(([, value]) => !(Array.isArray(value) ? value : [value]).some(isRecord)),
  ) as Fields;

type Given<Fields> = unknown extends Fields ? [] : [fields: Fields];

/** Whatever a patient is doing must go on, also when a table was given less than it needs. */
function quietly(work: () => void) {
  try {
    work();
  } catch {
    // Statistics must not keep a tap waiting.
  }
}

/** Tells the outside services what happened: `report(consultantEvents.searched, { text })`. */
export function report<Fields>(event: ReportedEvent<Fields>, ...[fields]: Given<Fields>) {
  quietly(() => {
    for (const message of event(withoutRecords(fields ?? {}) as Fields)) {
      if (message) send(message);
    }
  });
}

/** Marks a stay on a screen in the recording. Returns what ends it, so that it can stand in a focus effect. */
export function recordPage<Fields>(page: RecordedPageOf<Fields>, fields: Fields & object) {
  let stay: FSPage | undefined;
  quietly(() => {
    stay = new FSPage(...page(withoutRecords(fields)));
    stay.start();
  });
  return () => stay?.end();
}
