/*
 * Builds a patient's medical records around the existing appointments: prescriptions, laboratory
 * orders, files and report requests. Prescriptions are derived from the appointments that mention
 * one, while the rest is written out by small helpers that fill in defaults. The appointments are
 * read first, since the other records refer to them by name. Times are counted back from a single
 * moment taken at the start.
 */
import { defineData, find, idOf, type Data } from '../records';
import appointmentsData, { statusOf, type Appointment } from './appointments';
import { packages, singleTests } from './laboratory-tests';
import { pharmacyBranches, type PharmacyBranch } from './partner-branches';
import { PATIENT_ID } from './server';

const DAY = 86_400_000;

/**
 * One exists for each appointment that carries a prescription id, and the order is added later to
 * those that have one.
 */
export type Prescription = {
  _id: string;
  patient: string;
  appointment: string;
  createdAt: number;
  medicines: string[];
  /** The pharmacy's order, if there is one. */
  order?: { status: string; orderNo: string; branch: PharmacyBranch };
  refillRequested?: boolean;
};

/**
 * An order holds either a package or single tests; with a package the list of tests stays empty,
 * and the result is one file for the whole.
 */
export type LaboratoryOrder = {
  _id: string;
  patient: string;
  orderNumber: string;
  status: 'pending' | 'accepted' | 'completed';
  createdAt: number;
  package?: (typeof packages)[number];
  /**
   * The result belongs to the single test, so an order can be partly finished.
   */
  tests: ((typeof singleTests)[number] & { pdfUrl?: string })[];
  appointments: string[];
  /** False for an order that a consultant has asked for, and the patient hasn't paid. */
  isPaid: boolean;
  fullTestResultUrl?: string;
};

type StoredFile = { uri: string; name?: string };

export type ReportRequest = {
  _id: string;
  appointment: string;
  status: 'pending' | 'accepted' | 'rejected' | 'in-progress';
  createdAt: number;
  /** The id of the finished report. */
  response?: string;
};

export default defineData((data: Data) => {
  const { appointments } = data(appointmentsData);
  const now = Date.now();
  // A name that no appointment has gives undefined despite the assertion, and reading its id then
  // throws while the data is being built.
  const called = (name: string) => appointments.find(({ _id }) => _id === idOf('appointment', name))!;
  // Taken by position, so the order of the packages matters here.
  const [anxiety, depression] = packages;

  // An appointment without a prescription yields an empty list, which flatMap drops. One without a
  // start counts as prescribed now.
  const prescribed = appointments.flatMap(({ _id, patient, start = now, more }): Prescription[] =>
    more.medicinePrescription
      ? [
          {
            _id: String(more.medicinePrescription),
            patient,
            appointment: _id,
            createdAt: start,
            medicines: ['Sertraline 50 mg, once a day', 'Melatonin 3 mg, before sleeping'],
          },
        ]
      : [],
  );
  // Has to come after the list is built, because it changes an entry in it. The id must be the one
  // that the appointment "older medicine" carries.
  find(prescribed, idOf('prescription', 'older medicine')).order = {
    status: 'DELIVERED_TO_CLIENT',
    orderNo: '70018342',
    branch: pharmacyBranches[0]!,
  };

  // The order number falls as the age grows: 1 day gives 89963 and 33 days give 88779. Two orders
  // of the same age would share a number. The extra fields come last and so replace the defaults.
  const order = (name: string, days: number, more: Partial<LaboratoryOrder>): LaboratoryOrder => ({
    _id: idOf('laboratory order', name),
    patient: PATIENT_ID,
    orderNumber: String(90_000 - days * 37),
    status: 'completed',
    createdAt: now - days * DAY,
    tests: [],
    appointments: [],
    isPaid: true,
    ...more,
  });

  const named = (name: string): StoredFile => ({ uri: name, name });

  // One name serves as the key of the request and of its appointment, so an appointment can have
  // just one request here.
  const request = (name: string, days: number, more: Partial<ReportRequest>): ReportRequest => ({
    _id: idOf('report request', name),
    appointment: called(name)._id,
    status: 'pending',
    createdAt: now - days * DAY,
    ...more,
  });

  // In the half-done order only the test at position 0 gets a result. The entries under files hold
  // the whole appointment, whereas orders and requests hold its id.
  return {
    packages,
    prescriptions: prescribed,
    orders: [
      order('waiting', 1, { status: 'pending', package: depression }),
      order('from the doctor', 5, {
        tests: singleTests.map((test) => ({ ...test, pdfUrl: `result-${test._id}.pdf` })),
        appointments: [called('with medicine')._id],
      }),
      order('half done', 9, {
        status: 'accepted',
        tests: singleTests.map((test, at) => ({
          ...test,
          pdfUrl: at ? undefined : `result-${test._id}.pdf`,
        })),
      }),
      order('anxiety', 33, { package: anxiety, fullTestResultUrl: 'anxiety-package-result.pdf' }),
      order('asked for', 0, {
        status: 'pending',
        isPaid: false,
        tests: singleTests,
        appointments: [called('last one')._id],
      }),
    ],
    files: [
      {
        appointment: called('last one'),
        files: [named('breathing-exercise.pdf'), named('board.png'), named('sleep-diary.docx')],
      },
      { appointment: called('with the husband'), files: [{ uri: 'an-hour-a-week.pdf' }] },
      { appointment: called('first paid'), files: [named('board.png')] },
    ],
    reportRequests: [
      request('with medicine', 4, { status: 'in-progress' }),
      request('older medicine', 30, { status: 'accepted', response: idOf('report', 'older medicine') }),
      request('with the husband', 50, { status: 'rejected' }),
    ],
  };
});

/** A report can be asked for when the session is over. */
export const isReportable = (appointment: Appointment) => statusOf(appointment) === 'completed';
