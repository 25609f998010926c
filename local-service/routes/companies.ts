import { answer, fail } from '../answers';
import companiesData from '../data/companies';
import { fields } from '../fields';
import { find, localize, text } from '../records';
import { defineRoutes } from '../routing';

const WRONG_CODE = text('الرمز غير صحيح', 'This code is wrong');
const WRONG_DOMAIN = text('استخدم بريد جهة عملك', 'Use the e-mail of your organization');

export default defineRoutes((on, { data }) => {
  const { companies, organizations, companyCode, emailCode, familyCodes } = data(companiesData);

  on.get('v2.0/api/companies', () => companies);
  on.get('v2.0/api/companies/:id', ({ params }) => find(companies, params.id));
  on.get('v2.0/api/companies/:id/patients/:patient/codes', ({ params, patient }) => {
    if (params.patient !== patient.id || params.id !== patient.company) fail(403, { message: 'Forbidden' });
    return { data: familyCodes.get(patient.id) ?? [] };
  });
  // Companies send their people a link with such a token.
  on.get('v2.0/api/employee/token-verification', ({ query, language }) => {
    const company = companies.find(({ _id }) => query.get('token') === `employee-of-${_id}`);
    return company ? { company: company._id } : fail(400, { error: WRONG_CODE[language] });
  });
  on.get('v2.0/api/organizations', ({ language }) => ({ data: localize(organizations, language) }));

  on.get('v2.0/api/employee/check-verification-code-existence', ({ patient, query, language }) => {
    const { _id: company } = find(companies, query.get('companyId'));
    if (query.get('verificationCode') !== companyCode) fail(400, { message: WRONG_CODE[language] });
    return Object.assign(patient, { company, halvioBusinessVerified: true });
  });

  on.post('v2.0/api/employee/send-verification-email', { access: 'patient' }, ({ body }) => {
    const { companyId } = fields(body, { companyId: 'id', email: 'text', resendCode: 'boolean' });
    find(companies, companyId);
    return answer(200);
  });
  on.post(
    'v2.0/api/employee/verify-email-verification-code',
    { access: 'patient' },
    ({ query, language }) => {
      find(companies, query.get('companyId'));
      if (query.get('verificationCode') !== emailCode) fail(400, { message: WRONG_CODE[language] });
      return { verified: true };
    },
  );
  on.post('/portal/api/employee', { access: 'patient' }, ({ body }) => {
    const { employees, company } = fields(body, { employees: 'list', company: 'id' });
    find(companies, company);
    for (const employee of employees) fields(employee as Record<string, unknown>, { email: 'text' });
    return answer(201);
  });

  on.post('v2.0/api/organizations/associates/send-otp', { access: 'patient' }, ({ body, language }) => {
    const { organizationId, email } = fields(body, {
      organizationId: 'id',
      email: 'text',
      resendCode: 'boolean',
    });
    const { domainName } = find(organizations, organizationId);
    if (!email.endsWith(`@${domainName}`)) fail(400, { message: WRONG_DOMAIN[language] });
    return answer(200);
  });
  on.post('v2.0/api/organizations/associates/verify-otp', ({ patient, body, language }) => {
    const { organizationId, otp } = fields(body, { organizationId: 'id', otp: 'text' });
    const { _id: organization } = find(organizations, organizationId);
    if (otp !== emailCode) fail(400, { message: WRONG_CODE[language] });
    Object.assign(patient, { organization });
    return { organization };
  });

  on.post('v2.0/api/business-requests', ({ body }) => {
    fields(body, { companyName: 'text', employeeName: 'text', phone: 'text', email: 'text' });
    return answer(201);
  });
  on.post('v2.0/api/business-requests/organizations', ({ body }) => {
    fields(body, { organizationName: 'text', phone: 'text', email: 'text', address: 'text' });
    return answer(201);
  });
});
