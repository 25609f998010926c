import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import {
  coursesKey,
  type CourseVideoRecord,
  getCourseById,
  getCourses,
  getVideoLink,
  holdVideoLink,
  knownFilm,
} from '@/server/courses';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreen } from '@/shell/testing';

const service = signedInService();
beforeEach(() => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
});

const video = () => document.querySelector('video')!;

/** The film has loaded, or has come so far. */
function tell(event: 'loadedData' | 'timeUpdate', position = 0, duration = 100) {
  Object.defineProperties(video(), {
    duration: { configurable: true, value: duration },
    currentTime: { configurable: true, writable: true, value: position },
    buffered: { configurable: true, value: { length: 1, start: () => 0, end: () => duration } },
  });
  fireEvent[event](video());
}

/** Opens one of the films of a course that the patient has joined; -1 is the last. */
async function play(at: number, seen: { seenDuration?: number } = { seenDuration: 0 }) {
  const courseId = (await getCourses(1, true)).data[0]!._id;
  const course = await getCourseById(courseId);
  queryClient.setQueryData(coursesKey(courseId), course);
  const films = course.sections.flatMap(({ videos }) => videos);
  const { _id, title, url, duration } = films.at(at)!;
  const uri = await getVideoLink(courseId, url);
  await openScreen('display-video', { _id, title: title.en, duration, uri, courseId, ...seen });
  return { courseId, films };
}
const sent = async () =>
  (await service.requests('api/courses/:id/:what'))
    .filter(({ method }) => method === 'PATCH')
    .map(({ path, body }) => [path.split('/').at(-1), body]);
const saved = ({ _id }: CourseVideoRecord, seenDuration: number) => [
  'duration',
  { videoId: _id, seenDuration },
];

test('after a film comes the next one, also into another section', async () => {
  const { courseId, films } = await play(1);
  tell('loadedData');
  tell('timeUpdate', 90);
  await screen.findByText('Next: Exercise of the day');
  fireEvent.ended(video());
  await waitFor(() => expect(inFront()?.params).toMatchObject({ _id: films[2]!._id, courseId }));
  expect(await sent()).toEqual(
    expect.arrayContaining([['video', { videoId: films[1]!._id }], saved(films[1]!, films[1]!.duration)]),
  );
  screen.getByText('Exercise of the day');
  expect(screen.queryByText(/^Next/)).toBeNull();

  // It has come to the front, so what is seen from now on is its own.
  tell('loadedData');
  tell('timeUpdate', 7.9);
  act(() => navigationRef.goBack());
  await waitFor(async () => expect((await sent()).at(-1)).toEqual(saved(films[2]!, 7)));
});

test.each([
  ['where it was left', { seenDuration: 40 }, 40],
  ['from its beginning when that couldn’t be read', {}, 0],
])('a film plays %s, and takes the patient back nowhere', async (_how, seen, start) => {
  await play(2, seen);
  tell('loadedData');
  expect(video().currentTime).toBe(start);
  tell('timeUpdate', 12);
  act(() => navigationRef.goBack());
  await act(() => new Promise((done) => setTimeout(done, 200)));
  expect(await sent()).toEqual([]);
});

test('a film that was seen nearly to its end begins again', async () => {
  await play(2, { seenDuration: 90 });
  tell('loadedData');
  expect(video().currentTime).toBe(0);
});

test('a next film that can’t be found is looked for again, and the seen mark goes out once', async () => {
  const { films } = await play(0);
  tell('loadedData');
  await service.fail({ path: 'v2.0/api/courses/pre-signed-url', status: 500, times: 1 });
  fireEvent.ended(video());
  await screen.findByText('The video couldn’t be loaded.');
  fireEvent.click(await screen.findByText('Try again'));
  await waitFor(() => expect(inFront()?.params).toMatchObject({ _id: films[1]!._id }));
  expect((await sent()).filter(([what]) => what === 'video')).toHaveLength(1);
});

test('an address that no longer plays is given up, and the film gets a new one', async () => {
  const { films } = await play(0);
  const [film] = films;
  holdVideoLink(film!._id, 'old');
  expect(await knownFilm(film!)).toMatchObject({ uri: 'old' });
  const before = video().src;
  fireEvent.error(video());
  expect(await knownFilm(film!)).toBeUndefined();
  fireEvent.click(await screen.findByText('Try again'));
  await waitFor(() => expect(video().src).not.toBe(before));
});
