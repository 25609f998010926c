/*
 * Prices and sells what is not a session: places in events, courses, the Halvio Plus plan and
 * laboratory tests. Each route checks the request, settles the cost and passes `buy` an onPaid
 * callback that creates or changes the records. Anything counted or stored for the patient
 * therefore waits for payment. A patient who already has the item gets a plain message instead of
 * a purchase.
 */
import { laboratoryAtWork } from '../acts/laboratory';
import { purchases } from '../acts/purchases';
import { fail } from '../answers';
import { codeOf, NO_SUCH_CODE, worthOf } from '../data/checkout';
import consultantsData from '../data/consultants';
import coursesData from '../data/courses';
import eventsData from '../data/events';
import { packages as testPackages, singleTests } from '../data/laboratory-tests';
import medicalData, { type LaboratoryOrder } from '../data/medical';
import membershipData, { FREE_A_MONTH, usageOf } from '../data/membership';
import { portion, rounded } from '../data/prices';
import serverData from '../data/server';
import { fields } from '../fields';
import { find, newId, text } from '../records';
import { defineRoutes, type Request } from '../routing';

const FULL = text('اكتمل العدد في هذه المجموعة', 'This group has no seat left');
const JOINED = text('أنت مشترك بالفعل', 'You have joined already');

export default defineRoutes((on, service) => {
  const { data, realtime } = service;
  const { consultants } = data(consultantsData);
  const { usages, plans } = data(membershipData);
  const buy = purchases(service);

  on.get('api/promocode/validate', ({ query, patient }) => ({
    isValid: Boolean(codeOf(data, patient, query.get('promocode'))),
  }));

  on.get('api/appointments/cost', { apiversion: 'v3' }, ({ query, patient, language }) => {
    const code = codeOf(data, patient, query.get('promocode'));
    // An unknown code is reported in the body of a normal answer, not through fail.
    if (!code) return { err: { errors: [{ msg: NO_SUCH_CODE[language] }] } };
    const minutes = Number(query.get('duration'));
    const event = query.get('eventId');
    const consultant = query.get('consultantId');
    const tag = query.get('instantAppointmentTag');
    const services = data(serverData).appSettings.instantAppointmentsTypes;
    // An event comes before a consultant, and a consultant before an instant tag. An event has one
    // fixed cost, while the others are priced by the hour, so 200 an hour for 45 minutes gives
    // 150. An unknown tag counts as 0.
    const original = event
      ? find(data(eventsData).events, event).cost
      : consultant
        ? portion(find(consultants, consultant).cost, minutes, 60)
        : portion(services.find((service) => service.tag === tag)?.price ?? 0, minutes, 60);
    const discount = worthOf(code, original);
    const type = code.percent ? 'percentage' : 'fixed';
    return { cost: { type, original, discount, total: rounded(original - discount) } };
  });

  on.post('api/events/subscribe', { apiversion: 'v5' }, (request) => {
    const { patient, body, language } = request;
    const { events, subscriptions } = data(eventsData);
    const event = find(events, fields(body, { eventId: 'id' }).eventId);
    const joined = subscriptions.filter((one) => one.event === event._id);
    // Checked before the seats, so someone who already belongs to a full group hears that they
    // have joined.
    if (joined.some((one) => one.patient === patient.id)) return { message: JOINED[language] };
    // Fixed members and subscribers share the seats: 8 members and 2 subscribers fill a group of
    // 10. Without a number of seats, the group is never full.
    const isFull = event.members.length + joined.length >= (event.numberOfSeats ?? Infinity);
    if (isFull) return { message: FULL[language] };
    // The monthly allowance applies only to group monitoring that has a cost, so other events
    // neither use it nor become free through it.
    const usage = event.eventType === 'groupMonitoring' && event.cost ? usages.get(patient.id) : undefined;
    const isFree = usage && usage.groupsCount < FREE_A_MONTH;
    const paid = buy(request, {
      cost: { cost: isFree ? 0 : event.cost },
      kind: 'event',
      title: event.titleV2,
      onPaid() {
        // Whether the place is free was settled before the purchase, and the allowance goes down
        // only here, on payment.
        if (isFree) usage.groupsCount += 1;
        const createdAt = new Date().toISOString();
        subscriptions.unshift({ _id: newId(), patient: patient.id, event: event._id, createdAt });
      },
    });
    // The test is on the event's own cost. An event that is free only through the allowance keeps
    // the usual answer.
    return event.cost ? paid : { ...paid, link: 'free_event' };
  });

  on.post('api/courses/pay', { apiversion: 'v3' }, (request) => {
    const { patient, body, language } = request;
    const { courses, subscriptions } = data(coursesData);
    const course = find(courses, fields(body, { courseId: 'id' }).courseId);
    const isJoined = subscriptions.some((one) => one.patient === patient.id && one.course === course._id);
    if (isJoined) return { message: JOINED[language] };
    // A course without a price leaves the allowance untouched.
    const usage = course.price ? usages.get(patient.id) : undefined;
    const isFree = usage && usage.coursesCount < FREE_A_MONTH;
    return buy(request, {
      cost: { cost: isFree ? 0 : course.price },
      kind: 'course',
      title: course.name,
      onPaid() {
        if (isFree) usage.coursesCount += 1;
        const createdAt = new Date().toISOString();
        // A new set and map are made for each subscription, so two patients never share their
        // progress.
        const start = { seen: new Set<string>(), seenDurations: new Map<string, number>() };
        subscriptions.unshift({ _id: newId(), patient: patient.id, course: course._id, createdAt, ...start });
      },
    });
  });

  on.post('api/halvio-plus', { apiversion: 'v4' }, (request) => {
    const { patient, body, language } = request;
    const plan = find(plans, fields(body, { planId: 'id' }).planId);
    // Only a membership that is still running blocks the purchase. A patient with none, or with an
    // expired one, can buy.
    if (usages.get(patient.id)?.expired === false) return { message: JOINED[language] };
    // Made before the sale because the invoice needs its subscription id, but it takes effect only
    // when the callback stores it.
    const usage = usageOf(plan);
    return buy(request, {
      cost: { cost: plan.price.newPrice },
      kind: 'plus',
      title: text('اشتراك هالفيو بلس', 'Halvio Plus'),
      invoice: { halvioPlusId: usage.subscriptionId._id },
      onPaid: () => void usages.set(patient.id, usage),
    });
  });

  const { orders } = data(medicalData);
  const laboratory = laboratoryAtWork(service);
  const buyTests = (request: Request, tests: { price: number }, onPaid: () => void) =>
    buy(request, {
      cost: { cost: tests.price },
      kind: 'laboratory',
      title: text('تحاليل مخبرية', 'Laboratory tests'),
      onPaid,
    });
  const customer = { name: 'text', mobile: 'text', branch: 'text' } as const;

  on.post('api/ziridu/orders', (request) => {
    const { body, patient } = request;
    // This call is here for its check alone, and the customer's details are not kept in the order.
    fields(body, customer);
    const wanted = fields(body, { package: 'id?', tests: 'list?', appointments: 'list?' });
    const bundle = wanted.package ? find(testPackages, wanted.package) : undefined;
    const tests = (wanted.tests ?? []).map((id) => find(singleTests, id));
    if (!bundle && !tests.length) fail(400, { error: 'package or tests must be given' });
    // A package's price replaces the sum of the tests. Without a package, tests at 100 and 50 cost
    // 150.
    const price = bundle?.price ?? tests.reduce((sum, { originalCost }) => sum + originalCost, 0);
    return buyTests(request, { price }, () => {
      // The order does not exist until it is paid. Its number follows from the orders already in
      // the list, so with 5 of them it is "90105". A package order lists no single tests, even if
      // the body named some.
      const order: LaboratoryOrder = {
        _id: newId(),
        patient: patient.id,
        orderNumber: String(90_100 + orders.length),
        status: 'pending',
        createdAt: Date.now(),
        package: bundle,
        tests: bundle ? [] : tests,
        appointments: (wanted.appointments ?? []).map(String),
        isPaid: true,
      };
      orders.unshift(order);
      laboratory.examine(order);
    });
  });

  on.post('api/ziridu/orders/accept-delegation', (request) => {
    const { body, patient, language } = request;
    fields(body, customer);
    const order = find(
      orders.filter((one) => one.patient === patient.id),
      fields(body, { order: 'id' }).order,
    );
    if (order.isPaid) return { message: JOINED[language] };
    // The patient has chosen some of the tests that the consultant asked for, or the whole package.
    const chosen = fields(body, { tests: 'list?' }).tests ?? [];
    // Filtering the order's own tests means that ids from outside the order are ignored and a
    // repeated id counts once.
    const tests = order.tests.filter(({ _id }) => chosen.includes(_id));
    if (!order.package && !tests.length) fail(400, { error: 'tests must be given' });
    const price = order.package?.price ?? tests.reduce((sum, test) => sum + test.originalCost, 0);
    return buyTests(request, { price }, () => {
      // The tests that the patient did not choose leave the order here, before the laboratory
      // receives it.
      Object.assign(order, { isPaid: true, createdAt: Date.now(), tests });
      realtime.set(`delegated-ziridu-order/${patient.id}/${order._id}`, null);
      laboratory.examine(order);
    });
  });
});
