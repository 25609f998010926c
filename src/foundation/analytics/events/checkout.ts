/*
 * Builds the messages for a purchase from the payment screen to its outcome. The steps follow one
 * another: the screen is shown, pay is pressed, the purchase is sent, and it is paid, with one
 * more report for a first purchase. What is told of the outcome depends on the kind of purchase,
 * looked up in a table. Small helpers make the messages that kinds have in common, and the caller
 * sends the resulting list.
 */
import { type EventProperties } from '@/platform/sinks';
import {
  type AppEvent,
  type AttributionEvent,
  type EngagementEvent,
  type RecordingEvent,
} from '../event-names';
import { type EventTable, type ServiceMessage } from '../report';
import { now } from './properties';
import {
  type Kind,
  ownProperties,
  type ReportedPayment,
  payment,
  type Purchase,
  screenProperties,
  serviceTypes,
  session,
  title,
} from './purchase';

/**
 * What is known once the purchase went through. The slot, the tag and the plan are optional, since
 * not all kinds have them.
 */
type Paid = ReportedPayment & {
  /** The slot as the server keeps it. */
  dateV3?: string;
  startSlot?: number;
  endSlot?: number;
  /** How the booking began. */
  tag?: string | null;
  /** The home tab's parameter of this name. */
  groupType?: string;
  treatmentPlanId?: string;
};

/**
 * Works as a switch too: an event without an entry here isn't told to app analytics.
 */
const appNames: Partial<Record<EngagementEvent, AppEvent>> = {
  'Payment Started': 'paymentStarted',
  'Payment Completed': 'paymentCompleted',
};

/** App analytics knows only the beginning and the end of a payment. */
function trackCheckoutEvent(
  name: EngagementEvent & RecordingEvent,
  properties: EventProperties,
): ServiceMessage[] {
  // 'Payment Started' gives three messages, 'Payment Button Clicked' only two, as it has no name
  // here.
  const appName = appNames[name];
  return [
    ['engagement', name, properties],
    ['recording', name, properties],
    ...(appName ? [['app', appName, properties] as const] : []),
  ];
}

const sessionCreated = (type: string, consultantType?: string, consultantName?: string): ServiceMessage => [
  'product',
  'Create Session Clicked',
  { appointment_type: type, councelor_type: consultantType, councelor_name: consultantName },
];

/**
 * Spread into the lists of several kinds, so it must not be changed in place.
 */
const paymentMade: ServiceMessage[] = [
  ['recording', 'General_Payment_Made'],
  ['app', 'generalPaymentMade'],
];

const paymentCompleted = (method: string, what: string, groupType?: string): ServiceMessage => [
  'product',
  'Payment Completed',
  {
    value: true,
    'Payment method': method,
    'Type Of Payment': what,
    // "Wed Dec 23 2026 13:35:57 GMT+0300", without the zone's name behind it.
    TimeStamp: new Date().toString().split(' (')[0],
    groupType,
  },
];

/**
 * Keyed by the booking's tag. A tag without an entry adds no message.
 */
const sessionOutcomes: Partial<Record<string, AttributionEvent>> = {
  NORMAL_SCHEDULED: 'scheduled_session_successful',
  COUPLE_THERAPY: 'couple_session_successful',
  SELF_DEV: 'self_development_session_successful',
};

const slot = ({ dateV3, startSlot, endSlot }: Paid) => ({ dateV3, startSlot, endSlot });

/**
 * `payment` is spread last, so its values win where `more` has the same key.
 */
const completed = (purchase: Paid, more: EventProperties = {}) =>
  trackCheckoutEvent('Payment Completed', { ...more, ...payment(purchase) });

/**
 * Serves events and support groups alike; the revenue of both counts as 'EventPurchase'.
 */
const meetingPaid = (purchase: Paid): ServiceMessage[] => [
  ...paymentMade,
  ['attribution', 'payment_success'],
  ...completed(purchase, title(purchase)),
  ['revenue', 'EventPurchase', purchase.total],
];

/**
 * The `Record` over `Kind` demands an entry for each kind, so a new kind doesn't compile until its
 * messages are decided.
 */
