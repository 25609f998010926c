import { ChatContext } from '@/chat';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react';
import { openScreens } from '@/shell/testing';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { appSettingsKey } from '@/server/account/accessors';
import { queryClient } from '@/server/query';
import { type Conversation, ConversationProvider } from '@/shared/conversation/conversation';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { storedName } from '../bubbles/FileComponent';
import { receivedText } from '../bubbles/TextBubbles';
import { runsFromRight, splitAtLink } from '../bubbles/RenderTextComponent';
import { Message, drawingOf } from './Message';

const message = (more: object): ChatDisplayMessage => ({
  type: 'text',
  from: 'p',
  isMine: true,
  timestamp: 1,
  key: 'k',
  rowKey: 'k',
  timeLabel: '3:05',
  ...more,
});
const actions = { setTempMessage: jest.fn(), sendAgain: jest.fn() };

/** Draws a row of a session's chat, or of a group's. */
function show(item: ChatDisplayMessage, { isGroup = false, toggleImagesModal = jest.fn() } = {}) {
  const Chat = () => (
    <QueryClientProvider client={queryClient}>
      <ChatContext value={{} as never}>
        <ConversationProvider chat={{ ...actions, isEventChat: isGroup } as unknown as Conversation}>
          <Message item={item} toggleImagesModal={toggleImagesModal} />
        </ConversationProvider>
      </ChatContext>
    </QueryClientProvider>
  );
  openScreens({ chat: Chat });
}

test.each<[type: string, drawing: string | undefined, more: object]>([
  ['text', 'sent', {}],
  ['text', 'received', { isMine: false }],
  ['AUTOMATIC', 'received', {}],
  ['image', 'image', { uri: 'https://a.example/b.png' }],
  ['image', undefined, {}],
  ['image', 'sent', { deleted: true }],
  ['voice', 'received', { deleted: true, isMine: false }],
  ['missed-audio-call', 'call', { callType: 'missed-audio-call', deleted: true }],
  ['medicinePrescription', 'document', {}],
  ['ACCEPTED-MEDICAL-RECORD', 'document', {}],
  ['ACCEPTED-MEDICAL-RECORD', undefined, { deleted: true }],
  ['MEDICAL-RECORD-REQUEST', undefined, {}],
  ['of a later version', undefined, { deleted: true }],
  ['constructor', undefined, {}],
])('%s is drawn as %s', (type, drawing, more) => {
  expect(drawingOf(message({ type, ...more }))).toBe(drawing);
});

test.each([
  [
    'see https://a.example/b, and http://c.example',
    ['see ', 'https://a.example/b,', ' and http://c.example'],
  ],
  ['HTTP://A.EXAMPLE', ['', 'HTTP://A.EXAMPLE', '']],
  ['http:// is no link, ftp://a@b:21 is', ['http:// is no link, ', 'ftp://a@b:21', ' is']],
  ['www.a.example', undefined],
  ['javascript:alert(1)', undefined],
])('the link in %j', (text, parts) => {
  const found = splitAtLink(text);
  expect(found && [found.before, found.link, found.after]).toEqual(parts);
});

test.each([
  ['مرحبا Nora', true],
  ['😀 Hello نورة', false],
  ['12:30', undefined],
])('%j runs from the right: %s', (text, answer) => expect(runsFromRight(text)).toBe(answer));

test.each([
  ['Report.PDF', 'Report.PDF'],
  ['a.b.docx', 'a.b.docx'],
  ['تقرير د. سارة', 'تقرير د. سارة.pdf'],
])('%s is kept as %s', (fileName, stored) => expect(storedName({ fileName, fileType: 'pdf' })).toBe(stored));

test('a notice is read in the language of the app, and else as it came', () => {
  const notice = { newMessage: { en: 'Hello' }, message: 'مرحبا' };
  strings.setLanguage('en');
  expect(receivedText(notice)).toBe('Hello');
  strings.setLanguage('ar');
  expect(receivedText(notice)).toBe('مرحبا');
});

test.each([
  ['966', { enableZiridu: true }, true],
  ['20', { enableZiridu: true }, false],
  ['966', { enableZiridu: false }, false],
])('with %s and %o the laboratory shows: %s', (countryCode, settings, isShown) => {
  store.dispatch({ type: 'auth-user', payload: { access_token: '', user: { id: 'p', countryCode } } });
  queryClient.setQueryData(appSettingsKey(), settings);
  show(message({ type: 'ZIRIDU_ANALYSIS_COMPLETED', newMessage: { ar: '', en: 'Ready' } }));
  expect(Boolean(screen.queryByText('Ready'))).toBe(isShown);
});

test('in a group nobody can send a card that leads to records', () => {
  show(message({ type: 'perscription', message: 'Walk', isMine: false }), { isGroup: true });
  expect(screen.queryByText('Walk')).toBeNull();
});

describe('a picture', () => {
  const hold = (milliseconds: number) => {
    const picture = screen.getByText('3:05');
    fireEvent(picture, new MouseEvent('pointerdown', { bubbles: true, button: 0 }));
    act(() => void jest.advanceTimersByTime(milliseconds));
    fireEvent.pointerUp(picture);
    fireEvent.click(picture);
  };
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    ['opens with a tap', {}, 100, ['k', undefined, undefined]],
    ['has options when it is held, and stays closed', {}, 450, [undefined, 'k', undefined]],
    ['has none on its way', { sending: true, key: undefined }, 450, [undefined, undefined, undefined]],
    ['is sent again with a tap', { notSent: true }, 100, [undefined, undefined, 'k']],
  ])('%s', (_what, more, milliseconds, [opened, chosen, again]) => {
    const toggleImagesModal = jest.fn();
    show(message({ type: 'image', uri: 'https://a.example/b.png', ...more }), { toggleImagesModal });
    hold(milliseconds);
    expect([
      toggleImagesModal.mock.lastCall?.[0],
      actions.setTempMessage.mock.lastCall?.[0].key,
      actions.sendAgain.mock.lastCall?.[0].key,
    ]).toEqual([opened, chosen, again]);
  });
});
