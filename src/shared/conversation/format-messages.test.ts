import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { readMessage } from '@/server/chat';
import { SERVER_PATH } from '@/server/client';
import { formatChatMessages, formatFile, calculateFileSize, getTimeLabel } from './format-messages';
const assets = `${SERVER_PATH}assets/`;

const show = (record: object, isArabic = false) =>
  formatChatMessages(
    { rowKey: 'r', message: readMessage({ from: 'them', timestamp: 1, ...record }, 'k') },
    { userId: 'me', isArabic, today: '2024-03-06', sender: { profile_image: 'face.png' } },
  );

test.each([
  [500_000, '488KB', '488 كيلوبايت'],
  [524_287, '512KB', '512 كيلوبايت'],
  [524_288, '1MB', '1 ميغابايت'],
  [0, '', ''],
])('%i bytes are %j', (bytes, english, arabic) =>
  expect([calculateFileSize(bytes, false), calculateFileSize(bytes, true)]).toEqual([english, arabic]),
);

test.each<[object, string, string]>([
  [
    { type: 'file', uri: 'a.pdf', pagesCount: 3, size: 2_097_152 },
    '3 pages - 2MB - PDF',
    '3 صفحات - 2 ميغابايت - PDF',
  ],
  [{ type: 'file', uri: 'a.pdf', pagesCount: 1 }, '1 page - PDF', 'صفحة واحدة - PDF'],
  [{ type: 'image', uri: 'a.jpg' }, 'JPG', 'JPG'],
  [
    { type: 'image', localPath: 'blob:http://x.example/1', name: 'a.png', size: 1024 },
    '1KB - PNG',
    '1 كيلوبايت - PNG',
  ],
])('%j is labelled %j', (record, english, arabic) =>
  expect([show(record).fileLabel, show(record, true).fileLabel]).toEqual([english, arabic]),
);

test.each<[string, object, object]>([
  [
    'a note',
    { type: 'voice', uri: 'n.m4a', duration: 59.6, meteringValues: { 1: 2, 5: 3 } },
    { uri: `${assets}n.m4a`, durationLabel: '01:00', meteringValues: [2, 3] },
  ],
  ['a note without its length', { type: 'voice' }, { uri: null, durationLabel: null }],
  [
    'a file of another server',
    { type: 'file', uri: 'https://x.example/a.DOCX?k=1' },
    { uri: 'https://x.example/a.DOCX?k=1', fileType: 'docx', fileName: 'https://x.example/a.DOCX?k=1' },
  ],
  [
    'what was deleted',
    { type: 'image', uri: 'a.jpg', deleted: true },
    { deletedLabel: strings.chatImageMessageDeleted },
  ],
  [
    'a message of the other side',
    { type: 'text' },
    { isMine: false, senderImageUri: `${assets}face.png`, deletedLabel: null },
  ],
])('%s', (_name, record, expected) => expect(show(record)).toMatchObject(expected));

test('the patient’s own messages have no face', () => {
  expect(show({ type: 'text', from: 'me' })).toMatchObject({ isMine: true });
  expect(show({ type: 'text', from: 'me' })).not.toHaveProperty('senderImageUri');
});

test('the day’s name is in the language, with digits that everybody can read', () => {
  const afternoon = new Date(2024, 2, 5, 15, 7).getTime();
  const [sameDay, nextDay] = ['2024-03-05', '2024-03-06'];
  expect(getTimeLabel(afternoon, true, sameDay)).toBe(`${strings.today} 3:07 م`);
  expect(getTimeLabel(afternoon, true, nextDay)).toBe('05 مارس 3:07 م');
  strings.setLanguage('en');
  expect(getTimeLabel(afternoon, false, nextDay)).toBe('05 Mar 3:07 PM');
  strings.setLanguage(store.getState().rtl.rtl ? 'ar' : 'en');
});

test.each([
  ['a.txt', 'notes.txt', undefined],
  ['a.pdf', 'Report.PDF', 'Report.PDF.pdf'],
  ['a.pdf', 'report.pdf', 'report.pdf'],
  ['a.doc', undefined, '05-03-2024.doc'],
])('among the documents %j, called %j, is %j', (uri, name, expected) => {
  const record = { type: 'file', uri, name, timestamp: new Date(2024, 2, 5).getTime() };
  expect(formatFile({ ...readMessage(record, 'k'), uri }, 'me')?.name).toBe(expected);
});
