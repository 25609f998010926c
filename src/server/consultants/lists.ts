import { useUserId } from '@/foundation/here';
import { type LanguageCode, strings } from '@/foundation/strings';
import { asList, asNumber, asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { fetcher, fetchPage, keyOf, usePagedQuery, useServerQuery } from '@/server/query';
import { type ConsultantRecord, readConsultant } from './consultant-record';
import { readPage } from '@/server/app-types/read-page';
import { pictureAddress } from './picture-address';

/** The lists of these consultants show texts of one language and whole addresses. */
const inLanguage = (consultant: ConsultantRecord, language: LanguageCode = strings.getLanguage()) => ({
  ...consultant,
  profile_image: pictureAddress(consultant.profile_image),
  typeName: consultant.typeId.name[language] || consultant.type,
  aboutMe: consultant.aboutMeV2[language],
  name: consultant.nameV2[language],
});

export async function getFreeConsultants() {
  const { data } = await http.get<unknown>('api/appointments/free-appointments/consultants');
  const { result } = asRecord(data);
  if (!Array.isArray(result)) throw new Error('no-data');
  return asList(result, readConsultant);
}

const asFreeEntries = (consultants: ConsultantRecord[]) =>
  consultants.map((consultant) => ({
    isFreeConsultants: true,
    _id: consultant._id,
    consultant: inLanguage(consultant),
  }));

/** Consultants with a free session. Screens that can show others too ask only when they were opened for these. */
export const useFreeConsultants = (enabled = true) =>
  useServerQuery({
    queryKey: ['free-consultants'],
    queryFn: getFreeConsultants,
    enabled,
    select: asFreeEntries,
  });

/** @deprecated Nothing uses it; take `useFindConsultantsCompany`. */
export const getConsultantsApi = async () =>
  readPage((await http.get<unknown>('api/consultants/business-consultants')).data, readConsultant);

const asCompanyEntries = ({ data }: { data: ConsultantRecord[] }) =>
  data.map((consultant) => ({ consultant: inLanguage(consultant) }));

export const companyConsultantsKey = keyOf('company-consultants');

/** @deprecated Nothing uses it; take `useFindConsultantsCompany`. */
export const useCompanyConsultants = () =>
  useServerQuery({
    queryKey: companyConsultantsKey(),
    queryFn: getConsultantsApi,
    select: asCompanyEntries,
  });

type CompanySearch = { enabled: boolean; lang: LanguageCode; search: string };

export const useFindConsultantsCompany = ({ enabled, lang, search }: CompanySearch) =>
  usePagedQuery({
    queryKey: companyConsultantsKey('by-name', search),
    loadPage: (page) => fetchPage(path`api/consultants/business-consultants?name=${search}`, page),
    enabled,
    shape: (consultant: unknown) => ({ consultant: inLanguage(readConsultant(consultant), lang) }),
  });

const version3 = { headers: { apiversion: 'v3' } };

export async function searchConsultants(name: string, page = 1) {
  const address = path`api/consultants/types?name=${name}&page=${page}&limit=10`;
  return readPage((await http.get<unknown>(address, version3)).data, readConsultant);
}

const readPicture = (consultant: unknown) => ({
  profile_image: pictureAddress(asText(asRecord(consultant).profile_image)),
  profile_image_hash: asText(asRecord(consultant).profile_image_hash),
});

/**
 * A few faces, and how many consultants there are in all.
 * @deprecated Nothing uses it; take `useRecentConsultants`.
 */
export const getConsultantsImages = async () =>
  (await http.get<unknown>('api/consultants/types', { params: { page: 0, limit: 5 }, ...version3 })).data;

const readImages = (body: unknown) => ({
  count: asNumber(asRecord(body).totalCount),
  images: readPage(body, readPicture).data,
});

/** @deprecated Nothing uses it; take `useRecentConsultants`. */
export const useConsultantsImages = () =>
  useServerQuery({ queryKey: ['consultant-images'], queryFn: getConsultantsImages, select: readImages });

const readOnline = (body: unknown) => ({
  onlineConsultants: asList(asRecord(body).onlineConsultants, readPicture),
});

/** The pictures of consultants who are online now. */
export const useRecentConsultants = () =>
  useServerQuery({
    queryKey: ['recent-consultants'],
    queryFn: () => fetcher('api/consultants/recent'),
    enabled: Boolean(useUserId()),
    select: readOnline,
  });
