import { type AppointmentRecord } from '@/foundation/store';
import { recorder } from '@/platform/sinks';
import { recordPage, report } from '.';
import { appointmentEvents } from './events/appointments';
import { bookingEvents } from './events/booking';
import { checkoutEvents, paymentPage } from './events/checkout';
import { consultantEvents } from './events/consultants';
import { homeEvents } from './events/home';

const told = () => recorder.calls.map((call) => [call.sink, call.operation, ...call.arguments]);

beforeEach(() => recorder.clear());

describe('one report', () => {
  const at = '2026-12-23T10:00:00.000Z';
  beforeEach(() => jest.useFakeTimers({ now: new Date(at) }));
  afterEach(() => jest.useRealTimers());

  /** Product analytics hands all that it hears on to app analytics. */
  const product = (name: string, properties = {}) => [
    ['productAnalytics', 'track', name, properties],
    ['appAnalytics', 'logEvent', name, properties],
  ];

  test('is told to each service in its own words', () => {
    report(homeEvents.sectionChosen, { section: 'Support Groups', label: 'مجموعات الدعم' });
    expect(told()).toEqual([
      ['engagement', 'track', 'Services Chosen - Home screen', { 'Service Name': 'Support Groups' }],
      ['sessionRecording', 'event', 'Services Chosen - Home screen', { Service_Name: 'Support Groups' }],
      ['appAnalytics', 'logEvent', 'tagsChosenHomeScreen', { Service_Name: 'مجموعات الدعم' }],
      [
        'appAnalytics',
        'logEvent',
        'homeScreenClick',
        { section: 'services_tags', clicked_item: 'Support Groups' },
      ],
      ['attribution', 'trackEvent', 'Services_Chosen_Home_screen', { 'Service Name': 'Support Groups' }],
      ['attribution', 'trackEvent', 'support_group_clicked', undefined],
    ]);

    recorder.clear();
    report(consultantEvents.orderConfirmed, { isLowestFirst: true });
    expect(told()).toEqual([
      ['supportMessaging', 'logEvent', 'consultantFilter', { type: 'lowestFees' }],
      ['appAnalytics', 'logEvent', 'filterByLowestSalary', {}],
    ]);
  });

  test('of Book now differs in one name between the services', () => {
    const consultant = {
      _id: 'c1',
      name: 'Sara',
      typeIdName: 'Doctor',
      experience: '5 years',
      acceptedLanguageLabel: 'Arabic',
      profile_image: 'sara.jpg',
      costValue: 350,
    };
    report(bookingEvents.started, { ...consultant, insuranceCost: 20, serviceType: 'insuranceScheduled' });
    const both = {
      Time: at,
      Cost: 20,
      Type: 'Doctor',
      Experience: '5 years',
      Language: 'Arabic',
      URL: expect.stringMatching(/^http.*\/ar\/consultants\/c1$/) as string,
      isInsurance: true,
    };
    const spaced = { ...both, 'Consultant name': 'Sara', 'Doctor image': 'sara.jpg' };
    const underscored = { ...both, Consultant_name: 'Sara', Doctor_image: 'sara.jpg' };
    const serviceType = 'insuranceScheduled';
    expect(told()).toEqual([
      ['attribution', 'trackEvent', 'Book_Now', { ...spaced, 'Service Type': serviceType }],
      ['engagement', 'track', 'Book Now', { ...spaced, 'Service Type': serviceType }],
      ['sessionRecording', 'event', 'Book Now', { ...underscored, Service_Type: serviceType }],
      ['appAnalytics', 'logEvent', 'bookNow', { ...spaced, Service_Type: serviceType }],
    ]);
  });

  const payment = {
    cost: '262.50',
    total: 301.88,
    discount: 0,
    coupon: '',
    isWalletUsed: false,
    method: 'wallet',
    chosenMethod: 'wallet',
  };

  test('of a paid session covers all that its success sets off', () => {
    const session = { minutes: 45, start: new Date(at), consultantName: 'Sara', consultantType: 'Doctor' };
    const slot = { dateV3: '2026-12-23', startSlot: 600, endSlot: 645 };
    report(checkoutEvents.paid, {
      kind: 'scheduled',
      ...payment,
      ...session,
      ...slot,
      tag: 'COUPLE_THERAPY',
    });
    const completed = {
      'Consultant Name': 'Sara',
      'Date & Time': at,
      Duration: 45,
      ...slot,
      Cost: 262.5,
      'Consultant type': 'Doctor',
      'Total Cost': 301.88,
      'Coupon code entered': '',
      'Payment method': 'wallet',
      'Wallet chosen': false,
      Discount: 0,
      'Service type': 'scheduled appointment',
    };
    expect(told()).toEqual([
      ...product('Payment Completed', {
        value: true,
        'Payment method': 'wallet',
        'Type Of Payment': 'Session',
        TimeStamp: expect.stringMatching(/^Wed Dec 23 2026 \d\d:\d\d:00 GMT[+-]\d{4}$/) as string,
        groupType: undefined,
      }),
      ['engagement', 'track', 'Payment Completed', completed],
      ['sessionRecording', 'event', 'Payment Completed', completed],
      ['appAnalytics', 'logEvent', 'paymentCompleted', completed],
      ['sessionRecording', 'event', 'Payment_Completed', { flowType: 'COUPLE_THERAPY' }],
      ['appAnalytics', 'logEvent', 'paymentCompleted', { flowType: 'COUPLE_THERAPY' }],
      ['sessionRecording', 'event', 'General_Payment_Made', {}],
      ['appAnalytics', 'logEvent', 'generalPaymentMade', {}],
      ['attribution', 'trackEvent', 'payment_success', undefined],
      ['attribution', 'trackEvent', 'couple_session_successful', undefined],
      ['attribution', 'trackRevenue', 'AppointmentPurchase', { amount: 301.88, currency: 'SAR' }],
    ]);
  });

  test('a page of the recording ends itself and no other', () => {
    const leave = recordPage(paymentPage, { kind: 'course', cost: 100, title: 'Sleep' });
    recordPage(paymentPage, { kind: 'laboratory', cost: 50 });
    leave();
    const [[, , first, ...page], [, , second], end] = told() as [unknown[], unknown[], unknown[]];
    const course = { Cost: 100, 'Service type': 'course', 'Course Name': 'Sleep' };
    expect(page).toEqual(['Payment page', course]);
    expect(second).not.toBe(first);
    expect(end).toEqual(['sessionRecording', 'endPage', first]);
  });
});

test('a record given by mistake stays on the device', () => {
  const secret = 'takes 20 mg at night';
  const appointment = {
    _id: 'a1',
    status: 'completed',
    duration: 45,
    perscription: { perscription: secret },
    medicinePrescription: secret,
    familyMember: secret,
    rate: { details: secret },
    notes: secret,
  } satisfies AppointmentRecord & { notes: string };
  report(appointmentEvents.detailsOpened, appointment);
  // Types refuse these, but a record of the server can hide behind one.
  report(consultantEvents.searched, { text: appointment as unknown as string });
  report(consultantEvents.filteredByDay, { day: [appointment] as unknown as string });
  report(bookingEvents.instantContinued, { feelings: appointment as unknown as string[] });
  recordPage(paymentPage, { kind: 'course', cost: 1, title: appointment as unknown as string });

  expect(JSON.stringify(recorder.calls)).not.toContain(secret);
  expect(told()[0]).toEqual([
    'productAnalytics',
    'track',
    'to_appointment-details',
    { appointment: { _id: 'a1', status: 'completed', duration: 45 } },
  ]);
});
