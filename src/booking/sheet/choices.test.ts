import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { type SessionDuration, type SessionPackage } from '@/server/consultants';
import {
  type BookingKind,
  bookingKind,
  firstDuration,
  firstPackage,
  isHalfPriceOffered,
  offeredPackages,
} from './choices';

const durations = [30, 45, 60].map((duration) => ({ id: `${duration}m`, duration }) as SessionDuration);
const packages = [1, 2, 4].map(
  (count) => ({ id: `${count}`, numberOfAppointments: count }) as SessionPackage,
);

const plus = { total: 4, used: 0, isMember: true };
type Case = {
  route?: ConsultantProfileParams;
  sheet?: Parameters<typeof bookingKind>[2];
  plus?: Partial<typeof plus>;
  cchi?: string;
  chosen?: SessionPackage;
  canHavePackages?: boolean;
  isHalfPrice?: boolean;
};
const plan = { isFromTreatmeentPlan: true, discountAppointmentsDuration: 60, packageId: '4' };

test.each<[string, Case, BookingKind, string | undefined, string | undefined]>([
  ['an ordinary session', {}, 'usual', '45m', '1'],
  ['a consultant with packages', { canHavePackages: true }, 'usual', '45m', undefined],
  ['the half-price offer', { isHalfPrice: true }, 'usual', '45m', 'half'],
  [
    'an accepted plan',
    { route: { appointmentsDuration: 60, appointmentsCount: 4 }, canHavePackages: true },
    'usual',
    '60m',
    '4',
  ],
  [
    'an accepted plan beside the half-price offer',
    { route: { appointmentsCount: 4 }, canHavePackages: true, isHalfPrice: true },
    'usual',
    '45m',
    '4',
  ],
  [
    'an accepted plan of a member with free sessions',
    { route: { appointmentsCount: 4 }, canHavePackages: true, plus },
    'usual',
    '45m',
    '4',
  ],
  [
    'the free session in place of that plan',
    { route: { appointmentsCount: 4 }, canHavePackages: true, plus, chosen: packages[0] },
    'freeWithPlus',
    '45m',
    '1',
  ],
  ['a plan larger than the consultant allows', { route: { appointmentsCount: 4 } }, 'usual', '45m', '1'],
  [
    'the same of a member with free sessions',
    { route: { appointmentsCount: 4 }, plus },
    'freeWithPlus',
    '45m',
    '1',
  ],
  ['an organisation', { route: { organizationId: 'o' }, plus, canHavePackages: true }, 'usual', '45m', '1'],
  [
    'an organisation beside the half-price offer',
    { route: { organizationId: 'o' }, isHalfPrice: true },
    'usual',
    '45m',
    '1',
  ],
  [
    'a length chosen before',
    { route: { isFromFlowB: true, selectedDurationId: '30m' } },
    'usual',
    '30m',
    '1',
  ],
  ['the first free session', { plus }, 'freeWithPlus', '45m', '1'],
  ['the second free session', { plus: { ...plus, used: 1 } }, 'freeWithPlus', '30m', '1'],
  ['a member without free sessions', { plus: { ...plus, used: 4 } }, 'usual', '45m', '1'],
  ['a former member', { plus: { ...plus, isMember: false } }, 'usual', '45m', '1'],
  ['the offer of a plan to a member', { route: plan, plus }, 'plan', '60m', '4'],
  [
    'a plan whose package has gone',
    { route: { ...plan, packageId: '9' }, sheet: { isPlanGone: true }, plus, canHavePackages: true },
    'usual',
    '60m',
    undefined,
  ],
  ['the guarantee to a member', { route: { isGoldenWarranty: true }, plus }, 'usual', '45m', '1'],
  ['insurance of a member', { cchi: 'c', plus }, 'insured', undefined, undefined],
  ['a moved session of a member', { sheet: { isTransferred: true }, plus }, 'transfer', undefined, undefined],
  ['a program', { sheet: { isProgram: true }, plus }, 'program', undefined, undefined],
])('%s', (_what, given, expectedKind, expectedDuration, expectedPackage) => {
  const { route = {}, plus: membership = {}, canHavePackages = false, isHalfPrice = false } = given;
  const state = {
    consultant: { isHalvioPlus: true } as never,
    isHalvioPlusSubscribed: membership.isMember ?? false,
    halvioPlusTotalSessions: membership.total ?? 0,
    halvioPlusUsedSessions: membership.used ?? 0,
    insuranceCchi: given.cchi ?? '',
    selectedPackage: given.chosen,
    packages: { data: packages } as Parameters<typeof bookingKind>[0]['packages'],
    canHavePackageAppointments: canHavePackages,
    canOffer50PercentDiscount: isHalfPrice,
  };
  const kind = bookingKind(state, route, given.sheet ?? {});
  expect(kind).toBe(expectedKind);
  if (!expectedDuration) return;

  const known = { kind, route, halvioPlusUsedSessions: state.halvioPlusUsedSessions };
  const { appointmentsCount: recommended } = route;
  const offer = {
    isHalfPrice: isHalfPriceOffered(state, route),
    canHavePackages,
    recommended,
    isArabic: false,
  };
  const offered = kind === 'usual' ? offeredPackages(packages, offer) : packages;
  const first = firstPackage(offered, known, canHavePackages);
  expect(firstDuration(durations, known)?.id).toBe(expectedDuration);
  expect(first?.discount === 50 ? 'half' : first?.id).toBe(expectedPackage);
});
