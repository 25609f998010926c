import { download } from '.';
import { safeName } from './names';
import * as phone from './service.native';

const mockFolders = new Map<string, boolean>();
const mockDownload = jest.fn(async (_address: string, file: { uri: string }, _options: object) => file);

jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    create = () => mockFolders.set(this.uri, true);
    inside = () => [...mockFolders.keys()].filter((uri) => uri.startsWith(this.uri));
    delete = () => this.inside().forEach((uri) => mockFolders.delete(uri));
    get exists() {
      return this.inside().length > 0;
    }
  }
  const File = Object.assign(class extends Entry {}, {
    downloadFileAsync: (...given: Parameters<typeof mockDownload>) => mockDownload(...given),
  });
  return { Directory: Entry, File, Paths: { cache: new Entry('cache') } };
});

test.each([
  ['report.pdf', 'report.pdf'],
  ['تقرير المختبر.PDF', 'تقرير المختبر.pdf'],
  ['../../databases/chat.pdf', 'databases chat.pdf'],
  ['..\\..\\x.docx', 'x.docx'],
  ['invoice.pdf.apk', 'invoice pdf apk.bin'],
  ['invoice\u202Efdp.html', 'invoice fdp html.bin'],
  ['x.constructor', 'x constructor.bin'],
  ['', 'file.bin'],
  [`${'a'.repeat(300)}.png`, `${'a'.repeat(60)}.png`],
])('%j is stored as %j', (given, stored) => expect(safeName(given)).toBe(stored));

describe('the token', () => {
  const owner = { server: 'https://api.example.com/v1/', token: 'secret' };
  const body = { getReader: () => ({ read: async () => ({ done: true }) }) };
  const asked = jest.fn(async () => ({ ok: true, body }));

  beforeEach(() => {
    asked.mockClear();
    Object.assign(globalThis, { fetch: asked });
    URL.createObjectURL = () => 'blob:1';
  });

  test.each([
    ['https://api.example.com/invoice/7', { Authorization: 'Bearer secret' }],
    ['https://api.example.com.evil.example/invoice/7', {}],
    ['https://api.example.com@evil.example/invoice/7', {}],
    ['http://api.example.com/invoice/7', {}],
  ])('for %s', async (address, headers) => {
    await download(address, 'invoice.pdf', owner);
    expect(asked).toHaveBeenCalledWith(address, expect.objectContaining({ headers, credentials: 'omit' }));
  });

  test('only web addresses are fetched', async () => {
    await expect(download('file:///data/store', 'a.pdf', owner)).rejects.toThrow();
    expect(asked).not.toHaveBeenCalled();
  });
});

test('on a phone two files with the same name stay apart, and signing out removes both', async () => {
  const first = await phone.fetchFile('https://a.example/1', 'report.pdf', {}, () => {});
  const second = await phone.fetchFile('https://a.example/2', 'report.pdf', {}, () => {});
  expect(first.uri).toMatch(/^cache\/own-files\/[0-9a-f]{64}\/report\.pdf$/);
  expect(second.uri).not.toBe(first.uri);
  mockFolders.set('cache/ImagePicker', true);
  mockFolders.set('cache/pictures-of-the-app', true);
  await phone.clear();
  expect([...mockFolders.keys()]).toEqual(['cache/pictures-of-the-app']);
});

test('a recording that waits to be sent is found after an update of an iPhone’s app, and one that is gone is told', async () => {
  const note = { name: 'a.m4a', mimeType: 'audio/mp4' };
  const stored = 'file:///var/mobile/Containers/Data/Application/5C1-0D/Library/Caches/Audio/a%20b.m4a';
  const uri = phone.present(stored);
  expect(uri).toBe('cache/Audio/a%20b.m4a');
  await expect(phone.formPart({ ...note, uri })).rejects.toThrow();
  mockFolders.set(uri, true);
  expect(await phone.formPart({ ...note, uri })).toEqual({ uri, name: note.name, type: note.mimeType });
  const onAndroid = 'file:///data/user/0/app.halvio/cache/Audio/a.m4a';
  expect(phone.present(onAndroid)).toBe(onAndroid);
});
