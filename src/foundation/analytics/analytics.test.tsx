/*
 * Drives the analytics functions and compares the calls that reached the sinks, in order, with an
 * exact list. The recorder is shared by the tests and emptied before each one, so a list holds one
 * test's calls only. The store is shared too and isn't reset: the last test signs a user in, and a
 * test added behind it would start signed in.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react';
import axios from 'axios';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { recorder, registerSink } from '@/platform/sinks';
import { AnalyticsLogEvent } from './app-events';
import { EnableFullStory } from './EnableFullStory';
import {
  AdjustEvents,
  AdjustRevenue,
  createIntercomContact,
  createIntercomEvent,
  recordAction,
  sessionRecorder,
  SetAnalyticsCurrentScreen,
  SetAnalyticsLogEvent,
  setSegmentTrack,
  webengage,
} from '.';

/**
 * Flattens a call into one row: sink, operation, then the arguments as they were passed.
 */
const told = () => recorder.calls.map((call) => [call.sink, call.operation, ...call.arguments]);

beforeEach(() => recorder.clear());

test('every service hears an event by its exact name and properties', () => {
  const properties = { type: 'Scheduled' };
  SetAnalyticsLogEvent(AnalyticsLogEvent.Payment_completed, properties);
  // The outer blanks are trimmed and the inner ones removed, so this arrives as
  // 'EligibilityVerifiedSuccess'.
  SetAnalyticsLogEvent(' Eligibility Verified Success ' as 'Eligibility Verified Success');
  // The blank at the end belongs to the name and has to arrive with it.
  webengage.track('Book Now - Onboarding ', properties);
  sessionRecorder.event('General_Payment_Made', properties);
  AdjustEvents.MoodـTrackerـReasonـAdded(properties);
  createIntercomEvent('contactUs');
  // One call, two rows: product analytics and app analytics both get it, and here the name keeps
  // its blanks.
  setSegmentTrack('Consutlants Filter Applied', properties);
  expect(told()).toEqual([
    ['appAnalytics', 'logEvent', 'paymentCompleted', properties],
    ['appAnalytics', 'logEvent', 'EligibilityVerifiedSuccess', {}],
    ['engagement', 'track', 'Book Now - Onboarding ', properties],
    ['sessionRecording', 'event', 'General_Payment_Made', properties],
    ['attribution', 'trackEvent', 'MoodـTrackerـReasonـAdded', properties],
    ['supportMessaging', 'logEvent', 'contactUs', {}],
    ['productAnalytics', 'track', 'Consutlants Filter Applied', properties],
    ['appAnalytics', 'logEvent', 'Consutlants Filter Applied', properties],
  ]);
});

test('screens are reported but for the shared intro, revenue by its kind', () => {
  SetAnalyticsCurrentScreen('toMyGAD');
  SetAnalyticsCurrentScreen('community');
  AdjustRevenue({ type: 'CoursePurchase', fees: 250 });
  // Objects inherit a `toString`, so a lookup that counted inherited keys would take it for a
  // known kind.
  AdjustRevenue({ type: 'toString', fees: 10.5 });
  const screen = { screen_class: 'community', screen_name: 'community', screen_view: 'community' };
  expect(told()).toEqual([
    ['appAnalytics', 'logScreenView', screen],
    ['attribution', 'trackRevenue', 'CoursePurchase', { amount: 250, currency: 'SAR' }],
    ['attribution', 'trackRevenue', 'AppointmentPurchase', { amount: 10.5, currency: 'SAR' }],
  ]);
});

test('without the workspace token no contact leaves the app', async () => {
  const post = jest.spyOn(axios, 'post');
  await expect(createIntercomContact({ name: 'n' })).rejects.toThrow('support service');
  expect(post).not.toHaveBeenCalled();
});

test('the events of a recorded action wait for its address, or go with the recording', async () => {
  jest.useFakeTimers();
  // The sink reads this variable anew at each question, so the test can let the address appear
  // later.
  let address: string | null = null;
  const remove = registerSink('sessionRecording', { getCurrentSessionURL: async () => address });
  const send = jest.fn();

  // Not awaited, because the clock has to be moved on below before an address can turn up.
  void recordAction({ id: 'u1', name: 'n' }, send);
  await jest.advanceTimersByTimeAsync(2500);
  expect(send).not.toHaveBeenCalled();
  address = 'https://recording.test/1';
  await jest.advanceTimersByTimeAsync(1000);
  expect(send).toHaveBeenCalledTimes(1);

  address = null;
  void recordAction({ id: 'u1', name: 'n' }, send);
  await jest.advanceTimersByTimeAsync(500);
  // Shutting down ends the wait: the address that appears afterwards must not bring a second
  // `send`, and no timer may stay behind.
  sessionRecorder.shutdown();
  address = 'https://recording.test/2';
  await jest.advanceTimersByTimeAsync(5000);
  expect(send).toHaveBeenCalledTimes(1);
  expect(jest.getTimerCount()).toBe(0);
  remove();
  jest.useRealTimers();
});

test('recording follows the signed-in user and the setting', () => {
  const client = new QueryClient();
  const operations = () => recorder.calls.map((call) => call.operation);
  const { unmount } = render(
    <Provider store={store}>
      <QueryClientProvider client={client}>
        <EnableFullStory />
      </QueryClientProvider>
    </Provider>,
  );
  act(() => {
    store.dispatch({ type: 'auth-user', payload: { access_token: 't', user: { id: 'u1', name: 'n' } } });
  });
  // Signed in, but the cache holds no settings yet, which counts as not allowed.
  expect(operations()).toEqual([]);
  act(() => {
    client.setQueryData(['app-settings'], { enableFullStory: true });
  });
  expect(told()).toEqual([
    ['sessionRecording', 'restart'],
    ['sessionRecording', 'identify', 'u1', { displayName: 'n' }],
  ]);
  // Unmounting runs the effect's cleanup, which is the shutdown.
  unmount();
  expect(operations()).toEqual(['restart', 'identify', 'shutdown']);
});
