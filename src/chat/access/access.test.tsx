import { act, screen, waitFor } from '@testing-library/react';
import { useSharedValue } from 'react-native-reanimated';
import { openScreens, press } from '@/shell/testing';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { ChatAccessModal } from './ChatAccessModal';

const service = signedInService();

test('an answer counts for the ticket that was asked about, whatever comes in meanwhile', async () => {
  const node = `chat-access-request/${store.getState().auth.user!.user.id}`;
  await service.realtime.set(node, { t1: 'accepted', t3: 'sent' });
  const Home = () => <ChatAccessModal translateYModal={useSharedValue(0)} />;
  openScreens({ Home });
  await screen.findByText(strings.reviewConversation);

  // This one would have come first.
  await act(() => service.realtime.set(`${node}/t2`, 'sent'));
  const answers = async () =>
    (await service.requests('v2.0/api/tickets/:id/chat-access-response')).map(
      ({ path }) => path.split('/')[3],
    );
  await press(strings.refuse);
  await waitFor(async () => expect(await answers()).toEqual(['t3']));
  await waitFor(() => expect(screen.queryByText(strings.reviewConversation)).toBeNull());
  await screen.findByText(strings.reviewConversation);
  await press(strings.refuse);
  await waitFor(async () => expect(await answers()).toEqual(['t3', 't2']));
  await waitFor(() => expect(screen.queryByText(strings.reviewConversation)).toBeNull());

  // The staff still need to read it, and ask once more.
  await act(() => service.realtime.set(`${node}/t3`, 'sent'));
  await screen.findByText(strings.reviewConversation);
});
