import membershipData from '../data/membership';
import { defineRoutes } from '../routing';

export default defineRoutes((on, { data }) => {
  const { usages } = data(membershipData);

  on.get('api/halvio-plus/usage', { apiversion: 'v3' }, ({ patient }) => usages.get(patient.id) ?? null);
});
