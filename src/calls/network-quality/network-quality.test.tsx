import { CallContext } from '@/calls/call-context';
import { act, screen } from '@testing-library/react';
import { type Uplink } from '@/platform/call-engine';
import { renderIn } from '@/ui-kit/testing';
import { type CallValues } from '../call-context';
import { tellEngine } from '../testing';
import { NetworkQuality } from './NetworkQuality';

jest.mock('@/platform/call-engine', () => ({ callEngine: jest.requireActual('@/calls/testing').fakeEngine }));
jest.mock('@/ui-kit/view/LiveView', () => ({
  Spoken: ({ text }: { text: string }) => <output>{text}</output>,
}));

const capsule = (hasAudio: boolean) => (
  <CallContext.Provider value={{ patientUid: { uid: 222, hasAudio } } as CallValues}>
    <NetworkQuality />
  </CallContext.Provider>
);
const report = (uplink: Uplink) => act(() => tellEngine('uplink', uplink));

test('the capsule tells how well the patient’s own sound gets out, and keeps it while the microphone is off', () => {
  const { rerender } = renderIn('en', capsule(true));
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  report('excellent');
  expect(screen.getByText('Good connection')).toBeTruthy();
  report('very-bad');
  expect(screen.getByText('Poor connection')).toBeTruthy();
  rerender(capsule(false));
  report('poor');
  expect(screen.getByText('Poor connection')).toBeTruthy();
  rerender(capsule(true));
  report('down');
  expect(screen.getByText('No connection')).toBeTruthy();
});

test('whoever hears the phone speak is told of a quality that lasts, not of each change', () => {
  jest.useFakeTimers();
  renderIn('en', capsule(true));
  const said = () => screen.getByRole('status').textContent;
  for (const uplink of ['excellent', 'very-bad', 'excellent', 'very-bad'] as const) {
    report(uplink);
    act(() => jest.advanceTimersByTime(2000));
  }
  expect(said()).toBe('');
  act(() => jest.advanceTimersByTime(4000));
  expect(said()).toBe('Poor connection');
  jest.useRealTimers();
});
