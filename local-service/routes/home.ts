/*
 * Serves the content of the home screen from fixed data, and sets the appointment totals as a
 * realtime value once, while the routes are being set up.
 */
import homeData from '../data/home';
import { localize, page } from '../records';
import { defineRoutes } from '../routing';

export default defineRoutes((on, { data, realtime }) => {
  const { articles, promotions, banners, rates } = data(homeData);

  // In minutes; the app counts both sides of a session.
  realtime.set('appointment-durations', {
    totalAppointmentsDuration: 38_412_300,
    totalFreeAppointmentsDuration: 1_204_560,
    satisfactionRatio: 94,
    ratesCount: 182_734,
  });

  on.get('v2.0/api/home-article', ({ language }) => localize(articles, language));
  on.get('v2.0/api/promotions', { apiversion: 'v4' }, ({ query }) => page(promotions, query));
  // Any other place, or none, gets an empty page instead of an error.
  on.get('v2.0/api/banners', { apiversion: 'v9' }, ({ query }) =>
    page(query.get('showOn') === 'home-screen' ? banners : [], query),
  );
  on.get('api/home-rates', ({ query }) => page(rates, query));
});
