import { FavItemTypes } from '@/server/app-types';
import { ForbiddenError } from '@/server/failures';
import { signedInService, testRequests } from '@/server/testing';
import * as requests from '.';

const service = signedInService();
const v3 = { apiversion: 'v3' };

testRequests(service, {
  'a name of several words': [
    () => requests.searchConsultants('نورة & سارة'),
    { path: 'api/consultants/types', query: { name: 'نورة & سارة', page: '1', limit: '10' }, headers: v3 },
  ],
  'reviews of some stars, oldest first': [
    () => requests.getConsultantReviews(2, 'a/b', 'ASC', [4, 5], false),
    {
      path: 'api/rates/get-rates-paginated',
      query: { consultant: 'a/b', rate: ['4', '5'], page: '2', sortType: 'ASC' },
      headers: v3,
    },
  ],
  'the most liked reviews, whatever the direction': [
    () => requests.getConsultantReviews(1, 'id', 'ASC', [], true),
    {
      path: 'api/rates/get-rates-paginated',
      query: { consultant: 'id', page: '1', sortType: 'DESC', sortField: 'likesCount' },
    },
  ],
  'a text to translate, which is no part of the address': [
    () => requests.translateReview('a&b=c? ممتاز'),
    { path: 'v2.0/api/translate', query: { text: 'a&b=c? ممتاز' } },
  ],
  faces: [
    requests.getConsultantsImages,
    { path: 'api/consultants/types', query: { page: '0', limit: '5' }, headers: v3 },
  ],
  'an id from a link stays one part of the path': [
    () => requests.getConsultantScore('../patients?x=1'),
    { path: 'v2.0/api/consultants/..%2Fpatients%3Fx%3D1/quality-stats', query: {} },
  ],
  'a consultant’s lengths of session': [
    () => requests.getDurationsApi('id&x'),
    { path: 'v2.0/api/duration', query: { consultantId: 'id&x' } },
    [],
  ],
  'a schedule without dates': [
    () => requests.getSchedule('c', 'd', null, undefined),
    { path: 'v2.0/api/consultant-busy-schedules/available-dates', query: { duration: 'd', consultant: 'c' } },
  ],
  'physical symptoms': [
    () => requests.getSubcategories(true),
    { path: 'v2.0/api/sub-categories', query: { isGeneralSymptom: 'true' } },
  ],
  'a consultant’s own stories': [
    () => requests.getConsultantStories('id'),
    { path: 'v2.0/api/stories/consultant/id', query: { active: 'true', highlighted: 'false' } },
  ],
  'one story': [
    () => requests.getStory('id', 'story'),
    { path: 'v2.0/api/stories/data', query: { storyId: 'id' } },
  ],
  'the stories of a highlight': [
    () => requests.getStory('id', 'highlight'),
    { path: 'v2.0/api/stories/data', query: { highlightId: 'id' } },
  ],
  'a home story that was seen': [
    () => requests.viewHomeStoriesApi('id'),
    { method: 'PUT', path: 'v2.0/api/home-stories/id/view', body: {} },
  ],
  'favourites of every kind': [
    () => requests.getFavouritesApi(undefined, 2),
    { path: 'api/favorites', query: { page: '2' } },
  ],
  'a program’s consultants': [
    () => requests.getConsultantsProgramsAPI('id'),
    { path: 'v2.0/api/programs/id/consultants' },
  ],
});

test.each<[string, string, () => Promise<unknown>, unknown, string]>([
  ['no consultant', 'api/consultants', () => requests.getConsultantWithStories('id'), [], ''],
  [
    'no list of free sessions',
    'api/appointments/free-appointments/consultants',
    requests.getFreeConsultants,
    { result: null },
    'no-data',
  ],
  ['no story', 'v2.0/api/stories/data', () => requests.getStory('id'), [], 'no-data'],
  ['a story that is gone', 'v2.0/api/stories/data', () => requests.getStory('id', 'story'), '', 'no-data'],
])('a reply with %s is a failure', async (_what, path, ask, body, message) => {
  await service.fail({ path, status: 200, body });
  await expect(ask()).rejects.toThrow(new Error(message));
});

test('a profile is shown without highlights when they can’t be loaded', async () => {
  await service.fail({ path: 'v2.0/api/stories/:kind/:id', status: 500 });
  expect(await requests.getHighlights('id')).toBeNull();
  expect(await requests.getHighlightStories('id', 'highlight')).toBeNull();
});

test('what a patient marks is in the favourites and on the consultant, until it is removed', async () => {
  const [{ _id: itemId }] = (await requests.searchConsultants('')).data as [requests.ConsultantRecord];
  const inputs = { itemType: FavItemTypes.consultant, itemId };
  const marked = async () => {
    const { data = [] } = await requests.getFavouritesApi(FavItemTypes.consultant, 1);
    const { isFav } = await requests.getConsultantWithStories(itemId);
    return [data.map((item) => requests.readConsultant(item)._id), isFav];
  };
  expect(await requests.addFavApi(inputs)).toBe(true);
  expect(await marked()).toEqual([[itemId], true]);
  await requests.removeFromFavApi(inputs);
  expect(await marked()).toEqual([[], false]);

  await service.fail({ path: 'api/favorites/add', status: 400, body: { msg: 'لا يمكن' } });
  await expect(requests.addFavApi(inputs)).rejects.toThrow(new ForbiddenError('لا يمكن'));
});

test('a length of session is found by its minutes, even if they come as a text', async () => {
  const lengths = await requests.getDurationsApi();
  expect(await requests.getDurationId('45')).toBe(lengths.find(({ duration }) => duration === 45)!._id);
  expect(await requests.getDurationId(50)).toBeUndefined();
});
