/*
 * Plays the part of the insurance service: linking a policy, checking what it covers, listing
 * services and symptoms, and asking for approval of an appointment. Policies live in one shared
 * list, and each search for a policy is first narrowed to the caller's own. A policy is linked
 * once, may then be revalidated or checked, and can be replaced only after it is deleted. Requests
 * for approval are handed to the insurer's own module, which gets the appointment and the
 * complaint.
 */
import { insurer } from '../acts/insurer';
import { answer, fail } from '../answers';
import appointmentsData from '../data/appointments';
import consultantsData from '../data/consultants';
import insuranceData, { MOST_PAID_BY_PATIENT, type Policy } from '../data/insurance';
import { personId } from '../data/people';
import type { Patient } from '../data/server';
import { fields } from '../fields';
import { find, newId, page, text } from '../records';
import { defineRoutes } from '../routing';

/** The insurers' clearing service has two memberships for this number, even if the app has sealed it. */
const TWO_MEMBERSHIPS = '2000000002';
const hasTwoMemberships = ({ id, nationalId }: Patient) =>
  nationalId === TWO_MEMBERSHIPS || id === personId('twoMemberships');
const EXPIRED = text('انتهت صلاحية وثيقة التأمين', 'This policy has expired');
const ONE_ONLY = text('لديك وثيقة تأمين مرتبطة بالفعل', 'You already have a linked policy');

export default defineRoutes((on, service) => {
  const { data } = service;
  const { policies, services, symptoms, approvals } = data(insuranceData);
  const { appointments } = data(appointmentsData);
  const { ask } = insurer(service);

  const own = <Item extends { patient: string }>(items: Item[], id: string) =>
    items.filter(({ patient }) => patient === id);
  // The owner's id is left out, and the expiry, kept in milliseconds for comparing, goes out as
  // ISO text.
  const show = ({ patient: _patient, expiryDate, ...policy }: Policy) => ({
    ...policy,
    expiryDate: new Date(expiryDate).toISOString(),
  });
  const holder = (body: Record<string, unknown>) =>
    fields(body, { maritalStatus: 'text', occupation: 'text' });

  on.get('v2.0/api/insurance/waseel/cchi', ({ patient, query }) =>
    page(own(policies, patient.id).map(show), query),
  );

  on.post('v2.0/api/insurance/waseel/cchi', { 'api-version': 'v2' }, ({ patient, body, language }) => {
    const person = holder(body);
    const { systemType, membershipNo } = fields(body, { systemType: 'number?', membershipNo: 'text?' });
    // A systemType of 0 counts as given because it is compared with undefined, while an empty
    // membershipNo does not.
    if (systemType === undefined && !membershipNo) {
      fail(400, { message: 'systemType or membershipNo must be given' });
    }
    // One policy for each patient: the refusals all come before the push, so a failed request
    // leaves the list as it was.
    if (own(policies, patient.id).length) {
      fail(409, { message: ONE_ONLY[language], fullStory: 'PATIENT_CAN_HAVE_ONLY_ONE_CCHI_ERROR' });
    }
    if (!patient.nationalId) fail(400, { errors: ['No national id'], fullStory: 'MISSING_NATIONAL_ID' });
    // The patient has to choose, so the same request passes once it names a membershipNo.
    if (hasTwoMemberships(patient) && !membershipNo) {
      fail(400, {
        errors: ['Your ID Number is having more than one valid membership no. (31048275 - 31048276)'],
      });
    }
    // The policy runs for 200 days: 86,400,000 ms is one day. Without a membershipNo the card gets
    // the default number.
    const policy: Policy = {
      _id: newId(),
      patient: patient.id,
      insuranceCompanyName: 'TAWUNIYA',
      expiryDate: Date.now() + 200 * 86_400_000,
      ...person,
      insurancePlan: {
        memberCardId: membershipNo ?? '31048275',
        payerNphiesId: '7000911508',
        patientShare: 20,
      },
    };
    policies.push(policy);
    return show(policy);
  });

  on.post('v2.0/api/insurance/waseel/cchi/:id/revalidate', ({ patient, params, body }) => {
    const policy = find(own(policies, patient.id), params.id);
    const person = holder(body);
    // Must be worked out before the assign, after which both sides would be equal and the answer
    // would be false each time.
    const updated = person.maritalStatus !== policy.maritalStatus || person.occupation !== policy.occupation;
    Object.assign(policy, person);
    return { updated };
  });

  on.delete('v2.0/api/insurance/waseel/cchi/delete/:id', ({ patient, params }) => {
    // own gives a new array, so the position has to be looked up in policies itself. This needs
    // find to return the very object: for a copy indexOf would give -1, and splice would then
    // remove the last policy in the list, whoever owns it.
    policies.splice(policies.indexOf(find(own(policies, patient.id), params.id)), 1);
    return answer(200);
  });

  on.get(
    'v2.0/api/insurance/waseel/eligibility-check',
    { 'api-version': 'v2' },
    ({ patient, query, language }) => {
      const policy = find(own(policies, patient.id), query.get('cchi'));
      // A policy that expires at this very millisecond still passes.
      if (policy.expiryDate < Date.now()) fail(400, { message: EXPIRED[language] });
      const { patientShare } = policy.insurancePlan;
      return { patientShare, maxAmountPaidByPatient: MOST_PAID_BY_PATIENT };
    },
  );

  // The ids of the patient and the appointment are for use inside the service and are left out of
  // the reply.
  on.get('v2.0/api/insurance/waseel/pre-authorization-requests', ({ patient, query }) =>
    page(
      own(approvals, patient.id).map(
        ({ patient: _patient, appointment: _appointment, ...approval }) => approval,
      ),
      query,
    ),
  );

  // The payer only has to be named: the list is the same for each of them.
  on.get('v2.0/api/insurance/medical-services', { access: 'patient' }, ({ query }) => ({
    data: query.get('payerId') ? services : fail(400, { message: 'payerId must be given' }),
  }));
  on.get(
    'v2.0/api/insurance/medical-services/suitable-services',
    { access: 'patient', apiversion: 'v3' },
    ({ query }) => {
      const { coversInsurance } = find(data(consultantsData).consultants, query.get('consultantId'));
      // For an adult the first service in the list is skipped, so the order of the services
      // matters. A consultant who takes no insurance gives an empty list.
      return coversInsurance ? services.slice(query.get('isAdult') === 'true' ? 1 : 0) : [];
    },
  );

  on.get('v2.0/api/insurance/symptoms', { access: 'patient' }, ({ query }) => {
    // Without a name the search text is empty, which every symptom includes, so the full list
    // comes back. Both languages and the code are searched at once.
    const wanted = query.get('name')?.trim().toLowerCase() ?? '';
    const fits = ({ name, code }: (typeof symptoms)[number]) =>
      `${name.ar} ${name.en} ${code}`.toLowerCase().includes(wanted);
    return page(symptoms.filter(fits), query);
  });

  on.post('api/appointments-v3/instant/insurance/preauth/trigger', ({ patient, body, language }) => {
    const { appointmentId, insuranceData: complaint } = fields(body, {
      appointmentId: 'id',
      insuranceData: 'record',
    });
    // Called for its check alone. The complaint goes on whole, with any further fields it has.
    fields(complaint, { chiefComplain: 'text', age: 'number', dob: 'text' });
    ask(find(own(appointments, patient.id), appointmentId), complaint, language);
    return answer(200);
  });
});
