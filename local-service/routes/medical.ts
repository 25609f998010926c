/*
 * Serves a patient's medical papers: prescriptions and their pharmacy orders, laboratory orders,
 * session files, invoices and medical reports. Records are narrowed to the caller before anything
 * is shown or changed, by the signed-in patient or, for PDF routes opened in a viewer, by the
 * token in the header. Stored records are changed in place, and timers that hold the same objects
 * move a pharmacy order or report request on after the reply has gone. A report thus starts as
 * pending, is accepted later, and can be downloaded by the response id that it gets then.
 */
import { fail, file } from '../answers';
import { appointmentView } from '../data/appointment-view';
import appointmentsData from '../data/appointments';
import { pictureOf } from '../data/consultant-view';
import consultantsData from '../data/consultants';
import medicalData, { isReportable, type LaboratoryOrder, type Prescription } from '../data/medical';
import { laboratoryBranches, laboratoryCities, pharmacyBranches } from '../data/partner-branches';
import serverData, { type Patient } from '../data/server';
import walletData from '../data/wallet';
import { fields } from '../fields';
import { pdf } from '../media/pdf';
import { find, localize, newId, page, text } from '../records';
import { defineRoutes, type Request } from '../routing';
import { ownerOf } from '../tokens';

const ASKED_BEFORE = text('طلبت هذا التقرير من قبل', 'You have asked for this report already');
const NOT_OVER = text(
  'يمكنك طلب التقرير بعد انتهاء الجلسة',
  'You can ask for a report when the session is over',
);
/**
 * In milliseconds, counted from the request: 20 seconds.
 */
const REPORT_AFTER = 20_000;
const MEDICINE_READY_AFTER = 20_000;
/**
 * Counted from the placing of the order, not from the moment it is ready, so the medicine is
 * fetched 100 seconds after it becomes ready.
 */
const MEDICINE_FETCHED_AFTER = 120_000;
const REPORT_READY = text('تقريرك الطبي جاهز', 'Your medical report is ready');

/**
 * The day is that of UTC, not of the patient's own time zone: a moment of 0 gives 1970-01-01.
 */
const day = (moment: number) => new Date(moment).toISOString().slice(0, 10);