const paid: Record<Kind, (purchase: Paid) => ServiceMessage[]> = {
  scheduled: (purchase) => {
    const { consultantName, tag, total, isWalletUsed, method, groupType } = purchase;
    // A missing tag can't be used as a key, hence the fallback. With 'COUPLE_THERAPY' the list
    // gains 'couple_session_successful', just before the revenue.
    const outcome = sessionOutcomes[tag ?? ''];
    // A payment by wallet is named 'halvioWallet' whatever `method` says. The recording and app
    // analytics hear of the completion a second time, with the tag alone as `flowType`.
    return [
      paymentCompleted(isWalletUsed ? 'halvioWallet' : method, 'Session', groupType),
      ...completed(purchase, {
        'Consultant Name': consultantName,
        ...session(purchase),
        ...slot(purchase),
      }),
      ['recording', 'Payment_Completed', { flowType: tag }],
      ['app', 'paymentCompleted', { flowType: tag }],
      ...paymentMade,
      ['attribution', 'payment_success'],
      ...(outcome ? [['attribution', outcome] as const] : []),
      ['revenue', 'AppointmentPurchase', total],
    ];
  },
  program: (purchase) => {
    // Renamed because `title` is also the imported helper, which the next line calls; a local
    // `title` would hide it.
    const { title: name, consultantName, total, method, groupType, treatmentPlanId } = purchase;
    const properties = { ...title(purchase), ...payment(purchase) };
    // Used only when the program comes from a treatment plan, and then it goes out in addition to
    // the usual completion.
    const planned = { ...properties, 'Treatment Plan Id': treatmentPlanId };
    return [
      [
        'product',
        'booked_program',
        { 'Program Title': name, 'Consultant Name': consultantName, Price: total },
      ],
      paymentCompleted(method, 'Program', groupType),
      ...(treatmentPlanId ? trackCheckoutEvent('Programs by consultant booked', planned) : []),
      ...trackCheckoutEvent('Payment Completed', properties),
      ['attribution', 'Programs_booked_successful'],
      ...paymentMade,
      ['attribution', 'payment_success'],
      ['revenue', 'ProgramPurchase', total],
    ];
  },
  // An instant session names the consultant's type but leaves the name empty.
  instant: (purchase) => [
    sessionCreated('instant', purchase.consultantType, ''),
    ...paymentMade,
    ...completed(purchase, { Duration: purchase.minutes }),
    ['revenue', 'InstantPurchase', purchase.total],
  ],
  // Neither this kind nor the insurance follow-up reports revenue.
  insuranceInstant: (purchase) => [...completed(purchase), sessionCreated('insurance instant', '', '')],
  insuranceFollowUp: (purchase) => [
    sessionCreated('insurance appointment'),
    ...completed(purchase, { Duration: purchase.minutes, ...slot(purchase) }),
  ],
  laboratory: (purchase) => completed(purchase),
  event: meetingPaid,
  supportGroup: meetingPaid,
  course: (purchase) => [
    ...paymentMade,
    ['attribution', 'courses_booked_successful'],
    ...completed(purchase, title(purchase)),
    ['revenue', 'CoursePurchase', purchase.total],
  ],
  halvioPlus: (purchase) => completed(purchase),
};

/** For these only the outcome is reported, and not the press. */
const sentUnheard: Kind[] = ['insuranceInstant', 'insuranceFollowUp', 'laboratory'];

export const checkoutEvents = {
  screenShown: (purchase: Purchase) => trackCheckoutEvent('Payment Started', screenProperties(purchase)),
  payPressed: () => [['product', 'Payment process started']],
  /** The purchase goes out. A session that only moves to another consultant isn't reported. */
  purchaseSent: (purchase: ReportedPayment & { isInsured?: boolean }) => {
    const { kind, consultantType, consultantName, isInsured } = purchase;
    // An empty list means there is nothing to send.
    if (sentUnheard.includes(kind)) return [];
    const properties = { ...ownProperties(purchase), ...payment(purchase) };
    // Spreading undefined adds nothing, so the service type appears for insured purchases only.
    const insured = isInsured ? { 'Service type': 'Insurance Scheduled' } : undefined;
    // For kinds other than 'scheduled' the first element is false and not a message, so whoever
    // sends the list has to pass over it.
    return [
      kind === 'scheduled' && sessionCreated('scheduled', consultantType, consultantName),
      ...trackCheckoutEvent('Payment Button Clicked', { ...properties, ...insured }),
    ];
  },
  // Inside the function `paid` means the table above, not this entry.
  paid: (purchase: Paid) => paid[purchase.kind](purchase),
  /** The patient's first purchase of all. */
  firstPaid: (purchase: ReportedPayment) => {
    // Both insurance kinds are reported with the service type of a scheduled session; other kinds
    // keep their own.
    const isInsurance = purchase.kind === 'insuranceInstant' || purchase.kind === 'insuranceFollowUp';
    // The keys written below `payment` win over its own. The method is the one the patient chose,
    // unless the wallet was used.
    return trackCheckoutEvent('First Transaction', {
      ...payment(purchase),
      'Consultant Name': purchase.consultantName ?? '',
      'Date & Time': now(),
      Duration: purchase.minutes,
      'Consultant type': purchase.consultantType,
      'Payment method': purchase.isWalletUsed ? 'halvioWallet' : purchase.chosenMethod,
      'Service type': serviceTypes[isInsurance ? 'scheduled' : purchase.kind],
    });
  },
} satisfies EventTable;

/** A visit to the payment screen, for `recordPage`. */
export const paymentPage = (purchase: Purchase) => ['Payment page', screenProperties(purchase)] as const;
