import { signedInPatient } from '@/foundation/here';
import { store } from '@/foundation/store';
import { bytesOf, download, dropFile, type LocalFile } from '@/platform/files';
import { path, SERVER_PATH } from '@/server/client';
import { useServerQuery } from '@/server/query';
import { type LaboratoryTest, type ZiriduOrderRecord } from './laboratory-records';
import { GetMedicalPrescriptionsCount } from './prescriptions';

export type DocumentLanguage = 'ar' | 'en';

/** A PDF that the server makes for this patient. Its address can name them, so nothing may write it down. */
export type DocumentFile = {
  address: string;
  name: string;
  lang?: DocumentLanguage;
  /** An invoice names the patient, once their record could be read. */
  isNamed?: boolean;
};

/** Who is named on the invoice of a session. */
type Payer = { date_of_birth: string; fullName: string; nationalId: string };

/** Where each document is, and the name under which it is saved. */
export const documentFiles = {
  result(order?: ZiriduOrderRecord, test?: LaboratoryTest): DocumentFile {
    const file = order?.fullTestResultUrl || test?.pdfUrl;
    return { address: file ? `assets/${file}` : '', name: `ziriduTest-${(order ?? test)?._id ?? ''}.pdf` };
  },
  membershipInvoice: (halvioPlusId: string): DocumentFile => ({
    address: path`v2.0/api/report/plus-invoice/${halvioPlusId}?patientId=${signedInPatient()?.id ?? ''}`,
    name: `halvioPlus-${halvioPlusId}.pdf`,
  }),
  invoice: (appointment: string, { date_of_birth, fullName, nationalId }: Payer): DocumentFile => ({
    address: path`v2.0/api/report/invoice/${appointment}?date_of_birth=${date_of_birth}&fullName=${fullName || (signedInPatient()?.name ?? '')}&nationalId=${nationalId}`,
    name: `appointment-${appointment}.pdf`,
    isNamed: Boolean(nationalId),
  }),
  report: (response: string, nationality: string, lang: DocumentLanguage): DocumentFile => ({
    address: path`v2.0/api/medical-record-responds/${response}/download?nationality=${nationality}&lang=${lang}`,
    name: `medical-record-${response}.pdf`,
    lang,
  }),
  prescription: (prescription: string, lang: DocumentLanguage): DocumentFile => ({
    address: path`v2.0/api/report/medicine-prescription-report/${prescription}?lang=${lang}`,
    name: `medicinePrescription-${prescription}.pdf`,
    lang,
  }),
};

/** Milliseconds in which nothing more arrives. A scanned result as a whole can take minutes on a slow line. */
const PATIENCE = 60_000;
/** Some programs write an empty line or a mark of the encoding before the document begins. Viewers look this far. */
const BEGINNING = 1024;

/** Servers on the way may answer with a message of their own, and a status that says all is well. */
async function requirePdf(file: LocalFile) {
  const beginning = (await bytesOf(file)).subarray(0, BEGINNING);
  if (String.fromCharCode(...beginning).includes('%PDF')) return;
  dropFile(file);
  throw new Error('This is no PDF.');
}

/** Fails once no progress is told any more. */
const whileItComes = <Value>(work: (tellProgress: () => void) => Promise<Value>) =>
  new Promise<Value>((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => reject(new Error('Nothing comes any more.')), PATIENCE);
    };
    wait();
    work(wait)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });

export async function fetchDocument({ address, name }: DocumentFile): Promise<LocalFile> {
  const token = store.getState().auth.user?.access_token ?? '';
  const fetching = async (tellProgress: () => void) => {
    const owner = { server: SERVER_PATH, token };
    const file = await download(`${SERVER_PATH}${address}`, name, owner, tellProgress);
    await requirePdf(file);
    return file;
  };
  try {
    return await whileItComes(fetching);
  } catch {
    // Only a request through the client notices that the server no longer accepts the token.
    void GetMedicalPrescriptionsCount().catch(() => {});
    // The failure itself isn't passed on: on some systems it repeats the address.
    throw new Error('The document could not be fetched.');
  }
}

/** Fetches a document while its page is open. Without a document it waits. */
export const useDocumentFile = (document: DocumentFile | undefined) =>
  useServerQuery({
    queryKey: ['document', document?.name, document?.lang, document?.isNamed],
    queryFn: () => fetchDocument(document!),
    enabled: Boolean(document?.address),
    staleTime: Infinity,
    gcTime: 0,
    meta: { persist: false },
  });
