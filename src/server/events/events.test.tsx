/*
 * Checks the events module through its public index, from the requests it sends to the hooks that
 * screens use. The tests share one signed-in service, which logs requests and can be told to fail,
 * and one store that says whether the user is a guest. Some tests call the request functions
 * directly to learn which events exist, then compare what the hooks show with that. Exact request
 * counts rely on the log holding only what the current test has sent.
 */
import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { useMyAppointmentById, useMyEventLink } from '@/server/appointments';
import { addFavApi, useGetMyFavourites } from '@/server/consultants';
import { readProgram } from '@/server/programs';
import { getPrograms } from '@/server/programs/requests';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
// The store outlives a test, so a guest left behind would change the requests of the next one.
afterEach(() => store.dispatch(setNoLoginUser(false)));

/**
 * Asks the service directly, past the query cache, so each call adds a request to the log that
 * `paths` reads.
 */
const groups = async (mine = false) => (await server.getEventsAPI('groupMonitoring', 1, mine)).data;
const paths = async () => (await service.requests()).map(({ path }) => path);

// Each name stands for a call and the request it must send. The ids are awkward on purpose: "e&x"
// must stay one query value, and the slash in "../patients" must be encoded, or the id would lead
// to another address.
testRequests(service, {
  'every event': [
    () => server.getEventsAPI(undefined, 2),
    { path: 'api/events', query: { sort: 'order:desc', page: '2' }, headers: { apiversion: 'v4' } },
  ],
  'the patient’s support groups': [
    () => server.getEventsAPI('groupMonitoring', 1, true),
    {
      path: 'api/events',
      query: { sort: 'order:desc', page: '1', eventType: 'groupMonitoring', isSubscribed: 'true' },
    },
  ],
  'an event for a guest': [
    () => server.eventDetailsApi('e&x', true),
    { path: 'api/events/by-query-param', query: { id: 'e&x' }, headers: { apiversion: 'v2' } },
  ],
  'an id from a link stays one part of the path': [
    () => server.eventDetailsApi('../patients', false),
    { path: 'api/events/..%2Fpatients' },
  ],
  'a rating': [
    () => server.rateEventApi({ eventId: 'e', eventSubscriptionId: 's', rate: 5, comment: 'شكرًا' }),
    { method: 'PUT', path: 'v2.0/api/events/e/subscriptions/s/rate', body: { rate: 5, comment: 'شكرًا' } },
  ],
});

test('an older event is read into the fields of a new one, and reading it twice changes nothing', () => {
  const read = server.readEvent({
    id: 'e',
    title: 'لقاء',
    description: { header: 'عن اللقاء', goals: 'هدف واحد' },
    trainer: { name: 'سلمى', additionalInfo: 'مدربة' },
  });
  // The single text under `goals` isn't a list, so `readGoals` wraps it into one and uses the text
  // itself as the title. Without seat numbers `GroupSessionDetails` is undefined and not zero
  // seats.
  expect(read).toMatchObject({
    _id: 'e',
    titleV2: { ar: 'لقاء' },
    descriptionV2: { ar: 'عن اللقاء' },
    goals: [{ title: { ar: 'هدف واحد' } }],
    trainerInfoV2: { name: { ar: 'سلمى' }, jobTitle: { ar: 'مدربة' } },
    GroupSessionDetails: undefined,
  });
  // The second pass finds `titleV2` and a filled `goals` list, which win over the older fields
  // still carried along by the spread.
  expect(server.readEvent(read)).toEqual(read);

  const goals = (event: object) => server.readEvent(event).goals.map(({ title }) => title.en);
  // One goal is a bare text and the other has a `title`. Neither has Arabic, yet `readGoals` keeps
  // only goals with `title.ar`, so this also checks that `asLocalText` fills it in from the
  // English.
  expect(goals({ descriptionV2: { header: {}, goals: [{ en: 'A' }, { title: { en: 'B' } }] } })).toEqual([
    'A',
    'B',
  ]);
  // With no goals anywhere, `readGoals` falls back to a list holding just undefined, and its
  // filter on the title leaves nothing.
  expect(goals({})).toEqual([]);
});

