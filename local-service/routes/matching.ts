/*
 * Gives the app the vocabulary for finding a consultant, such as types, languages, categories and
 * clinics, and then runs the search that the guide ends with. The vocabulary is read and never
 * changed here; most handlers filter a list and put its names into the language of the request.
 * The search passes an adjusted copy of the query to the shared consultant search, and then
 * shuffles, cuts and converts what it finds.
 */
import { findConsultants } from '../data/consultant-search';
import { consultantView } from '../data/consultant-view';
import matching from '../data/matching';
import { choices } from '../pictures/chance';
import { find, localize, page } from '../records';
import { defineRoutes } from '../routing';

export default defineRoutes((on, { data }) => {
  const vocabulary = data(matching);
  const { types, subTypes, subCategories, mainCategories, languages, mainClinics, subClinics } = vocabulary;

  // Takes the list first and the request later, so the result can serve as a handler by itself or
  // be called with a language, as the filtered routes below do.
  const shortList =
    (list: { _id: string; name: { ar: string; en: string } }[]) =>
    ({ language }: { language: 'ar' | 'en' }) =>
      list.map(({ _id, name }) => ({ _id, name: name[language] }));

  on.get('v2.0/api/consultant-type', shortList(types));
  on.get('v2.0/api/accepted-language', shortList(languages));
  on.get('v2.0/api/appointment-price-ranges', () => vocabulary.priceRanges);
  on.get('v2.0/api/consultants/business-types', () => vocabulary.businessTypes);
  on.get('v2.0/api/main-categories', () => mainCategories.map(({ _id, name }) => ({ _id, name })));

  on.get('v2.0/api/consultant-type/consultant-sub-types', ({ query, language }) => {
    // The parameter may be repeated, and any of the given types is enough. With none given, all
    // subtypes are listed.
    const asked = query.getAll('consultantTypeId');
    return shortList(subTypes.filter(({ typeId }) => !asked.length || asked.includes(typeId)))({ language });
  });

  on.get('v2.0/api/sub-categories', ({ query, language }) => {
    const asked = query.get('mainCategories')?.split(',');
    const fields = asked && mainCategories.filter(({ _id }) => asked.includes(_id)).map(({ field }) => field);
    const isGeneral = query.get('isGeneralSymptom') === 'true';
    // isGeneralSymptom wins over mainCategories. Without either, fields is undefined and
    // everything passes.
    const found = subCategories.filter(({ field }) =>
      isGeneral ? field === 'body' : !fields || fields.includes(field),
    );
    return shortList(found)({ language });
  });

  on.get('v2.0/api/keywords', ({ query, language }) => page(localize(vocabulary.keywords, language), query));

  on.get('v2.0/api/main-clinics', ({ query, language }) => page(localize(mainClinics, language), query));
  on.get('v2.0/api/main-clinics/:id', ({ params, language }) =>
    localize(find(mainClinics, params.id), language),
  );
  on.get('v2.0/api/main-clinics/:id/sub-clinics', ({ params, query, language }) => {
    const { _id } = find(mainClinics, params.id);
    const parts = subClinics.filter(({ mainClinic }) => mainClinic._id === _id);
    return page(localize(parts, language), query);
  });
  on.get('v2.0/api/sub-clinics/:id', { apiversion: 'v3' }, ({ params, language }) =>
    localize(find(subClinics, params.id), language),
  );

  // What the guide finds. Its prices are those of 30 minutes, like the ranges that it shows.
  on.get('v2.0/api/consultants/flows-a', (request) => {
    // A copy, because the request itself is used again for the views and should keep the prices
    // that it came with.
    const query = new URLSearchParams(request.query);
    for (const name of ['min_cost', 'max_cost']) {
      const price = query.get(name);
      // A price of 100 for 30 minutes becomes 200 for the search.
      if (price) query.set(name, String(Number(price) * 2));
    }
    const found = findConsultants(data, query);
    const { between } = choices(String(Date.now()));
    // One number is drawn for each consultant before sorting. Drawing inside the comparison would
    // give a different answer each time two are compared, and the sort needs steady ones.
    const order = new Map(found.map((consultant) => [consultant, between(0, 1)]));
    const shown =
      query.get('shuffle') === 'true' ? found.toSorted((a, b) => order.get(a)! - order.get(b)!) : found;
    // A missing, zero or unreadable limit means 10. The cut comes before the views, so none are
    // built in vain.
    return { data: shown.slice(0, Number(query.get('limit')) || 10).map(consultantView(data, request)) };
  });
});
