import { asNumber, asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { mapped } from '@/server/failures';
import {
  keyOf,
  useCustomMutation,
  useCustomQuery,
  useScrollInfiniteQuery,
  useServerQuery,
} from '@/server/query';
import { readBranches, readCities, readOrder, readPackage } from './laboratory-records';

const LABORATORY = 'v2.0/api/ziridu';

export const GetMedicalTestsApi = async (page = 1) =>
  readPage((await http.get<unknown>(path`v2.0/api/ziridu/orders?page=${page}&limit=10`)).data, readOrder);

/** How many orders wait for their result. */
export async function GetMedicalTestsCount(): Promise<number> {
  const { data } = await http.get<unknown>(`${LABORATORY}/orders?page=1&limit=1&status=pending`);
  return asNumber(asRecord(data).totalCount);
}

export const medicalTestCountKey = keyOf('MedicalTestCount');

export function useMedicalTestCount(enabled: boolean) {
  const { data, isLoading } = useServerQuery({
    queryKey: medicalTestCountKey(),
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
  useScrollInfiniteQuery({
    url: path`v2.0/api/ziridu/orders?appointment=${appointmentId}&status=completed`,
    shape: readOrder,
  });

export const useZiriduMedicalTestPackage = () =>
  useScrollInfiniteQuery({ url: `${LABORATORY}/packages`, shape: readPackage });

const readWholePackage = (body: unknown) => readPackage(asRecord(body).package);

export const useZiriduMedicalTestPackageDetails = ({ packageId }: { packageId?: string | null }) =>
  useCustomQuery({
    url: path`v2.0/api/ziridu/packages/${packageId ?? ''}`,
    dependedParams: packageId ? [packageId] : [],
    enabled: Boolean(packageId),
    option: { select: readWholePackage },
  });

export const useZiriduCities = () =>
  useCustomQuery({ url: `${LABORATORY}/cities?ignoreLimit=true`, option: { select: readCities } });

export const useZiriduBranchesByCityName = ({ cityName }: { cityName?: string | null }) =>
  useCustomQuery({
    url: path`v2.0/api/ziridu/branches?city=${cityName ?? ''}&ignoreLimit=true`,
    enabled: Boolean(cityName),
    option: { select: readBranches },
  });

type Cancellation = { id: string; body: { reason: string } };

export async function deleteZiriduApi({ inputs }: { inputs: Cancellation }) {
  const address = path`v2.0/api/ziridu/orders/${inputs.id}`;
  return (await mapped(http.delete<unknown>(address, { data: inputs.body }))).data;
}

export const useDeleteZiridu = () =>
  useCustomMutation({ url: 'DELETE_ZIRIDU', api: deleteZiriduApi, retryCount: 0 });
