import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { http } from '@/server/client';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { ProfileConsultantQuestionController } from './ProfileConsultantQuestionController';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useNavigation: () => ({ navigate: jest.fn() }),
}));

const service = signedInService();
const path = 'v2.0/api/consultants/:id/questions';
const noQuestions = { data: [], page: 1, pageCount: 1 };

const button = (name: string) => screen.findByRole('button', { name });
const field = () => screen.findByRole<HTMLTextAreaElement>('textbox');
const posts = async () => (await service.requests(path)).filter(({ method }) => method === 'POST');

/** The server has the question; its reply waits until the returned function is called. */
async function holdReply() {
  await service.fail({ method: 'POST', path, status: 200, body: {}, times: 1 });
  const post = http.post.bind(http);
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  jest.spyOn(http, 'post').mockImplementationOnce(async (...request) => {
    const reply = await post(...request);
    await held;
    return reply as never;
  });
  return release;
}

async function openSheet() {
  fireEvent.click(await button('Ask a question'));
  return field();
}

const show = () => renderIn('en', <ProfileConsultantQuestionController consultantId="c" />);

beforeEach(async () => {
  await service.fail({ method: 'GET', path, status: 200, body: noQuestions });
  show();
});

test('nothing is sent without words, and a failure leaves the words where they are', async () => {
  const box = await openSheet();
  fireEvent.change(box, { target: { value: '  ' } });
  fireEvent.click(await button('Send'));
  await screen.findByText('Please write something first.');
  expect(await posts()).toEqual([]);

  await service.fail({ method: 'POST', path, status: 400, body: { error: 'Too many questions' }, times: 1 });
  fireEvent.change(box, { target: { value: 'How long?' } });
  fireEvent.click(await button('Send'));
  await screen.findByText('Too many questions');
  expect(box.value).toBe('How long?');
  expect(await posts()).toMatchObject([{ body: { question: 'How long?' } }]);

  // They are still there after a look at another profile.
  cleanup();
  show();
  expect((await openSheet()).value).toBe('How long?');
});

test('a reply that comes after the sheet was closed refreshes the list and leaves the next question alone', async () => {
  const release = await holdReply();
  const box = await openSheet();
  fireEvent.change(box, { target: { value: 'How long?' } });
  fireEvent.click(await button('Send'));
  fireEvent.click(await button('Close'));
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());

  const next = await openSheet();
  fireEvent.change(next, { target: { value: 'How often?' } });
  release();
  // The list, the question, the list again.
  await waitFor(async () => expect(await service.requests(path)).toHaveLength(3));
  expect(next.value).toBe('How often?');
  expect(screen.queryByText('Your question was sent')).toBeNull();
});

test('a sheet that is opened again before the reply says that the question was sent', async () => {
  const release = await holdReply();
  fireEvent.change(await openSheet(), { target: { value: 'How long?' } });
  fireEvent.click(await button('Send'));
  fireEvent.click(await button('Close'));
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
  expect((await openSheet()).value).toBe('How long?');
  release();
  await screen.findByText('Your question was sent');
  fireEvent.click(await button('Finish'));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect((await openSheet()).value).toBe('');
});

test('a question that fails after the sheet was closed is there again, with the reason', async () => {
  const failure = { status: 400, body: { error: 'Too many questions' }, delayMs: 600 };
  await service.fail({ method: 'POST', path, ...failure });
  fireEvent.change(await openSheet(), { target: { value: 'How long?' } });
  fireEvent.click(await button('Send'));
  fireEvent.click(await button('Close'));
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
  expect((await openSheet()).value).toBe('How long?');
  await screen.findByText('Too many questions');
});
