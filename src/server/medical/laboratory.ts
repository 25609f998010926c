import { asNumber, asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { isGone, isUncertain, mapped, settled } from '@/server/failures';
import {
  fetcher,
  fetchPage,
  keyOf,
  privateReply,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { getInfiniteCachedData, setInfiniteCachedData } from '@/ui-kit/cache-editing';
import {
  readBranches,
  readCities,
  readOrder,
  readPackage,
  type ZiriduOrderRecord,
} from './laboratory-records';

const LABORATORY = 'v2.0/api/ziridu';

export const GetMedicalTestsApi = async (page = 1) =>
  readPage((await http.get<unknown>(path`v2.0/api/ziridu/orders?page=${page}&limit=10`)).data, readOrder);

export const medicalTestsKey = keyOf('MedicalTests');

/** The patient's orders, the newest first. */
export const useGetMedicalTests = (onError?: (error: unknown) => void, enabled = true) =>
  usePagedQuery({
    queryKey: medicalTestsKey(),
    loadPage: GetMedicalTestsApi,
    enabled,
    onError,
    meta: privateReply,
  });

/** How many orders wait for their result. */
export async function GetMedicalTestsCount(): Promise<number> {
  const { data } = await http.get<unknown>(`${LABORATORY}/orders?page=1&limit=1&status=pending`);
  return asNumber(asRecord(data).totalCount);
}

export function useMedicalTestCount(enabled: boolean) {
  const { data, isLoading } = useServerQuery({
    queryKey: ['MedicalTestCount'],
    queryFn: GetMedicalTestsCount,
    enabled,
  });
  return { data, isLoading };
}

export async function getZiriduOrderyId(orderId: string) {
  const { order } = asRecord((await http.get<unknown>(path`v2.0/api/ziridu/orders/${orderId}`)).data);
  return { order: order ? readOrder(order) : null };
}

/** The orders of an appointment whose results are there. */
export const useAppointmentMedicalTest = ({ appointmentId }: { appointmentId: string }) =>
  usePagedQuery({
    queryKey: ['appointment-tests', appointmentId],
    loadPage: (page) =>
      fetchPage(path`v2.0/api/ziridu/orders?appointment=${appointmentId}&status=completed`, page),
    shape: readOrder,
    meta: privateReply,
  });

export const useZiriduMedicalTestPackage = () =>
  usePagedQuery({
    queryKey: ['test-packages'],
    loadPage: (page) => fetchPage(`${LABORATORY}/packages`, page),
    shape: readPackage,
  });

const readWholePackage = (body: unknown) => readPackage(asRecord(body).package);

export const useZiriduMedicalTestPackageDetails = ({ packageId }: { packageId?: string | null }) =>
  useServerQuery({
    queryKey: ['test-package', packageId],
    queryFn: () => fetcher(path`v2.0/api/ziridu/packages/${packageId ?? ''}`),
    enabled: Boolean(packageId),
    select: readWholePackage,
  });

export const useZiriduCities = () =>
  useServerQuery({
    queryKey: ['laboratory-cities'],
    queryFn: () => fetcher(`${LABORATORY}/cities?ignoreLimit=true`),
    select: readCities,
  });

export const useZiriduBranchesByCityName = ({ cityName }: { cityName?: string | null }) =>
  useServerQuery({
    queryKey: ['laboratory-branches', cityName],
    queryFn: () => fetcher(path`v2.0/api/ziridu/branches?city=${cityName ?? ''}&ignoreLimit=true`),
    enabled: Boolean(cityName),
    select: readBranches,
  });

type Cancellation = { id: string; body: { reason: string } };

export async function deleteZiriduApi({ id, body }: Cancellation) {
  return (await mapped(http.delete<unknown>(path`v2.0/api/ziridu/orders/${id}`, { data: body }))).data;
}

async function isOrderGone(id: string) {
  try {
    return (await getZiriduOrderyId(id)).order ? undefined : true;
  } catch (failure) {
    if (isGone(failure)) return true;
    throw failure;
  }
}

const reloadOrders = () => void queryClient.invalidateQueries({ queryKey: medicalTestsKey() });

async function cancelOrder(cancellation: Cancellation) {
  const { id } = cancellation;
  try {
    await settled(deleteZiriduApi(cancellation), {
      find: () => isOrderGone(id),
      mayHideYes: (failure) => isGone(failure) || isUncertain(failure),
    });
    leaveOut(id);
  } finally {
    // After a refusal the list is out of date, and after a cancelled order its pages have moved by one.
    reloadOrders();
  }
}

/** Removes an order from the list until that has been read again. */
function leaveOut(orderId: string) {
  const entry = { queryClient, queryKey: medicalTestsKey() };
  const { cachedData, cachedPages } = getInfiniteCachedData<ZiriduOrderRecord>(entry);
  const left = cachedPages?.map((page) => page.filter(({ _id }) => _id !== orderId));
  setInfiniteCachedData({ ...entry, cachedData, cachedPages: left });
}

/** Cancels an order that still waits for its result. */
export const useDeleteZiridu = () =>
  useServerMutation({ mutationKey: ['DELETE_ZIRIDU'], mutationFn: cancelOrder });
