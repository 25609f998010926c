/*
 * Serves the plans and a patient's own usage of them, and clears that usage only when the
 * `patientId` in the query matches the patient making the request.
 */
import { fail } from '../answers';
import membershipData from '../data/membership';
import { defineRoutes } from '../routing';

export default defineRoutes((on, { data }) => {
  const { plans, usages } = data(membershipData);

  on.get('api/halvio-plus/usage', { apiversion: 'v3' }, ({ patient }) => usages.get(patient.id) ?? null);
  on.get('v2.0/api/halvio-plus-plans', () => ({ data: plans }));
  on.delete('api/halvio-plus', ({ patient, query }) => {
    if (query.get('patientId') !== patient.id) fail(403, { message: 'Forbidden' });
    usages.delete(patient.id);
  });
});
