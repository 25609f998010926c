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
  const File = Object.assign(class extends Entry {}, { downloadFileAsync: mockDownload });
  return { Directory: Entry, File, Paths: { cache: 'cache' } };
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
  const asked = jest.fn(async () => ({ ok: true, arrayBuffer: async () => new ArrayBuffer(1) }));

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
  const first = await phone.fetchFile('https://a.example/1', 'report.pdf', {});
  const second = await phone.fetchFile('https://a.example/2', 'report.pdf', {});
  expect(first.uri).toMatch(/^cache\/own-files\/[0-9a-f]{64}\/report\.pdf$/);
  expect(second.uri).not.toBe(first.uri);
  mockFolders.set('cache/ImagePicker', true);
  mockFolders.set('cache/pictures-of-the-app', true);
  await phone.clear();
  expect([...mockFolders.keys()]).toEqual(['cache/pictures-of-the-app']);
});