test('a guest’s copy of an event stands apart from a patient’s', async () => {
  const [event] = await groups();
  store.dispatch(setNoLoginUser(true));
  const { result } = renderAccessor(() => server.useEventDetailsHook(event!._id));
  await waitFor(() => expect(result.current.data?.event.titleV2).toEqual(event!.titleV2));
  act(() => void store.dispatch(setNoLoginUser(false)));
  // The key changes with the sign-in, so the guest's copy disappears at once, before the patient's
  // own has arrived.
  expect(result.current.data).toBeUndefined();
  await waitFor(() => expect(result.current.data?.event.id).toBe(event!._id));
  // Only the last two count, because `groups` has already put a request of its own in the log.
  expect((await paths()).slice(-2)).toEqual(['api/events/by-query-param', `api/events/${event!._id}`]);

  const order = result.current.data!.event.consultants.map(({ updated_at }) => updated_at);
  // A list of one or none would pass the check of the order without proving anything.
  expect(order).toHaveLength(2);
  // `toSorted` makes a copy. `sort` would reorder `order` itself and the comparison would always
  // hold.
  expect(order).toEqual(order.toSorted((a, b) => a - b));
});

test('support groups come in pages, and the patient’s own are marked', async () => {
  const { result } = renderAccessor(() => server.useGetEventsHook('groupMonitoring', false));
  await waitFor(() => expect(result.current.data).toHaveLength(10));
  void result.current.fetchNextPage();
  // The total is read again at each attempt. Only one further page is asked for, so the two pages
  // together must hold every group.
  await waitFor(() => expect(result.current.data).toHaveLength(result.current.totalCount!));
  const marked = result.current.data!.filter(({ isSubscribed }) => isSubscribed);
  expect((await groups(true)).map(({ _id }) => _id)).toEqual(marked.map(({ _id }) => _id));
  // `markEventJoined` refreshes the lists by the name they begin with, so "events" has to stay in
  // front. Index 0 works only while no other query was cached earlier.
  expect(queryClient.getQueryCache().getAll()[0]!.queryKey).toEqual(['events', ['groupMonitoring', false]]);
});

test('the meeting’s number tells who takes part', async () => {
  const [joined] = await groups(true);
  const subscribers = await server.eventSubscribersApi(joined!._id);
  const patient = store.getState().auth.user!.user!;
  // The members are keyed by the last 8 hexadecimal digits of their id, read as a number: an id
  // ending in "0000001f" is found under 31.
  expect(subscribers[parseInt(patient.id!.slice(-8), 16)]).toMatchObject({
    _id: patient.id,
    name: patient.name,
  });
  // Two members with the same number would share one key, and the count would fall short.
  expect(Object.keys(subscribers)).toHaveLength(joined!.subscribedPatientsCount);

  // `times: 1` spends the false reply on the next call, so the refusal below comes from the
  // service itself.
  await service.fail({ path: 'api/events/:id/subscribers', status: 200, body: {}, times: 1 });
  expect(await server.eventSubscribersApi('e')).toEqual({});
  const other = (await groups()).find(({ isSubscribed }) => !isSubscribed)!;
  await expect(server.eventSubscribersApi(other._id)).rejects.toMatchObject({ response: { status: 403 } });
});

test('after an event: a rating that others read, and the questions', async () => {
  const ended = (await groups(true)).find(({ status }) => status === 'ENDED')!;
  const { result } = renderAccessor(() => ({
    mine: useMyAppointmentById(ended._id),
    link: useMyEventLink(ended._id),
    reviews: server.useEventReviews(ended._id),
    faq: server.useEventFaq(ended._id),
    rate: server.useRateEvent(),
  }));
  await waitFor(() =>
    expect(result.current.reviews.data?.length && result.current.faq.data?.length).toBeTruthy(),
  );
  await waitFor(() => expect(result.current.link.data).toEqual({ link: '' }));
  // A rating is filed under the patient's own record of the event, so it needs that record's id
  // besides the event's.
  const { _id } = server.readOwnEvent(result.current.mine.data);

  const opinion = { rate: 4, comment: 'لقاء هادئ' };
  await act(() =>
    result.current.rate.mutateAsync({ eventId: ended._id, eventSubscriptionId: _id, ...opinion }),
  );
  // `useRateEvent` only sends the rating and names no query to refresh, so the reviews are read
  // again by hand.
  void result.current.reviews.onRefetch();
  await waitFor(() => expect(result.current.reviews.data?.[0]).toMatchObject({ details: 'لقاء هادئ' }));

  const answers = {
    event: ended._id,
    specialistPerformanceValues: 5,
    sessionBenefit: 3,
    sufficientDuration: false,
    enoughTimeToTalk: true,
    preferToJoinSupportGroups: true,
    wouldRecommendFriend: true,
    futureSessionsTopics: 'النوم',
    howYouKnowUS: 'friend',
    suggestions: 'لا شيء',
  };
  await server.addEventSurveyApi(answers);
  // The survey is part of the patient's own record. Reading it again must show the earlier rating
  // as well, so saving the answers hasn't wiped the stars.
  void result.current.mine.refetch();
  await waitFor(() =>
    expect(server.readOwnEvent(result.current.mine.data)).toMatchObject({
      rate: 4,
      survey: { sessionBenefit: 3 },
    }),
  );
});

