/*
 * Loads the patient's prescriptions as pages, as a count and one by one, and asks for refills and
 * documents. The plain functions send the requests, and the hooks wrap them for the cache or as
 * mutations. Pages and single prescriptions pass through the same reader, so both have the same
 * shape.
 */
import { signedInPatient } from '@/foundation/here';
import { asNumber, asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import {
  keyOf,
  pageUnlessLast,
  privateReply,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { readPrescription } from './prescription-record';

export async function GetPrescriptionsAPI(page = 1) {
  const address = path`v2.0/api/prescription/patientMedicinePrescription?page=${page}&limit=10`;
  return readPage(
    (await http.get<unknown>(address, { headers: { appversion: 'v2' } })).data,
    readPrescription,
  );
}

/**
 * `orderMedicine` uses this key too, to have the list loaded again after an order failed. Both
 * must build it here, or the list would keep its old state.
 */
export const prescriptionsKey = keyOf('PatientPrescriptions');

export const useGetPrescriptions = () =>
  usePagedQuery({
    queryKey: prescriptionsKey(),
    loadPage: GetPrescriptionsAPI,
    nextPage: pageUnlessLast,
    meta: privateReply,
  });

export const GetMedicalPrescriptionsCount = () =>
  http.get<unknown>('v2.0/api/prescription/patientMedicinePrescription/count');

/**
 * The first `data` is the body of the response, the second a field in it: a body of `{ data: 2 }`
 * gives 2.
 */
const countPrescriptions = async () => asNumber(asRecord((await GetMedicalPrescriptionsCount()).data).data);

export function useMedicalPrescriptionsCount(enabled: boolean) {
  const { data, isLoading } = useServerQuery({
    queryKey: ['prescriptionsCount'],
    queryFn: countPrescriptions,
    enabled,
  });
  return { data, isLoading };
}

/**
 * Goes to the server at every call, past the query cache. `orderMedicine` depends on this, as it
 * decides from the answer whether an order may be sent.
 */
export async function getPrescriptionById(prescriptionId?: string | null) {
  const patientId = signedInPatient()?.id;
  // Either id may be missing, and both are parts of the address, so this has to stop before the
  // request.
  if (!patientId || !prescriptionId) throw new Error('');
  const { data } = await http.get<unknown>(
    path`v2.0/api/patient/${patientId}/medicine-prescriptions/${prescriptionId}`,
  );
  return readPrescription(asRecord(data).medicinePrescription);
}

/**
 * The id travels in the address and the request has no body of its own. The `path` tag encodes it,
 * so `a&b` stays one value.
 */
export const requestReFillPRescriptionAPI = async (prescriptionId: string) =>
  (await http.put<unknown>(path`api/medicine-prescriptions/refill?medicinePrescriptionId=${prescriptionId}`))
    .data;

export const useRequestReFillPRescriptionAPI = (prescriptionId: string) =>
  useServerMutation({ mutationFn: () => requestReFillPRescriptionAPI(prescriptionId) });

/**
 * The document's bytes.
 * @deprecated Nothing uses it; take `documentFiles`.
 */
export const DownloadPrescriptionPdfAPI = (
  prescriptionId: string,
  date_of_birth?: string,
  fullName?: string,
  nationalId?: string,
) =>
  http.get<ArrayBuffer>(path`v2.0/api/report/medicine-prescription-report/${prescriptionId}`, {
    responseType: 'arraybuffer',
    params: signedInPatient()?.encrypted ? { date_of_birth, fullName, nationalId } : undefined,
  });

type PrescriptionDocument = {
  prescriptionId: string;
  dateOfBirth?: string;
  fullName?: string;
  nationalId?: string;
};

/** @deprecated Nothing uses it; take `documentFiles`. */
export const useDownloadPrescriptionPdf = () =>
  useServerMutation({
    // The four values are passed by position and are all strings, so the compiler wouldn't notice
    // if two of them were swapped.
    mutationFn: ({ prescriptionId, dateOfBirth, fullName, nationalId }: PrescriptionDocument) =>
      DownloadPrescriptionPdfAPI(prescriptionId, dateOfBirth, fullName, nationalId),
  });
