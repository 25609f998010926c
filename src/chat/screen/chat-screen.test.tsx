import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { signedInService } from '@/server/testing';
import { openScreen } from '@/shell/testing';

/** Runs now. */
const APPOINTMENT = '62dc09e388149fc89e76872b';

const service = signedInService();

test('a text that the patient writes stands in the chat, and leaves sealed', async () => {
  await openScreen('chat-screen', { appointmentId: APPOINTMENT });
  const field = await screen.findByLabelText('Write a message');
  fireEvent.change(field, { target: { value: 'See you soon' } });
  act(() => fireEvent.click(screen.getByLabelText('Send')));
  expect(await screen.findByText('See you soon')).toBeTruthy();
  expect((field as HTMLTextAreaElement).value).toBe('');
  await waitFor(async () => {
    const requests = await service.requests('api/appointments/:id/chat');
    const post = requests.find(({ method }) => method === 'POST');
    expect(post?.body).toMatchObject({ type: 'text', message: expect.stringMatching(/^[\w+/]{40,}=*$/) });
  });
});
