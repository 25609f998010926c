import homeData from '../data/home';
import { localize, page } from '../records';
import { defineRoutes } from '../routing';

export default defineRoutes((on, { data }) => {
  const { articles, promotions, banners, rates } = data(homeData);

  on.get('v2.0/api/home-article', ({ language }) => localize(articles, language));
  on.get('v2.0/api/promotions', { apiversion: 'v4' }, ({ query }) => page(promotions, query));
  on.get('v2.0/api/banners', { apiversion: 'v9' }, ({ query }) =>
    page(query.get('showOn') === 'home-screen' ? banners : [], query),
  );
  on.get('api/home-rates', ({ query }) => page(rates, query));
});
