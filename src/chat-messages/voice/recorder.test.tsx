import { act, fireEvent, screen } from '@testing-library/react';
import { openSound, startRecording } from '@/platform/audio';
import * as device from '@/platform/device';
import { dropFile } from '@/platform/files';
import { useKeepAwake } from '@/platform/keep-awake';
import { setSessionEnding } from '@/server/session/ending';
import { renderInChat } from '../testing';
import { ChatVoiceInput } from './ChatVoiceInput';

jest.mock('@/platform/audio', () => ({
  ...jest.requireActual('@/platform/audio'),
  startRecording: jest.fn(),
  openSound: jest.fn(),
}));
jest.mock('@/platform/files', () => ({ ...jest.requireActual('@/platform/files'), dropFile: jest.fn() }));
jest.mock('@/platform/keep-awake', () => ({ useKeepAwake: jest.fn() }));

const file = { uri: 'blob:1', name: 'voice.m4a', mimeType: 'audio/mp4' };
const setType = jest.fn();
const sendVoiceMessage = jest.fn(async () => {});

/** A microphone that hears for so many tenths of a second. */
function record(tenths: number, hasFile = true) {
  jest.clearAllMocks();
  jest.mocked(startRecording).mockImplementation(async ({ onReport } = {}) => {
    for (let at = 1; at <= tenths; at += 1) onReport?.({ position: at / 10, level: -20.4 });
    return { stop: async () => (hasFile ? { ...file, duration: tenths / 10 } : undefined) };
  });
  return renderInChat(<ChatVoiceInput setType={setType} />, { chatId: 'c', sendVoiceMessage });
}
const press = (name: string, times = 1) =>
  act(async () => {
    for (let pressed = 0; pressed < times; pressed += 1) fireEvent.click(screen.getByLabelText(name));
  });

test('the clock rounds down, the length that is sent to the nearest second, and a note goes once', async () => {
  record(16);
  await act(async () => {});
  expect(screen.getByText('00:01')).toBeTruthy();
  await press('Send', 2);
  expect(sendVoiceMessage.mock.calls).toEqual([[{ ...file, duration: 1.6 }, 2, Array(40).fill(-20)]]);
  expect(setType).toHaveBeenCalledWith('text');
});

test.each([
  ['became no file', 0, false],
  ['was begun by a slip of the finger', 4, true],
])('a recording that %s is not sent, and the patient hears why', async (_what, tenths, hasFile) => {
  record(tenths, hasFile);
  await act(async () => {});
  await press('Send');
  expect(sendVoiceMessage).not.toHaveBeenCalled();
  expect(screen.getByText(/Nothing was recorded/)).toBeTruthy();
  expect(setType).toHaveBeenCalledWith('text');
});

test('a recording waits in its chat until it is sent or thrown away', async () => {
  const { unmount } = record(30);
  await press('Stop recording');
  expect(screen.getByText('00:03')).toBeTruthy();
  unmount();
  record(10);
  await act(async () => {});
  expect(screen.getByText('00:03')).toBeTruthy();
  expect(startRecording).not.toHaveBeenCalled();
  await press('Throw the recording away');
  expect(dropFile).toHaveBeenCalledWith(expect.objectContaining(file));
});

test('a phone doesn’t go to sleep beside a note, and once the patient locks it, the voice is closed, or it would go on later', async () => {
  const state = { isLoaded: true, isPlaying: true, position: 1 };
  let tell = () => {};
  const sound = {
    get: () => state,
    watch: (heard: () => void) => (tell = heard),
    setSpeed: jest.fn(),
    play: () => tell(),
    close: jest.fn(),
  };
  record(30);
  jest.mocked(openSound).mockReturnValue(sound as never);
  jest.replaceProperty(device, 'isPhoneApp', true);
  expect(useKeepAwake).toHaveBeenCalled();
  await press('Stop recording');
  jest.mocked(useKeepAwake).mockClear();
  await press('Play the voice note');
  expect(useKeepAwake).toHaveBeenCalled();
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(sound.close).toHaveBeenCalledTimes(1);
  jest.restoreAllMocks();
  await press('Throw the recording away');
});

test('what was being recorded when the patient left the chat waits there too', async () => {
  record(20).unmount();
  await act(async () => {});
  record(0);
  await press('Send');
  expect(sendVoiceMessage).toHaveBeenCalledWith({ ...file, duration: 2 }, 2, Array(40).fill(-20));
});

test('nobody who signs in next finds what was being recorded', async () => {
  const { unmount } = record(20);
  await act(async () => setSessionEnding(true));
  expect(dropFile).toHaveBeenCalledWith(expect.objectContaining(file));
  unmount();
  setSessionEnding(false);
  record(10);
  await act(async () => {});
  expect(startRecording).toHaveBeenCalled();
});
