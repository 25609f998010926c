import { act, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { http } from '@/server/client';
import { setShynessScale } from '@/server/assessments';
import { queryClient, queryKey } from '@/server/query';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
afterEach(() => strings.setLanguage('ar'));

testRequests(service, {
  'the patient’s courses, best first': [
    () => server.getCourses(1, true, '&sortByRate=true'),
    { path: 'v2.0/api/courses', query: { page: '1', hasJoined: 'true', sortByRate: 'true' } },
  ],
  'all courses': [() => server.getCourses(), { path: 'v2.0/api/courses', query: { page: '1' } }],
  'reviews with five stars, oldest first': [
    () => server.getCourseReviews('c', 1, 'ASC', 5),
    {
      path: 'v2.0/api/courses/c/rates',
      query: { page: '1', sortField: 'createdAt', sortType: 'ASC', rate: '5' },
    },
  ],
  'an id from a link stays one part of the path': [
    () => server.putVideoSeen({ courseId: 'a/b', videoId: 'v' }),
    { method: 'PATCH', path: 'api/courses/a%2Fb/video', body: { videoId: 'v' } },
  ],
});

test('a course that was bought is joined wherever it is shown, once', async () => {
  const listed = renderAccessor(() => server.useGetCourses()).result;
  await waitFor(() => expect(listed.current.data).toBeTruthy());
  const { _id, subscriptionsCount } = listed.current.data!.find(({ hasJoined }) => !hasJoined)!;
  const opened = renderAccessor(() => server.useGetCourseById(_id)).result;
  await waitFor(async () => expect(await service.requests(`v2.0/api/courses/${_id}`)).toHaveLength(1));
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  act(() => {
    server.markCourseJoined(_id);
    server.markCourseJoined(_id);
  });
  const joined = { _id, hasJoined: true, subscriptionsCount: subscriptionsCount + 1 };
  await waitFor(() => expect(opened.current.data).toMatchObject(joined));
  expect(listed.current.data).toContainEqual(expect.objectContaining(joined));
});

test('both lists of courses, in pages and in the language of the screen', async () => {
  const show = () => renderAccessor(() => [server.useGetCourses(), server.useGetCourses(true)]).result;
  const result = show();
  await waitFor(() => expect(result.current.every(({ data }) => data)).toBe(true));
  void result.current[0]!.fetchNextPage();
  await waitFor(() => expect(result.current[0]!.data).toHaveLength(result.current[0]!.totalCount));
  expect(result.current[0]!.data!.length).toBeGreaterThan(6);
  expect(result.current[1]!.data!.every(({ hasJoined }) => hasJoined)).toBe(true);
  expect(queryClient.getQueryCache().getAll()[0]!.queryKey).toEqual(['courses', null, '']);

  strings.setLanguage('en');
  const guided = show().current[0]!.data!.find(
    ({ createdByConsultantsInfo }) => createdByConsultantsInfo.length,
  )!;
  expect(guided).toMatchObject({
    title: 'Talking that brings you closer',
    imageUrl: expect.stringMatching(/^http.*\/assets\//),
    sections: [{ title: 'Beginning' }, {}, {}],
    consultants: [
      { _id: expect.any(String) },
      { name: 'Sumayyah Alrajhi', position: 'Writer on family life' },
    ],
  });
});

test('a course shows at once what its list knows, and is still asked for', async () => {
  const list = renderAccessor(() => server.useGetCourses());
  await waitFor(() => expect(list.result.current.data).toBeTruthy());
  const { _id } = list.result.current.data![1]!;
  const { result } = renderAccessor(() => server.useGetCourseById(_id));
  expect(result.current.data).toMatchObject({ _id, bannerVideoUrl: null });
  await waitFor(async () => expect(await service.requests(`v2.0/api/courses/${_id}`)).toHaveLength(1));
});

test('the last video finishes a course, which can then be rated', async () => {
  const course = (await server.getCourses(1, true)).data[1]!;
  const { result } = renderAccessor(() => ({
    joined: server.useCourseSubscription(course._id, true),
    unasked: server.useCourseSubscription(course._id, false),
    seen: server.useAddVideoSeen(),
    watched: server.useAddVideoSeenDuration(),
    rate: server.useAddCourseReview(),
  }));
  expect(result.current.unasked.isLoading).toBe(false);
  await waitFor(() => expect(result.current.joined.data).toMatchObject({ isFinished: false, rate: 0 }));
  const last = () => result.current.joined.data!.sections.at(-1)!.videos.at(-1)!;
  const video = { courseId: course._id, videoId: last()._id };

  await act(() => result.current.seen.mutateAsync(video));
  await act(() => result.current.watched.mutateAsync({ ...video, seenDuration: last().duration }));
  await waitFor(() => expect(result.current.joined.data!.isFinished).toBe(true));
  expect(last()).toMatchObject({ seen: true, seenDuration: last().duration });

  const courseSubscriptionId = result.current.joined.data!._id;
  const rating = { courseId: course._id, courseSubscriptionId, rate: 5, comment: 'واضح وهادئ' };
  await act(() => result.current.rate.mutateAsync(rating));
  await waitFor(() => expect(result.current.joined.data!.rate).toBe(5));
  expect((await service.requests('api/courses/:id/subscription')).length).toBe(1);

  expect((await server.getCourseReviews(course._id)).data[0]).toMatchObject({ comment: rating.comment });
  await expect(server.addCourseReview({ ...rating, rate: 6 })).rejects.toMatchObject({
    response: { status: 400 },
  });
});

test('a mark whose reply got lost still finishes the course', async () => {
  const { _id: courseId, sections } = (await server.getCourses(1, true)).data[1]!;
  const last = { courseId, videoId: sections.at(-1)!.videos.at(-1)!._id };
  const { result } = renderAccessor(() => ({
    joined: server.useCourseSubscription(courseId, true),
    seen: server.useAddVideoSeen(),
  }));
  await waitFor(() => expect(result.current.joined.data).toMatchObject({ isFinished: false }));
  await server.putVideoSeen(last);
  await act(() => result.current.seen.mutateAsync(last));
  await waitFor(() => expect(result.current.joined.data!.isFinished).toBe(true));
});

test('a video that was marked as seen before changes nothing', async () => {
  const key = queryKey('course-subscription', 'c');
  const joined = { isFinished: false, sections: [{ videos: [{ _id: 'v', seen: false }] }] };
  queryClient.setQueryData(key, joined);
  await service.fail({
    path: 'api/courses/c/video',
    status: 200,
    body: { videoUpdated: false, allVideoSeen: true },
  });
  const { result } = renderAccessor(server.useAddVideoSeen);
  await act(() => result.current.mutateAsync({ courseId: 'c', videoId: 'v' }));
  expect(queryClient.getQueryData(key)).toEqual(joined);
});

test('a film plays for a patient who has joined, at an address of its own', async () => {
  const { data } = await server.getCourses();
  const addressOf = async ({ _id: courseId, sections }: server.CourseRecord) => {
    const params = { courseId, videoUrl: sections[0]!.videos[0]!.url };
    return (await http.get<{ signedUrl: string }>('v2.0/api/courses/pre-signed-url', { params })).data
      .signedUrl;
  };
  const film = await http.get(await addressOf(data.find(({ hasJoined }) => hasJoined)!));
  expect(film.headers['content-type']).toBe('video/mp4');
  await expect(addressOf(data.find(({ hasJoined }) => !hasJoined)!)).rejects.toMatchObject({
    response: { status: 403 },
  });
});

test('the shyness scale, before and since a patient joined its course', async () => {
  const since = Date.now() - 1000;
  await setShynessScale(Object.fromEntries(Array.from({ length: 14 }, (_, at) => [`q${at}`, 'AGREE'])));
  const { result } = renderAccessor(() => [server.useShynessTests(since), server.useShynessTests(null)]);
  await waitFor(() => expect(result.current.every(({ data }) => data)).toBe(true));
  expect(result.current.map(({ data }) => data!.progress)).toMatchObject([
    { before: { total: 44 }, after: { total: 56 } },
    { before: { total: 56 }, after: undefined },
  ]);
});
