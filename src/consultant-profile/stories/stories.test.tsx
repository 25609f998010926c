/*
 * Runs the highlights screen inside a real stack navigator, with timers that move only when a test
 * says so. Groups are written straight into the query cache, and what is in sight is read from the
 * file names of the pictures. The cache is emptied before each test, but the store with its seen
 * marks is not.
 */
import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, within } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { storiesKey } from '@/server/consultants';
import { readHomeStory } from '@/server/consultants/story-records';
import { queryClient } from '@/server/query';
import { renderIn } from '@/ui-kit/testing';
import HighlightsScreen from './HighlightsScreen';

const Stack = createStackNavigator();
const Empty = () => null;

/** Groups by their consultant, with so many stories of six seconds each. */
const group = (name: string, count: number) =>
  readHomeStory({
    _id: name,
    consultant: { _id: `of ${name}`, name },
    story: { _id: `${name}0`, type: 'image', duration: 6 },
    highlight: { _id: `h ${name}`, name },
    highlightStories: Array.from({ length: count }, (_, at) => ({
      _id: `${name}${at}`,
      type: 'image',
      story_url: `${name}${at}.png`,
      duration: 6,
    })),
  });

/**
 * Has the shape of a paged query with one page. Called again while the screen is open, it plays
 * the part of a list that was loaded anew.
 */
const fill = (...data: object[]) =>
  act(() =>
    queryClient.setQueryData(storiesKey(), { pages: [{ data, page: 1, pageCount: 1 }], pageParams: [1] }),
  );

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

function open(route: object) {
  renderIn(
    'en',
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="home" component={Empty} />
        <Stack.Screen name="highlights-screen" component={HighlightsScreen} />
        <Stack.Screen name="call" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The viewer is opened from home, so that closing it has a screen to go back to.
  go('highlights-screen', { isHomeStories: true, ...route });
  pass(1000);
}

const go = (name: string, params?: object) =>
  act(() => navigationRef.dispatch(CommonActions.navigate(name, params)));

/** The picture in sight. */
const shown = () => {
  // Pictures inside an inert part belong to pages out of sight. Of the others, "b1.png" becomes
  // "b1", and those without such a name drop out.
  const pictures = [...document.querySelectorAll('img')].filter((image) => !image.closest('[inert]'));
  return pictures.map((image) => /(\w+)\.png/.exec(image.src)?.[1]).filter(Boolean);
};

const load = () => {
  const picture = [...document.querySelectorAll('img')].find(({ src }) => src.includes(`${shown()[0]}.png`));
  // The test has to report the picture as loaded, since a story's time doesn't run while it is
  // loading.
  fireEvent.load(picture!);
};

const routes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

function setVisibility(state: 'visible' | 'hidden') {
  // Must be configurable, or the second call couldn't define it again.
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
}

beforeEach(() => {
  // Jest moves Date along with the timers, and the time left after a pause is reckoned from it.
  jest.useFakeTimers();
  queryClient.clear();
});

test('the group that was tapped opens at its next story, and stays when the list comes in another order', () => {
  fill(group('b', 3), group('a', 2));
  open({ groupIds: ['a', 'b'], groupId: 'b', pageNumber: 1, activeStoryArray: [0, 1] });
  expect(shown()).toEqual(['b1']);
  // The new list puts c first, has lost a and calls b seen. None of this may move the viewer.
  fill(group('c', 1), { ...group('b', 3), seen: true });
  expect(shown()).toEqual(['b1']);
  load();
  pass(6000);
  load();
  expect(shown()).toEqual(['b2']);
  // The story b0 was skipped, so it is missing here; b2 marks the group as seen because it is the
  // last.
  expect(store.getState().seenStories.b).toEqual({ seenItems: ['b1', 'b2'], isSeen: true });
});

const enter = { key: 'Enter' };
const side = () => screen.getByRole('button', { name: 'Next story' });

test.each<[string, hold: () => void, release: () => void]>([
  ['the app is in the background', () => setVisibility('hidden'), () => setVisibility('visible')],
  ['a call lies over it', () => go('call'), () => act(() => navigationRef.goBack())],
  ['it is held', () => fireEvent.keyDown(side(), enter), () => fireEvent.keyUp(side(), enter)],
])('a story waits while %s, and takes its whole time', (_when, hold, release) => {
  fill(group('d', 2));
  open({});
  load();
  pass(4000);
  hold();
  // A press needs a moment to become a hold.
  pass(300);
  // Five times the length of the story, so a timer that ran on would show.
  pass(30_000);
  release();
  // 4000 and 1600 make 5600. Even with the 300 before a press becomes a hold it is 5900, still
  // short of 6000; the next 500 end the story.
  pass(1600);
  expect(shown()).toEqual(['d0']);
  pass(500);
  expect(shown()).toEqual(['d1']);
});

test.each([
  ['an empty list', []],
  ['a group that is gone', [group('a', 1)]],
])('%s says so and lets the patient out', (_what, groups) => {
  fill(...groups);
  // Neither list has this group, so both cases end in the error window.
  open({ groupId: 'e' });
  // Looked up within the dialog, because the page behind it has a close button too.
  fireEvent.click(within(screen.getByRole('dialog')).getByRole('button', { name: 'Close' }));
  pass(2000);
  expect(routes()).toEqual(['home']);
});

test('closing takes away the stories, not the call that has come up over them', () => {
  fill(group('a', 1));
  open({});
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  // Comes after the tap but before any time has passed, so the closing must aim at its own screen
  // and not at the top one.
  go('call');
  pass(2000);
  expect(routes()).toEqual(['home', 'call']);
});
