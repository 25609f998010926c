import { renderHook } from '@testing-library/react';
import { NotifService } from '@/server/notifications';
import { useNoticesRead } from './use-notices-read';

const android = (tag: string) => `expo-notifications://foreign_notifications?tag=${tag}&id=0`;

test('the notices of the chat in front go, whichever system has shown them, and no others', () => {
  const notices = [
    { identifier: 'one', userInfo: { appointmentId: '62dc' } },
    { identifier: 'other', userInfo: { appointmentId: '5932' } },
    { identifier: android('62dc%3A0%3A17'), userInfo: {} },
    { identifier: android('5932%3A0%3A18'), userInfo: {} },
  ];
  jest
    .spyOn(NotifService, 'getDeliveredNotifications')
    .mockImplementation((tell) => tell(notices.map((one) => ({ ...one, title: '', body: '' }))));
  const remove = jest.spyOn(NotifService, 'removeDeliveredNotificationById').mockImplementation(() => {});
  const { rerender } = renderHook(({ isFocused }) => useNoticesRead(isFocused, undefined, '62dc'), {
    initialProps: { isFocused: false },
  });
  expect(remove).not.toHaveBeenCalled();
  rerender({ isFocused: true });
  expect(remove.mock.calls).toEqual([['one'], [android('62dc%3A0%3A17')]]);
});
