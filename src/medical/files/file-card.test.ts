/*
 * Checks which files `filteredFiles` keeps and how it completes their name, type and address;
 * `undefined` marks a file that must be dropped.
 */
import { SERVER_PATH } from '@/server/client';
import { filteredFiles } from './file-card';

const today = /^\d\d-\d\d-\d{4}\.docx$/;

test.each([
  [
    { uri: 'a.PDF', name: 'plan' },
    { uri: `${SERVER_PATH}assets/a.PDF`, name: 'plan.pdf', fileType: 'pdf' },
  ],
  [
    { uri: 'https://x.example/b.docx', name: '' },
    { uri: 'https://x.example/b.docx', name: expect.stringMatching(today) },
  ],
  [{ uri: 'a.png', name: 'a.png' }, undefined],
  [{ uri: 'a.pdf?token=1', name: 'a.pdf' }, undefined],
])('%j', (file, shown) => {
  // The picture in front is dropped, yet the document keeps id '1': ids count positions before
  // filtering.
  const files = filteredFiles([
    { uri: 'board.png', name: '', size: 0 },
    { size: 0, ...file },
  ]);
  expect(files).toEqual(shown ? [expect.objectContaining({ id: '1', ...shown })] : []);
});
