import checkoutData from '../data/checkout';
import { defineRoutes } from '../routing';

export default defineRoutes((on, { data }) => {
  const { promoCodes } = data(checkoutData);

  on.get('api/promocode/validate', { access: 'patient' }, ({ query }) => ({
    isValid: promoCodes.some(({ code }) => code === query.get('promocode')?.trim().toUpperCase()),
  }));
});
