/*
 * Links patients to an employer or an organization by means of codes, and takes in requests from
 * businesses. Mailed codes need two calls in order: a send route puts a key for the patient and
 * the company or organization into mailed, and the matching verify route takes it out. The
 * employer is stored on the patient by the check of a company or family code, the organization by
 * its verify route. Family codes are listed from the same records in which their use is marked.
 */
import { answer, fail } from '../answers';
import companiesData, { companyCode } from '../data/companies';
import type { Patient } from '../data/server';
import { fields } from '../fields';
import { find, localize, text } from '../records';
import { defineRoutes } from '../routing';
import { ONE_TIME_CODE } from './server';

const WRONG_CODE = text('الرمز غير صحيح', 'This code is wrong');
const WRONG_DOMAIN = text('استخدم بريد جهة عملك', 'Use the e-mail of your organization');

export default defineRoutes((on, { data }) => {
  const { companies, organizations, mailed, familyCodes } = data(companiesData);

  // The key joins both ids, such as "p1 c9", so a code asked for at one company does not work at
  // another. Sending and verifying must build it from the same id.
  const letter = (patient: Patient, to: string) => `${patient.id} ${to}`;
  /** A code only works for the patient who has asked for it, and only once. */
  const takeMailed = (patient: Patient, from: string, code: unknown) =>
    code === ONE_TIME_CODE && mailed.delete(letter(patient, from));

  /** Also accepts a code that an employee has passed on to the family, which works once. */
  function opensCompany({ _id, name }: (typeof companies)[number], code: string | null) {
    // The company's own code is tried first and is never used up.
    if (code === companyCode(name)) return true;
    // Only families of this company count, so a code passed on at another employer does not open
    // this one.
    const codes = familyCodes.filter(({ company }) => company === _id).flatMap((family) => family.codes);
    const passedOn = codes.find(({ verificationCode, used }) => verificationCode === code && !used);
    // Marks the stored record, so calling this function twice with the same family code gives true
    // and then false.
    if (passedOn) passedOn.used = true;
    return Boolean(passedOn);
  }

  on.get('v2.0/api/companies', () => companies);
  on.get('v2.0/api/companies/:id', ({ params }) => find(companies, params.id));
  on.get('v2.0/api/companies/:id/patients/:patient/codes', ({ params, patient }) => {
    // Both the patient and the company in the path must be those of the signed-in patient.
    if (params.patient !== patient.id || params.id !== patient.company) fail(403, { message: 'Forbidden' });
    // An employee without an entry gets an empty list, not an error.
    return { data: familyCodes.find(({ employee }) => employee === patient.id)?.codes ?? [] };
  });
  // Companies send their employees a link with this token.
  on.get('v2.0/api/employee/token-verification', ({ query, language }) => {
    // For a company with the id c1 the token is "employee-of-c1". A missing token matches none.
    const company = companies.find(({ _id }) => query.get('token') === `employee-of-${_id}`);
    return company ? { company: company._id } : fail(400, { error: WRONG_CODE[language] });
  });
  on.get('v2.0/api/organizations', ({ language }) => ({ data: localize(organizations, language) }));

  on.get('v2.0/api/employee/check-verification-code-existence', ({ patient, query, language }) => {
    const company = find(companies, query.get('companyId'));
    // Must come before the patient is changed. It is more than a test, since it may use up a
    // family code.
    if (!opensCompany(company, query.get('verificationCode'))) fail(400, { message: WRONG_CODE[language] });
    // Changes the patient's record itself; the codes route above compares its path with this
    // company.
    Object.assign(patient, { company: company._id, halvioBusinessVerified: true });
    return { halvioBusinessVerified: true };
  });

  on.post('v2.0/api/employee/send-verification-email', ({ patient, body }) => {
    const { companyId } = fields(body, { companyId: 'id', email: 'text', resendCode: 'boolean' });
    // The address is checked as a field but not kept. Asking again leaves a single key, so a
    // resent code still works only once.
    mailed.add(letter(patient, find(companies, companyId)._id));
    return answer(200);
  });
  on.post('v2.0/api/employee/verify-email-verification-code', ({ patient, query, language }) => {
    const { _id } = find(companies, query.get('companyId'));
    // A wrong code keeps the key, because delete runs only after the code has matched, so the
    // patient can try again. A right one removes it, and a second call gets 400 until a new mail
    // is asked for.
    if (!takeMailed(patient, _id, query.get('verificationCode')))
      fail(400, { message: WRONG_CODE[language] });
    // Nothing is written to the patient here, unlike in verify-otp below.
    return { verified: true };
  });
  on.post('/portal/api/employee', { access: 'patient' }, ({ body }) => {
    const { employees, company } = fields(body, { employees: 'list', company: 'id' });
    find(companies, company);
    // Each entry must have an e-mail, and the first bad one stops the request. The entries are
    // checked, not stored.
    for (const employee of employees) fields(employee as Record<string, unknown>, { email: 'text' });
    return answer(201);
  });

  on.post('v2.0/api/organizations/associates/send-otp', ({ patient, body, language }) => {
    const { organizationId, email } = fields(body, {
      organizationId: 'id',
      email: 'text',
      resendCode: 'boolean',
    });
    const { domainName } = find(organizations, organizationId);
    const isOwn = email.endsWith(`@${domainName}`) || email.endsWith('.gov.sa');
    if (!isOwn) fail(400, { message: WRONG_DOMAIN[language] });
    mailed.add(letter(patient, organizationId));
    return answer(200);
  });
  on.post('v2.0/api/organizations/associates/verify-otp', ({ patient, body, language }) => {
    const { organizationId, otp } = fields(body, { organizationId: 'id', otp: 'text' });
    const { _id: organization } = find(organizations, organizationId);
    if (!takeMailed(patient, organization, otp)) fail(400, { message: WRONG_CODE[language] });
    // Stores the id on the patient's record after the code has been taken.
    Object.assign(patient, { organization });
    return { organization };
  });

  on.post('v2.0/api/business-requests', ({ body }) => {
    // The fields are checked and then dropped, here and in the next route.
    fields(body, { companyName: 'text', employeeName: 'text', phone: 'text', email: 'text' });
    return answer(201);
  });
  on.post('v2.0/api/business-requests/organizations', ({ body }) => {
    fields(body, { organizationName: 'text', phone: 'text', email: 'text' });
    return answer(201);
  });
});