export default defineRoutes((on, { data, push, later }) => {
  const { packages, prescriptions, orders, files, reportRequests } = data(medicalData);
  const { appointments } = data(appointmentsData);
  const { patients } = data(serverData);
  const { payments } = data(walletData);

  const own = <Item extends { patient: string }>(items: Item[], { id }: Patient) =>
    items.filter(({ patient }) => patient === id);

  /** Finds the patient by the token alone: the viewer for documents sends none of the app's other headers. */
  const reader = ({ headers }: Request) => {
    // Without the header ownerOf gets undefined. An id that belongs to no patient ends in the 401
    // below.
    const id = ownerOf(headers.authorization?.replace('Bearer ', ''));
    return patients.find((patient) => patient.id === id) ?? fail(401, { message: 'Unauthorized' });
  };

  // Joins a prescription with its appointment and, through that, with the consultant who wrote it,
  // so both must be in the data. The part about dispensing is added just when an order exists,
  // because spreading undefined adds nothing.
  const showPrescription = (request: Request) => (prescription: Prescription) => {
    const { _id, createdAt, order } = prescription;
    const { uniqueID, consultant: writer } = find(appointments, prescription.appointment);
    const consultant = find(data(consultantsData).consultants, writer);
    return {
      _id,
      createdAt: new Date(createdAt).toISOString(),
      consultant: { _id: writer, name: consultant.nameV2[request.language], ...pictureOf(consultant) },
      appointment: { _id: prescription.appointment, uniqueID },
      hasDispensingOrderRequest: Boolean(order),
      ...(order && {
        dispensingOrder: {
          status: order.status,
          orderDetails: { orderNo: order.orderNo },
          branch: showBranch(request)(order.branch),
        },
      }),
    };
  };
  // Used by showPrescription above, which works because that runs only on a request, when this
  // constant is already set. The texts written after the spread replace those in two languages.
  const showBranch =
    ({ language }: Request) =>
    (branch: (typeof pharmacyBranches)[number]) => ({
      ...branch,
      region: branch.region[language],
      city: branch.city[language],
      storeAddress: branch.address[language],
    });

  on.get('v2.0/api/prescription/patientMedicinePrescription', { appversion: 'v2' }, (request) =>
    page(own(prescriptions, request.patient).map(showPrescription(request)), request.query),
  );
  on.get('v2.0/api/prescription/patientMedicinePrescription/count', ({ patient }) => ({
    data: own(prescriptions, patient).length,
  }));
  on.get('v2.0/api/prescription/appointmentMedicinePrescription/:id', (request) => {
    // The appointment is looked up among the patient's own first. The search below goes through
    // all prescriptions and relies on this check.
    const { _id } = find(own(appointments, request.patient), request.params.id);
    const prescription = prescriptions.find(({ appointment }) => appointment === _id);
    return { data: prescription ? showPrescription(request)(prescription) : null };
  });
  on.get('v2.0/api/patient/:patient/medicine-prescriptions/:id', (request) => {
    const { params, patient } = request;
    // The patient named in the address must be the one who is signed in.
    if (params.patient !== patient.id) fail(403, { message: 'Forbidden' });
    return { medicinePrescription: showPrescription(request)(find(own(prescriptions, patient), params.id)) };
  });
  on.put('api/medicine-prescriptions/refill', ({ query, patient }) => {
    // The flag is set on the stored prescription itself, so asking again changes nothing more.
    find(own(prescriptions, patient), query.get('medicinePrescriptionId')).refillRequested = true;
    return { refillRequested: true };
  });
  on.get('v2.0/api/report/medicine-prescription-report/:id', { access: 'browser' }, (request) => {
    const { createdAt, medicines } = find(own(prescriptions, reader(request)), request.params.id);
    return file('application/pdf', pdf('Prescription', [day(createdAt), '', ...medicines]));
  });

  // Both invoice routes share this, and paidFor picks the field of the payment that is compared
  // with the id. The name on the paper is the one in the query, and is empty if none is given.
  const invoice = (request: Request, paidFor: 'appointment' | 'halvioPlusId', id: string) => {
    const payment = own(payments, reader(request)).find((one) => one[paidFor] === id);
    if (!payment) return fail(404, { message: 'Not found' });
    const { title, created_at, price } = payment;
    const name = request.query.get('fullName') ?? '';
    return file('application/pdf', pdf('Invoice', [created_at.slice(0, 10), title.en, `SAR ${price}`, name]));
  };
  on.get('v2.0/api/report/invoice/:id', { access: 'browser' }, (request) =>
    invoice(request, 'appointment', request.params.id),
  );
  on.get('v2.0/api/report/plus-invoice/:id', { access: 'browser' }, (request) =>
    invoice(request, 'halvioPlusId', request.params.id),
  );

  const pharmacy = { omsname: 'durezar' };
  on.get('v2.0/api/medication-dispensing/branches', pharmacy, (request) => {
    const { query } = request;
    // An empty search text is part of every name, so without searchQuery all branches stay in.
    const words = (query.get('searchQuery') ?? '').trim().toLowerCase();
    // A missing value becomes NaN, not 0, since Number(null) would be 0 and would put the patient
    // at a real place on the map.
    const [latitude, longitude] = ['lat', 'long'].map((name) => Number(query.get(name) ?? Number.NaN));
    const found = pharmacyBranches.filter(({ city, address }) =>
      [city.ar, city.en, address.ar, address.en].some((name) => name.toLowerCase().includes(words)),
    );
    // Measured in degrees, which serves for ordering alone. With NaN in either coordinate the
    // distance becomes 0 for all branches, and the stable sort then keeps their listed order.
    const distance = (branch: (typeof pharmacyBranches)[number]) =>
      Math.hypot(branch.latitude - latitude!, branch.longitude - longitude!) || 0;
    const near = found.toSorted((a, b) => distance(a) - distance(b));
    return page(near.map(showBranch(request)), query, { count: 'totalPages' });
  });
  on.post('v2.0/api/medication-dispensing/place-order', pharmacy, ({ body, patient }) => {
    const { orderData } = fields(body, { orderData: 'record' });
    // The outer check only shows that orderData is a record, so its own fields are checked here.
    const wanted = fields(orderData, {
      branchId: 'id',
      prescriptionId: 'id',
      deliveryType: 'text',
      customerName: 'text',
      customerPhone: 'text',
      storeCode: 'text',
      shippingAddress: 'record',
    });
    const prescription = find(own(prescriptions, patient), wanted.prescriptionId);
    // The pharmacy sends refusals with status 200 too.
    if (prescription.order) return { success: false, message: 'The prescription has been used' };
    // Gives eight digits, from 70000000 to 70899999, as Math.random stays below 1.
    const orderNo = String(70_000_000 + Math.floor(Math.random() * 900_000));
    // The branch is looked up before the order is attached, so a failed search does not leave the
    // prescription marked as used.
    const order = { status: 'CREATED', orderNo, branch: find(pharmacyBranches, wanted.branchId) };
    prescription.order = order;
    // The timers change the same object that the prescription holds, so the next reading of the
    // prescription shows the new status.
    later(MEDICINE_READY_AFTER, () => (order.status = 'READY_FOR_PICKUP_OR_DELIVERY'));
    later(MEDICINE_FETCHED_AFTER, () => (order.status = 'DELIVERED_TO_CLIENT'));
    return { success: true, data: { orderNo, documentNo: `D${orderNo}` } };
  });

  const showOrder = ({ language }: Request) => {
    return ({ patient: _patient, createdAt, ...order }: LaboratoryOrder) => ({
      ...localize(order, language),
      createdAt: new Date(createdAt).toISOString(),
    });
  };
  on.get('v2.0/api/ziridu/orders', (request) => {
    const { query, patient } = request;
    // Unpaid orders are never listed here. The other two filters apply only if the query has them,
    // and then both must pass.
    const found = own(orders, patient)
      .filter(({ isPaid }) => isPaid)
      .filter(({ status }) => !query.has('status') || status === query.get('status'))
      .filter((order) => !query.has('appointment') || order.appointments.includes(query.get('appointment')!));
    return page(found.map(showOrder(request)), query);
  });
  on.get('v2.0/api/ziridu/orders/:id', (request) => ({
    order: showOrder(request)(find(own(orders, request.patient), request.params.id)),
  }));
  on.delete('v2.0/api/ziridu/orders/:id', ({ params, body, patient }) => {
    const order = find(own(orders, patient), params.id);
    // The reason may be an empty text.
    if (typeof body.reason !== 'string') fail(400, { error: 'reason must be given as text' });
    // This and the check of the reason come before the splice, so a refused request removes
    // nothing.
    if (order.status !== 'pending') fail(400, { message: 'Only a pending order can be cancelled' });
    orders.splice(orders.indexOf(order), 1);
    return { _id: order._id };
  });

  on.get('v2.0/api/ziridu/packages', ({ query, language }) => page(localize(packages, language), query));
  on.get('v2.0/api/ziridu/packages/:id', ({ params, language }) => ({
    package: localize(find(packages, params.id), language),
  }));
  on.get('v2.0/api/ziridu/cities', ({ language }) => localize(laboratoryCities, language));
  on.get('v2.0/api/ziridu/branches', ({ query, language }) => {
    const name = query.get('city');
    // The city may be named in Arabic or English, but must match in full. Without a name all
    // branches are given.
    return localize(
      laboratoryBranches.filter(({ city }) => !name || city.ar === name || city.en === name),
      language,
    );
  });

  // Searches all appointments without asking whose they are, so callers must pass the id of one
  // that belongs to the patient. The date comes from the appointment's view, which keeps it the
  // same as in the app's other lists.
  const sessionOf = (request: Request, id: string) => {
    const appointment = find(appointments, id);
    const { type, uniqueID } = appointment;
    const { nameV2 } = find(data(consultantsData).consultants, appointment.consultant);
    const { dateV3: date } = appointmentView(data, request)(appointment);
    return { _id: id, type, uniqueID, date, consultant: { nameV2 } };
  };

  on.get('api/appointment-files', (request) => {
    const { patient, query } = request;
    // An entry holds the appointment itself, not its id, so the owner is read from there.
    const found = files.filter(({ appointment }) => appointment.patient === patient.id);
    const entries = found.map(({ appointment, files: shared }) => ({
      _id: appointment._id,
      appointment: sessionOf(request, appointment._id),
      files: shared,
    }));
    return page(entries, query);
  });

  on.get('v2.0/api/appointments/medical-records-requests', (request) => {
    // A report request names just its appointment, so the patient's own appointments decide which
    // ones are shown.
    const ids = own(appointments, request.patient).map(({ _id }) => _id);
    const found = reportRequests.filter(({ appointment }) => ids.includes(appointment));
    const shown = found.map((one) => ({
      ...one,
      createdAt: new Date(one.createdAt).toISOString(),
      appointment: sessionOf(request, one.appointment),
    }));
    return page(shown, request.query);
  });
  on.post('v2.0/api/appointments/:id/medical-records-requests', ({ params, patient, language }) => {
    const appointment = find(own(appointments, patient), params.id);
    if (!isReportable(appointment)) fail(400, { message: NOT_OVER });
    // One request for each appointment, whether it is still pending or already accepted.
    if (reportRequests.some((one) => one.appointment === appointment._id))
      fail(409, { message: ASKED_BEFORE });
    const request = {
      _id: newId(),
      appointment: appointment._id,
      status: 'pending' as 'pending' | 'accepted',
      createdAt: Date.now(),
      response: undefined as string | undefined,
    };
    // The newest request stands first. The list and the timer below share this object, so the
    // later change shows in the list.
    reportRequests.unshift(request);
    later(REPORT_AFTER, () => {
      // The response id is set before the push goes out, so a patient who opens the app on the
      // notification finds the report ready.
      Object.assign(request, { status: 'accepted', response: newId() });
      push(patient.id, {
        data: { action: 'respond-status-upload' },
        notification: { title: 'Halvio', body: REPORT_READY[language] },
      });
    });
    // Sent before the timer fires, so the status here is still pending.
    return { _id: request._id, status: request.status };
  });
  on.get('v2.0/api/medical-record-responds/:id/download', { access: 'browser' }, (request) => {
    const ids = own(appointments, reader(request)).map(({ _id }) => _id);
    // A pending request has no response yet and so matches no id. The appointment must also be the
    // reader's own, so knowing a response id is not enough.
    const found = reportRequests.find(
      ({ response, appointment }) => response === request.params.id && ids.includes(appointment),
    );
    const { createdAt } = found ?? fail(404, { message: 'Not found' });
    // The date on the paper is the day the report was asked for, not the day it was accepted.
    return file('application/pdf', pdf('Medical report', [day(createdAt)]));
  });
});
