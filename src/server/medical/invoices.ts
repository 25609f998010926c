import { store } from '@/foundation/store';
import { download, type LocalFile } from '@/platform/files';
import { path, SERVER_PATH } from '@/server/client';

/** Who is named on the invoice of a session. */
type Payer = { date_of_birth: string; fullName: string; nationalId: string };

/**
 * The invoice of a session or else of a membership, as a PDF. The address says who the patient is, because the server
 * wants it so: nothing may write it down.
 */
export async function fetchInvoice(
  { appointment = '', halvioPlusId }: { appointment?: string; halvioPlusId?: string },
  { date_of_birth, fullName, nationalId }: Payer,
): Promise<LocalFile> {
  const session = store.getState().auth.user;
  const [address, name] = halvioPlusId
    ? [
        path`v2.0/api/report/plus-invoice/${halvioPlusId}?patientId=${session?.user?.id ?? ''}`,
        `halvioPlus-${halvioPlusId}.pdf`,
      ]
    : [
        path`v2.0/api/report/invoice/${appointment}?date_of_birth=${date_of_birth}&fullName=${fullName || (session?.user?.name ?? '')}&nationalId=${nationalId}`,
        `appointment-${appointment}.pdf`,
      ];
  const owner = { server: SERVER_PATH, token: session?.access_token ?? '' };
  try {
    return await download(`${SERVER_PATH}${address}`, name, owner);
  } catch {
    // Some systems repeat the address in the failure.
    throw new Error('The invoice could not be fetched.');
  }
}
