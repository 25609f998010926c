import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react';
import { useSyncExternalStore } from 'react';
import { pause } from '@/foundation/here';
import { navigationRef } from '@/foundation/navigation';
import { say } from '@/platform/aloud';
import { makeWatched } from '@/platform/watched';
import { type SessionRecord } from '@/server/appointments';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { VainWait } from './VainWait';

jest.mock('@/platform/device', () => ({
  ...jest.requireActual<object>('@/platform/device'),
  isPhoneApp: true,
}));
jest.mock('@/ui-kit/view/LiveView', () => jest.requireActual<object>('@/ui-kit/view/LiveView.native'));
jest.mock('@/platform/aloud', () => ({
  ...jest.requireActual<object>('@/platform/aloud'),
  say: jest.fn(),
}));
signedInService();

const session = { _id: 'a', type: 'instant', status: 'expired' } as SessionRecord;
const isOff = makeWatched(false);
const Home = () => (useSyncExternalStore(isOff.watch, isOff.get) ? <VainWait session={session} /> : null);

const show = (visibility: DocumentVisibilityState) => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility);
  document.dispatchEvent(new Event('visibilitychange'));
};
const ways = {
  'on another screen': [
    () => navigationRef.dispatch(StackActions.push('chat-screen', {})),
    () => navigationRef.goBack(),
  ],
  'in another app': [() => show('hidden'), () => show('visible')],
} as const;

test.each(Object.entries(ways))(
  'a phone says that nobody comes when the patient is back, who was %s',
  async (_where, [leave, comeBack]) => {
    const said = () =>
      jest
        .mocked(say)
        .mock.calls.splice(0)
        .flat()
        .filter((text) => text.includes('No specialist'));
    isOff.set(false);
    show('visible');
    openScreens({ home: Home });
    await act(async () => leave());
    await act(async () => isOff.set(true));
    await act(() => pause(300));
    expect(said()).toEqual([]);
    await act(async () => comeBack());
    await act(() => pause(800));
    expect(said()).toHaveLength(1);
  },
);
