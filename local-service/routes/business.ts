/*
 * Keeps a patient's family members and tells whether the patient or one of them is a minor. Each
 * route that takes a member's id looks it up among the patient's own members and changes the
 * stored record in place. Answers pass through `show`, which replaces the relationship's id with
 * its full entry.
 */
import { fail } from '../answers';
import appointmentsData, { isOpen } from '../data/appointments';
import businessData, { type FamilyMember } from '../data/business';
import type { Patient } from '../data/server';
import { fields } from '../fields';
import { find, newId, text } from '../records';
import { defineRoutes } from '../routing';

const HAS_SESSION = text(
  'لهذا الفرد جلسة قادمة. ألغِها أولًا.',
  'This member has a session to come. Cancel it first.',
);

/**
 * An average year, with leap days spread out, so the eighteenth birthday is met to within about a
 * day.
 */
const YEAR = 365.25 * 86_400_000;

/** Birth dates have the form "DD/MM/YYYY". Without one, or if it is encrypted, nobody counts as a minor. */
function isMinor(birthDate = '') {
  // "01/06/2010" becomes 1 June 2010, with one taken off the month because Date.UTC counts from 0.
  // A missing year gives NaN, and any comparison with NaN is false.
  const [day, month, year] = birthDate.split('/').map(Number);
  return Date.now() - Date.UTC(year ?? Number.NaN, (month ?? 1) - 1, day) < 18 * YEAR;
}

export default defineRoutes((on, { data }) => {
  const { relationships, familyMembers } = data(businessData);

  const familyOf = ({ id }: Patient) => familyMembers.filter(({ patient }) => patient === id);
  const show = ({ patient: _patient, relation, ...member }: FamilyMember) => ({
    ...member,
    relation: relation && find(relationships, relation),
  });

  /** Either a relationship from the list or the patient's own words. Setting one removes the other. */
  function relationIn(body: Record<string, unknown>) {
    // If the body has both keys, the listed relationship wins.
    if ('relation' in body) {
      const { _id: relation } = find(relationships, fields(body, { relation: 'id' }).relation);
      // The undefined key is needed: Object.assign in the patch route copies it over the old
      // value.
      return { relation, customRelation: undefined };
    }
    return 'customRelation' in body
      ? { relation: undefined, customRelation: String(body.customRelation) }
      : fail(400, { error: 'relation or customRelation must be given' });
  }

  on.get('v2.0/api/relationships', () => relationships);

  on.get('v2.0/api/family-members', ({ patient }) => familyOf(patient).map(show));
  on.post('v2.0/api/family-members', ({ body, patient }) => {
    const { name, age, gender } = fields(body, { name: 'text', age: 'text', gender: 'text' });
    // The age stays a text, but only digits pass, so adultCheck can turn it into a number later.
    if (!/^\d+$/.test(age)) fail(400, { error: 'age must be given in digits' });
    if (gender !== 'MALE' && gender !== 'FEMALE') return fail(400, { error: `No such gender: ${gender}` });
    const member: FamilyMember = {
      _id: newId(),
      patient: patient.id,
      name,
      age,
      gender,
      ...relationIn(body),
    };
    familyMembers.push(member);
    return show(member);
  });

  // The patient is judged by birth date, a family member by the stored age. The guardian is a
  // newly made id or null, so only its presence means something.
  const adultCheck = (patient: Patient, memberId: string | null) => {
    if (!memberId)
      return { isLessThan18: isMinor(patient.date_of_birth), guardian: patient.guardian ? newId() : null };
    const { age, guardian } = find(familyOf(patient), memberId);
    return { isLessThan18: Number(age) < 18, guardian: guardian ? newId() : null };
  };
  on.get('v2.0/api/family-members/adult-check', ({ query, patient }) =>
    adultCheck(patient, query.get('familyMemberId')),
  );
  on.get('api/family-members/adult-check', ({ patient }) => adultCheck(patient, null));

  on.get('v2.0/api/family-members/:id', ({ params, patient }) => show(find(familyOf(patient), params.id)));
  on.patch('v2.0/api/family-members/:id', ({ params, body, patient }) => {
    const member = find(familyOf(patient), params.id);
    if ('_id' in body || 'patient' in body) fail(400, { error: 'A member stays who it is' });
    const isForm = 'relation' in body || 'customRelation' in body;
    // relationIn runs before anything is copied, so a bad relation leaves the member unchanged.
    // Its result comes last and overrides the raw body, and a false source adds nothing.
    return show(Object.assign(member, body, isForm && relationIn(body)));
  });
  on.delete('v2.0/api/family-members/:id', ({ params, patient, language }) => {
    const member = find(familyOf(patient), params.id);
    const { appointments } = data(appointmentsData);
    if (appointments.some((one) => one.more.familyMember === member._id && isOpen(one))) {
      fail(400, { message: HAS_SESSION[language] });
    }
    // familyOf returns a new array of the same objects, so the position has to be looked up in the
    // full list.
    familyMembers.splice(familyMembers.indexOf(member), 1);
  });
});
