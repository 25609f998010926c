import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { PdfView } from '.';

const mockOpen = jest.fn();
jest.mock('./open-pdf.web', () => ({ openPdf: (uri: string) => mockOpen(uri) }));

const view = (uri: string, onFail?: () => void) => (
  <PdfView document={{ uri }} title="Invoice" waiting={<Text>One moment</Text>} onFail={onFail} />
);

test('waits for the pages, and closes a document that another one replaces', async () => {
  const close = jest.fn();
  mockOpen.mockResolvedValue({ pages: [], close });
  const { rerender } = render(view('blob:first'));
  expect(screen.getByText('One moment')).toBeTruthy();
  await act(async () => {});
  expect(screen.queryByText('One moment')).toBeNull();

  rerender(view('blob:second'));
  expect(screen.getByText('One moment')).toBeTruthy();
  await act(async () => {});
  expect(close).toHaveBeenCalledTimes(1);
});

test('tells its host of a damaged document, and stops waiting', async () => {
  mockOpen.mockRejectedValue(new Error('Invalid PDF structure.'));
  const onFail = jest.fn();
  render(view('blob:damaged', onFail));
  await act(async () => {});
  expect(onFail).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('One moment')).toBeNull();
});