test('questions without a list are a failure, told at once', async () => {
  await service.fail({ path: 'v2.0/api/events/:id/faq', status: 200, body: { data: {} } });
  const { result } = renderAccessor(() => server.useEventFaq('e'));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  // The reply has status 200, so the failure comes from reading it. A single request shows that
  // `retry: false` holds and the screen isn't kept loading by further attempts.
  expect(await paths()).toHaveLength(1);
});

test('the running group is asked for again whenever the patient comes back', async () => {
  const listeners: Record<string, () => void> = {};
  // The blur has to come first: `useFocusEffect` ignores a focus while it still counts the screen
  // as focused.
  const leaveAndReturn = () => act(() => ['blur', 'focus'].forEach((event) => listeners[event]!()));
  const navigation = {
    isFocused: () => true,
    addListener: (event: string, listener: () => void) => {
      // The latest listener replaces the one before. When `enabled` changes, the hook subscribes
      // again, and `leaveAndReturn` must reach the new callback.
      listeners[event] = listener;
      return () => {};
    },
  } as unknown as NavigationProp<ParamListBase>;
  const { result, rerender } = renderHook(({ enabled }) => server.useOngoingEvent(enabled), {
    initialProps: { enabled: false },
    wrapper: ({ children }) => (
      <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
    ),
  });
  // While the query is disabled, a return to the screen asks for nothing and `isFirstFocus` stays
  // true.
  leaveAndReturn();
  expect(result.current.isIdle).toBe(true);
  // Enabling runs the focus callback again. It only uses up the first focus, since the query reads
  // by itself, which is why one request is expected and not two.
  rerender({ enabled: true });
  await waitFor(() => expect(result.current.data?.eventSubscription?.event.status).toBe('STARTED'));
  expect(result.current.isOnlyRefetching).toBe(false);
  expect(await paths()).toHaveLength(1);

  leaveAndReturn();
  // The flag is set within the focus itself, before the reply, and is cleared once the second
  // request has settled.
  expect(result.current.isOnlyRefetching).toBe(true);
  await waitFor(() => expect(result.current.isOnlyRefetching).toBe(false));
  expect(await paths()).toHaveLength(2);
});

test('a consultant’s events, and events and programs among the favourites', async () => {
  const [event] = await groups();
  const [program] = (await getPrograms()).data;
  await addFavApi({ itemType: 'event', itemId: event!._id });
  await addFavApi({ itemType: 'program', itemId: program!._id });
  // A program's id isn't accepted as an event, so the kind and the id must belong together.
  await expect(addFavApi({ itemType: 'event', itemId: program!._id })).rejects.toThrow();

  const { result } = renderAccessor(() => [
    server.useConsultantProfileEvent({ consultantId: event!.consultants[0]!._id }),
    useGetMyFavourites('event', server.readEvent),
    useGetMyFavourites('program', readProgram),
  ]);
  // The three queries finish in any order, and the next line needs the data of all of them.
  await waitFor(() => expect(result.current.every(({ data }) => data)).toBe(true));
  const [led, events, programs] = result.current.map(({ data }) => data!);
  // The consultant's list must agree with the list of groups on the picture's hash, and must
  // already know of the new favourite.
  expect(led).toContainEqual(
    expect.objectContaining({ _id: event!._id, isFav: true, image_hash: event!.image_hash }),
  );
  // `toMatchObject` also compares the length of lists, so each kind holds exactly one favourite
  // and the refused one has left no trace.
  expect([events, programs]).toMatchObject([
    [{ _id: event!._id, isFav: true }],
    [{ _id: program!._id, isFav: true }],
  ]);
});
