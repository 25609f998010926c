import { attribution, type EventProperties } from '@/platform/sinks';
import { type AttributionEvent } from './event-names';

type Sender = (properties?: EventProperties) => void;

/**
 * One sender per attribution event, made when it is asked for: the first screen needs hardly any. The service knows
 * each event by a token of its own; which token stands for which name is a setting of its adapter, so that no screen
 * ever sees one.
 */
export const AdjustEvents = new Proxy({} as Record<AttributionEvent, Sender>, {
  get:
    (_senders, name: string): Sender =>
    (properties) =>
      attribution.trackEvent(name, properties),
});

export const AdjustRevenueTypes = {
  AppointmentPurchase: 'AppointmentPurchase',
  CoursePurchase: 'CoursePurchase',
  EventPurchase: 'EventPurchase',
  InstantPurchase: 'InstantPurchase',
  ProgramPurchase: 'ProgramPurchase',
} as const;

export type AdjustRevenueType = keyof typeof AdjustRevenueTypes;

/** A purchase of no known kind counts as a session. */
export function AdjustRevenue({ type, fees }: { type?: string; fees: number }) {
  const kind =
    type && Object.hasOwn(AdjustRevenueTypes, type) ? type : AdjustRevenueTypes.AppointmentPurchase;
  attribution.trackRevenue(kind, { amount: fees, currency: 'SAR' });
}
