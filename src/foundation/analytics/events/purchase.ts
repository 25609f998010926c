import { type EventProperties } from '@/platform/sinks';
import { isoTime } from './properties';

/** How each kind of purchase is called. Some are called otherwise while they are being paid. */
export const serviceTypes = {
  scheduled: 'scheduled appointment',
  program: 'program',
  instant: 'Instant Appointment',
  insuranceInstant: 'Insurance Instant',
  insuranceFollowUp: 'Insurance Appointment',
  laboratory: 'Ziridu Test',
  event: 'event',
  supportGroup: 'support group',
  course: 'course',
  halvioPlus: 'halvio plus',
} as const;

export type Kind = keyof typeof serviceTypes;

export type Purchase = {
  kind: Kind;
  cost: number | string;
  /** The name of the program, course, event or support group. */
  title?: string;
  consultantName?: string;
  consultantImage?: string;
  consultantType?: string;
  /** The session's length. */
  minutes?: number;
  start?: Date | number | string;
};

export type ReportedPayment = Purchase & {
  total: number;
  discount: number;
  coupon?: string;
  isWalletUsed: boolean;
  /** What the purchase was asked to be paid with. */
  method: string;
  /** What the patient had chosen, also when nothing was left to pay. */
  chosenMethod: string;
};

const titleNames: Partial<Record<Kind, string>> = {
  program: 'Program Name',
  course: 'Course Name',
  event: 'Event Name',
  supportGroup: 'Support Group Name',
};

export const title = ({ kind, title: text }: Purchase) => {
  const name = titleNames[kind];
  return name ? { [name]: text } : {};
};

const host = ({ consultantName, consultantImage }: Purchase) => ({
  'Consultant Name': consultantName,
  'Doctor image': consultantImage,
});

export const session = ({ start, minutes, consultantType }: Purchase) => ({
  'Date & Time': isoTime(start),
  Duration: minutes,
  'Consultant type': consultantType,
});

const paidByMethod: Kind[] = ['scheduled', 'instant', 'laboratory', 'halvioPlus'];
const withoutCoupon: Kind[] = ['laboratory', 'halvioPlus'];

export const payment = (purchase: ReportedPayment) => ({
  Cost: Number(purchase.cost),
  'Total Cost': purchase.total,
  ...(!withoutCoupon.includes(purchase.kind) && { 'Coupon code entered': purchase.coupon }),
  'Payment method': purchase.isWalletUsed
    ? 'halvioWallet'
    : paidByMethod.includes(purchase.kind)
      ? purchase.method
      : purchase.chosenMethod,
  'Wallet chosen': purchase.isWalletUsed,
  Discount: purchase.discount,
  'Service type': serviceTypes[purchase.kind],
});

const named = (purchase: Purchase) => ({ ...title(purchase), ...host(purchase) });

/** What each kind tells of itself before it is paid. */
const own: Record<Kind, (purchase: Purchase) => EventProperties> = {
  scheduled: (purchase) => ({ ...host(purchase), ...session(purchase) }),
  program: named,
  instant: ({ minutes }) => ({ Duration: minutes }),
  insuranceInstant: () => ({}),
  insuranceFollowUp: ({ minutes }) => ({ Duration: minutes }),
  laboratory: () => ({}),
  event: named,
  supportGroup: named,
  course: named,
  halvioPlus: () => ({}),
};

export const ownProperties = (purchase: Purchase) => own[purchase.kind](purchase);

export const screenProperties = (purchase: Purchase) => ({
  Cost: Number(purchase.cost),
  'Service type': serviceTypes[purchase.kind],
  ...(purchase.kind === 'insuranceInstant' && { 'Service type': 'Insurance Instant Appointment' }),
  ...ownProperties(purchase),
});
