import { waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { bytesOf, download, dropFile } from '@/platform/files';
import { SERVER_PATH } from '@/server/client';
import { signedInService } from '@/server/testing';
import { documentFiles, fetchDocument, type LaboratoryTest, type ZiriduOrderRecord } from '.';

jest.mock('@/platform/files', () => ({ download: jest.fn(), bytesOf: jest.fn(), dropFile: jest.fn() }));

const service = signedInService();
const file = { uri: 'blob:1', name: 'x.pdf', mimeType: 'application/pdf' };
const answer = (text: string) => {
  jest.mocked(download).mockReset().mockResolvedValue(file);
  jest.mocked(bytesOf).mockResolvedValue(new TextEncoder().encode(text));
};
const payer = { date_of_birth: '14/03/1994', fullName: 'نورة & سعد', nationalId: '1087654321' };

test('a document is asked for with the token, and its address has only what the server needs', async () => {
  answer('%PDF-1.4');
  await expect(fetchDocument(documentFiles.invoice('a/b', payer))).resolves.toBe(file);
  const [address, name, owner] = jest.mocked(download).mock.calls[0]!;
  const { pathname, searchParams } = new URL(address);
  expect(pathname).toMatch(/report\/invoice\/a%2Fb$/);
  expect(Object.fromEntries(searchParams)).toEqual(payer);
  expect(name).toBe('appointment-a/b.pdf');
  expect(owner).toEqual({ server: SERVER_PATH, token: store.getState().auth.user!.access_token });
});

test.each(['\n%PDF-1.4', '\ufeff%PDF-1.7'])('a document may begin a little later: %j', async (text) => {
  answer(text);
  await expect(fetchDocument(documentFiles.prescription('p', 'ar'))).resolves.toBe(file);
});

test('a document may take long as long as it comes, but nobody waits for one that has stopped coming', async () => {
  jest.useFakeTimers();
  answer('%PDF-1.4');
  jest.mocked(download).mockImplementation(async (_address, _name, _owner, onProgress) => {
    for (let part = 0; part < 4; part += 1) {
      await new Promise((done) => setTimeout(done, 50_000));
      onProgress!();
    }
    return file;
  });
  const slow = fetchDocument(documentFiles.prescription('p', 'ar'));
  await jest.advanceTimersByTimeAsync(200_000);
  await expect(slow).resolves.toBe(file);

  jest.mocked(download).mockReturnValue(new Promise(() => {}));
  const stopped = fetchDocument(documentFiles.prescription('p', 'ar')).catch(String);
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect(await stopped).toContain('could not be fetched');
});

test('the result of a whole order is taken before that of one test', () => {
  const order = { _id: 'o', fullTestResultUrl: 'all.pdf' } as ZiriduOrderRecord;
  const one = { _id: 't', pdfUrl: 'one.pdf' } as LaboratoryTest;
  expect(documentFiles.result(order, one)).toEqual({ address: 'assets/all.pdf', name: 'ziriduTest-o.pdf' });
  expect(documentFiles.result(undefined, one)).toEqual({
    address: 'assets/one.pdf',
    name: 'ziriduTest-t.pdf',
  });
});

test('a message in place of a document counts as a failure, which doesn’t repeat the address', async () => {
  answer('<html>Please sign in to this network</html>');
  await expect(fetchDocument(documentFiles.prescription('p', 'ar'))).rejects.toThrow('could not be fetched');
  expect(dropFile).toHaveBeenCalledWith(file);

  jest.mocked(download).mockImplementation((address) => Promise.reject(new Error(`404 ${address}`)));
  const failure = await fetchDocument(documentFiles.invoice('a', payer)).catch(String);
  expect(failure).not.toContain(payer.nationalId);
  // Only a request through the client finds out that the session is over.
  const asked = () => service.requests('v2.0/api/prescription/patientMedicinePrescription/count');
  await waitFor(async () => expect(await asked()).not.toEqual([]));
});
