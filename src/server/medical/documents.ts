import {
  asList,
  asLocalText,
  asNumber,
  asRecord,
  asText,
  type LocalText,
  type MedicalRecordRequestStatus,
} from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage, readTime } from '@/server/app-types/read-page';
import {
  fetchPage,
  keyOf,
  pageUnlessLast,
  privateReply,
  usePagedQuery,
  useServerMutation,
} from '@/server/query';

type AppointmentFile = {
  /** A whole address, or a file name under the server's assets. */
  uri: string;
  /** Empty where the file has none. */
  name: string;
  /** Bytes; 0 where the server gives none. */
  size: number;
};

/** The files that were shared in one appointment. */
export type AppointmentFilesEntry = {
  _id: string;
  appointment: {
    /** "scheduled". Anything else is an instant appointment. */
    type: string;
    uniqueID: string;
    date: string | number;
    consultant: { nameV2: LocalText };
  } | null;
  files: AppointmentFile[];
};

function readSession(value: unknown): AppointmentFilesEntry['appointment'] {
  const record = asRecord(value);
  const consultant = asRecord(record.consultant);
  return {
    ...record,
    type: asText(record.type),
    uniqueID: asText(record.uniqueID),
    date: readTime(record.date),
    consultant: { ...consultant, nameV2: asLocalText(consultant.nameV2 ?? consultant.name) },
  };
}

function readFile(value: unknown): AppointmentFile {
  const record = asRecord(value);
  return { ...record, uri: asText(record.uri), name: asText(record.name), size: asNumber(record.size) };
}

function readFilesEntry(value: unknown): AppointmentFilesEntry {
  const record = asRecord(value);
  return {
    ...record,
    _id: asText(record._id),
    appointment: record.appointment ? readSession(record.appointment) : null,
    files: asList(record.files, readFile),
  };
}

export const getAppointmentFilesAPI = async (page: number) =>
  readPage(
    (await http.get<unknown>(path`api/appointment-files?&page=${page}&limit=10`)).data,
    readFilesEntry,
  );

export const appointmentsWithFilesKey = keyOf('myFiles');

export const useGetAppointmentsWithFiles = () =>
  usePagedQuery({
    queryKey: appointmentsWithFilesKey(),
    loadPage: getAppointmentFilesAPI,
    nextPage: pageUnlessLast,
    meta: privateReply,
  });

/** The request of a patient for a consultant's report. */
export type MedicalReportRequestRecord = {
  _id: string;
  status: MedicalRecordRequestStatus;
  createdAt: string | number;
  appointment: AppointmentFilesEntry['appointment'];
  /** The id that the finished report is downloaded by; empty until there is one. */
  response: string;
};

function readReportRequest(value: unknown): MedicalReportRequestRecord {
  const record = asRecord(value);
  // Some replies have the first of these names for a finished report.
  const finished = [record.respondId, record.respond, record.response];
  return {
    ...record,
    _id: asText(record._id),
    status: asText(record.status) as MedicalRecordRequestStatus,
    createdAt: readTime(record.createdAt),
    // The appointment may be only an id, which leaves nothing to show.
    appointment: asRecord(record.appointment).type ? readSession(record.appointment) : null,
    response: finished.map((one) => asText(one) || asText(asRecord(one)._id)).find(Boolean) ?? '',
  };
}

export const medicalReportsKey = keyOf('MedicalReports');

export const useMedicalReports = () =>
  usePagedQuery({
    queryKey: medicalReportsKey(),
    loadPage: (page) => fetchPage('v2.0/api/appointments/medical-records-requests', page),
    shape: readReportRequest,
    meta: privateReply,
  });

export const medicalReportApi = async (appointmentId: string) =>
  (await http.post<unknown>(path`v2.0/api/appointments/${appointmentId}/medical-records-requests`)).data;

export const useMedicalReportRequest = ({ appointmentId }: { appointmentId: string }) =>
  useServerMutation({ mutationFn: () => medicalReportApi(appointmentId) });
