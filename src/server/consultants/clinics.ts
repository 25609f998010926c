import { asList, asNumber, asRecord, asText, type Fields, textOf } from '@/server/app-types';
import { http, path } from '@/server/client';
import { replyOf } from '@/server/failures';
import { fetcher, fetchPage, usePagedQuery, useServerQuery } from '@/server/query';
import { readIds } from './consultant-record';
import { type PriceRange, readPriceRange } from './vocabulary';

/** Texts are in the current language: clinics are read where they are shown. */
type Clinic = {
  _id: string;
  title: string;
  description: string;
  /** Hexadecimal. */
  color: string;
  /** Markup; without it there is `icon`, a whole address. */
  svgIcon: string;
  icon: string;
  tags: { color: string; subCategory: { name: string } }[];
  subCategories: string[];
  consultantTypeIds: string[];
};

export type MainClinicRecord = Clinic & {
  subClinicCount: number;
  /** Where a clinic has prices of its own, they replace the general ones. */
  prices: PriceRange[] | undefined;
};

export type SubClinicRecord = Clinic & {
  mainClinic: Pick<Clinic, '_id' | 'title' | 'description' | 'subCategories' | 'consultantTypeIds'>;
};

/** Some lists contain whole records in place of their ids. */
const readIdList = (value: unknown) =>
  asList(value, (entry) => (typeof entry === 'string' ? entry : readIds(asRecord(entry))._id));

const readClinic = (record: Fields): Clinic => ({
  ...record,
  _id: readIds(record)._id,
  title: textOf(record.title),
  description: textOf(record.description),
  color: asText(record.color),
  svgIcon: asText(record.svgIcon),
  icon: asText(record.icon),
  tags: asList(record.tags, (tag) => {
    const { color, subCategory } = asRecord(tag);
    return { color: asText(color), subCategory: { name: textOf(asRecord(subCategory).name) } };
  }),
  subCategories: readIdList(record.subCategories),
  consultantTypeIds: readIdList(record.consultantTypeIds),
});

function readMainClinic(value: unknown): MainClinicRecord {
  const record = asRecord(value);
  return {
    ...readClinic(record),
    subClinicCount: asNumber(record.subClinicCount),
    prices: Array.isArray(record.prices) ? record.prices.map(readPriceRange) : undefined,
  };
}

function readSubClinic(value: unknown): SubClinicRecord {
  const record = asRecord(value);
  return { ...readClinic(record), mainClinic: readClinic(asRecord(record.mainClinic)) };
}

export const useMainClinics = () =>
  usePagedQuery({
    queryKey: ['main-clinics'],
    loadPage: (page) => fetchPage('v2.0/api/main-clinics', page),
    shape: readMainClinic,
  });

/** Milliseconds. Whoever has followed a link sees nothing of it until the answer comes. */
const timeout = 10_000;

/** A link names a clinic but not its kind. The reply for an unknown clinic can be empty. */
export async function getLinkedClinic(id: string): Promise<LinkedClinic> {
  try {
    const { data } = await http.get<unknown>(path`v2.0/api/main-clinics/${id}`, { timeout });
    return data ? { mainClinic: readMainClinic(data) } : {};
  } catch (failure) {
    if (!replyOf(failure)) throw failure;
    const headers = { apiversion: 'v3' };
    const { data } = await http.get<unknown>(path`v2.0/api/sub-clinics/${id}`, { headers, timeout });
    return data ? { subClinic: readSubClinic(data) } : {};
  }
}

type LinkedClinic = { mainClinic?: MainClinicRecord; subClinic?: SubClinicRecord };

/** @deprecated Nothing uses it; take `useMainClinics`. */
export const useFindMainClinicById = ({ mainClinicId }: { mainClinicId?: string | null }) =>
  useServerQuery({
    queryKey: ['main-clinic', mainClinicId],
    queryFn: () => fetcher(path`v2.0/api/main-clinics/${mainClinicId ?? ''}`),
    enabled: Boolean(mainClinicId),
    select: readMainClinic,
  });

export const useSecondaryClinics = ({ mainClinicId }: { mainClinicId: string }) =>
  usePagedQuery({
    queryKey: ['secondary-clinics', mainClinicId],
    loadPage: (page) => fetchPage(path`v2.0/api/main-clinics/${mainClinicId}/sub-clinics`, page),
    shape: readSubClinic,
  });
