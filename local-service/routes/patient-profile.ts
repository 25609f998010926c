/*
 * Keeps the profile answers and approvals of patients and their family members, and handles
 * notification settings, referral details and account deletion. A patient's id from a request goes
 * through `own`, and a family member's id through `memberOf`, which searches only the relatives of
 * that patient. `profiles` and `declarations` are keyed by the person they are about, so a patient
 * and each relative have separate entries.
 */
import { here } from '../addresses';
import { fail } from '../answers';
import businessData from '../data/business';
import patientProfileData from '../data/patient-profile';
import serverData, { type Patient } from '../data/server';
import { fields } from '../fields';
import { find, newId } from '../records';
import { defineRoutes } from '../routing';

const REASONS = [
  'TREATMENT_GOALS_ACHIEVED',
  'CONSULTANT_NOT_REPLYING_TO_MESSAGES',
  'CONSULTANT_NOT_SUITABLE',
  'DID_NOT_GAIN_BENEFITS',
  'SCHEDULE_BUSY',
  'CONSULTANT_NOT_HAVING_AVAILABLE_TIMES',
  'APPOINTMENTS_NOT_MATCH',
  'DID_NOT_GAIN_NEEDED_SERVICE',
  'DID_NOT_AFFORD_COSTS',
  'OTHERS',
];

export default defineRoutes((on, { data }) => {
  const { patients } = data(serverData);
  const { familyMembers } = data(businessData);
  const { profiles, goals, declarations } = data(patientProfileData);

  // Returns the patient, so that the check and the use fit in one expression. A missing query
  // parameter is null, equals no id and is refused as well.
  const own = (patient: Patient, id: string | null) =>
    patient.id === id ? patient : fail(403, { message: 'Forbidden' });
  const memberOf = ({ id }: Patient, memberId: unknown) =>
    find(
      familyMembers.filter(({ patient }) => patient === id),
      memberId,
    );

  on.get('v2.0/api/patient/patientProfile', ({ patient }) => ({ data: profiles.get(patient.id) ?? null }));
  on.put('v2.0/api/patient/patientProfile', ({ body, patient }) => {
    const { familyMemberId, ...answers } = body;
    const about = familyMemberId ? memberOf(patient, familyMemberId)._id : patient.id;
    // Relatives without an id get one, so that the app can tell them apart.
    const relatives = Array.isArray(answers.familyMember) ? answers.familyMember : [];
    // The new `_id` stands before the spread, so a relative that brings an `_id` keeps it. The
    // saved `familyMember` is a list even when the body had none.
    const saved = {
      ...answers,
      familyMember: relatives.map((relative: object) => ({ _id: newId(), ...relative })),
    };
    profiles.set(about, saved);
    return { data: saved };
  });
  on.get('v2.0/api/family-members/:id/patientProfile', ({ params, patient }) => ({
    patientProfile: profiles.get(memberOf(patient, params.id)._id) ?? null,
  }));

  on.get('v2.0/api/patient/goals', () => goals);

  on.get('api/patients/notifications-toggles', ({ query, patient }) => {
    const { isMoodReminderEnabled, joinedMaiList } = own(patient, query.get('patientId'));
    return { isMoodReminderEnabled, joinedMaiList };
  });
  on.put('api/patients/toggle-maillist', ({ body, patient }) => {
    // The default applies only when `subscribe` is undefined, and then the setting flips: true
    // becomes false.
    const { subscribe = !patient.joinedMaiList } = fields(body, { subscribe: 'boolean?' });
    patient.joinedMaiList = subscribe;
  });

  on.put('v2.0/api/general-approval', ({ body, patient }) => {
    const { familyMember } = fields(body, { responsibleType: 'text', familyMember: 'id?' });
    const about = familyMember ? memberOf(patient, familyMember)._id : patient.id;
    // Stores the whole body, not just the two checked fields. A later approval for the same person
    // replaces this one.
    declarations.set(about, body);
    return body;
  });

  on.get('api/referraSettings', { access: 'patient' }, () => ({
    referralSystemActive: true,
    referralKey: 'NOURA25',
  }));

  on.get('api/referralLink', { access: 'patient' }, () => ({
    referralKey: here('ar/referral/key/NOURA25'),
  }));

  // The account is deleted now, and the patient's token is no longer valid.
  on.delete('api/patients/:id/soft-delete', ({ params, query, patient }) => {
    own(patient, params.id);
    const reason = query.get('reason') ?? '';
    if (!REASONS.includes(reason)) fail(400, { error: `No such reason: ${reason}` });
    // Changes the shared array in place. Assigning a filtered copy would leave other holders of
    // `patients` with the old list.
    patients.splice(patients.indexOf(patient), 1);
    return { deleted: true };
  });
});
