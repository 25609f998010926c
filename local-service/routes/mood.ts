/*
 * Serves the moods and reasons to choose from, keeps each patient's dated mood records, and works
 * out summaries from them. The records of different patients share one array, so handlers narrow
 * it with `own` before they read, change or remove a record. Routes about a single day pick its
 * record through `dailyMood`, and an id added to `shown` stops the recommendation for that record.
 */
import { answer, fail } from '../answers';
import { consultantView } from '../data/consultant-view';
import consultantsData from '../data/consultants';
import moodData, { type StoredMood } from '../data/mood';
import type { Patient } from '../data/server';
import { fields } from '../fields';
import { find, localize, newId, page } from '../records';
import { defineRoutes } from '../routing';

const DAY = 86_400_000;

export default defineRoutes((on, { data }) => {
  const { moods, reasons, records, shown } = data(moodData);
  const { consultants } = data(consultantsData);

  const own = ({ id }: Patient) => records.filter(({ patient }) => patient === id);
  // Records store only the id of a mood. This swaps in the whole mood for the answer and leaves
  // out the owner's id.
  const show = ({ patient: _patient, ...record }: StoredMood) => ({
    ...record,
    mood: find(moods, record.mood),
  });
  // Both ends count, which is why `dailyMood` ends its range at `day + DAY - 1`: the first
  // millisecond of the next day must stay out.
  const between = (list: StoredMood[], start: number, end: number) =>
    list.filter(({ date }) => date >= start && date <= end);
  /** The mood of a day is its latest one, whenever it was recorded. */
  const dailyMood = (patient: Patient, day: number) =>
    between(own(patient), day, day + DAY - 1)
      .toSorted((one, other) => one.date - other.date)
      .at(-1);

  on.get('v2.0/api/moods', () => ({ moods }));
  on.get('v2.0/api/mood-reasons', ({ language }) => ({ moodReasons: localize(reasons, language) }));

  on.get('v2.0/api/mood-records', ({ patient, query }) => {
    if (query.get('patient') !== patient.id) fail(403);
    // Without dates the range is open, from 0 up to the largest safe integer.
    const start = Number(query.get('startDate') ?? 0);
    const end = Number(query.get('endDate') ?? Number.MAX_SAFE_INTEGER);
    const direction = query.get('sortByDate') === 'DESC' ? -1 : 1;
    const wanted = between(own(patient), start, end).toSorted(
      (one, other) => direction * (one.date - other.date),
    );
    return page(wanted.map(show), query);
  });
  on.post('v2.0/api/mood-records', ({ patient, body }) => {
    const { mood, date } = fields(body, { mood: 'id', date: 'number', nameObj: 'record' });
    const record = { _id: newId(), patient: patient.id, mood: find(moods, mood)._id, date };
    records.push(record);
    return answer(201, show(record));
  });
  on.patch('v2.0/api/mood-records/:id', ({ patient, params, body }) => {
    const record = find(own(patient), params.id);
    const change = fields(body, { mood: 'id?', date: 'number?', reason: 'id?', description: 'text?' });
    if (change.mood) record.mood = find(moods, change.mood)._id;
    if (change.date) record.date = change.date;
    // Null removes a reason or a note. Missing fields stay as they are.
    if ('reason' in body) record.reason = change.reason && find(reasons, change.reason)._id;
    if ('description' in body) record.description = change.description;
    return show(record);
  });
  on.delete('v2.0/api/mood-records/:id', ({ patient, params }) => {
    // The index is looked up in the shared array. A position in the filtered list from `own` could
    // point at another patient's record.
    records.splice(records.indexOf(find(own(patient), params.id)), 1);
    return answer(200);
  });

  on.get('v2.0/api/patient/:id/mood-records-summary', ({ patient, query, language }) => {
    // `Date.parse` gives NaN for an empty or malformed text, and NaN is falsy, so a missing date
    // and a wrong one get the same 400.
    const [start, end] = ['start_date', 'end_date'].map((name) => Date.parse(query.get(name) ?? ''));
    if (!start || !end) return fail(400, { error: 'start_date and end_date must be dates' });
    const wanted = between(own(patient), start, end);
    const summary = reasons
      .map((reason) => ({ reason, count: wanted.filter((record) => record.reason === reason._id).length }))
      .filter(({ count }) => count);
    return { summary: localize(summary, language) };
  });
  on.get('v2.0/api/patient/:id/mood-counter-summary/:mood', ({ patient, params }) => {
    const found = own(patient).filter(({ mood }) => mood === params.mood);
    // Counts days, not records. Dividing by `DAY` and rounding down gives a UTC day number:
    // records at 86,400,000 and 90,000,000 both become day 1, and the set keeps that once.
    return { counter: new Set(found.map(({ date }) => Math.floor(date / DAY))).size };
  });

  on.get('v2.0/api/patient-daily-moods/by-date', ({ patient, query }) => {
    const record = dailyMood(patient, Number(query.get('date')));
    return { dailyMood: record ? { _id: record._id, mood: find(moods, record.mood) } : null };
  });
  on.get('v2.0/api/patient-daily-moods/recommendation-availability', ({ patient, query }) => {
    const record = dailyMood(patient, Number(query.get('date')));
    const isLow = record && find(moods, record.mood).showRecommendations;
    // `isLow` is truthy only when the day has a record, so `record._id` can be read here.
    // `Boolean` turns the undefined of a day without records into false.
    return { shouldShowRecommendation: Boolean(isLow && !shown.has(record._id)) };
  });
  on.patch('v2.0/api/patient-daily-moods/:id', { access: 'patient' }, ({ params }) => {
    shown.add(params.id);
    return answer(200);
  });

  on.get('api/moods-subcategories/consultants', (request) => {
    const wanted = request.query.get('subcategory');
    const fitting = consultants.filter(({ subcategory }) => subcategory.some(({ _id }) => _id === wanted));
    // At most six consultants are offered, and `page` works on just those.
    return page(fitting.slice(0, 6).map(consultantView(data, request)), request.query);
  });
});
