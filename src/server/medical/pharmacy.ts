import { asLocalText, asNumber, asRecord, asText, type LocalText } from '@/server/app-types';
import { http } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { extendResult, pageUnlessLast, usePagedQuery } from '@/server/query';

/** A branch of the partner pharmacy. */
export type PharmacyBranchRecord = {
  _id: string;
  storeCode: string;
  region: string;
  city: string;
  address: LocalText;
  /** The same address as one text. */
  storeAddress: string;
  /** Degrees; missing where the pharmacy gives none. */
  latitude?: number;
  longitude?: number;
};

/** A missing coordinate must not become 0, which would lead the patient into the sea. */
function asDegrees(value: unknown) {
  const degrees = asNumber(value, NaN);
  return Number.isNaN(degrees) ? undefined : degrees;
}

export function readPharmacyBranch(value: unknown): PharmacyBranchRecord {
  const record = asRecord(value);
  return {
    ...record,
    _id: asText(record._id),
    storeCode: asText(record.storeCode),
    region: asText(record.region),
    city: asText(record.city),
    address: asLocalText(record.address),
    storeAddress: asText(record.storeAddress),
    latitude: asDegrees(record.latitude),
    longitude: asDegrees(record.longitude),
  };
}

/** The server works with several chains and is told which one is meant. */
const headers = { omsname: 'durezar' };

type Degrees = number | null | undefined;

export async function getMedicationBranches(
  page = 1,
  latitude?: Degrees,
  longitude?: Degrees,
  searchText?: string,
) {
  const { data } = await http.get<unknown>('v2.0/api/medication-dispensing/branches', {
    params: { searchQuery: searchText, limit: 10, page, lat: latitude, long: longitude },
    headers,
  });
  return readPage(data, readPharmacyBranch);
}

/** The branches near a place, or all if the place is unknown. */
export function useMedicationBranches(
  searchText: string,
  latitude?: Degrees,
  longitude?: Degrees,
  enabled = true,
) {
  const result = usePagedQuery({
    queryKey: ['medication-branches', searchText, latitude, longitude],
    loadPage: (page) => getMedicationBranches(page, latitude, longitude, searchText),
    nextPage: pageUnlessLast,
    enabled,
    // The key tells where the patient is, and must not be stored.
    meta: { persist: false },
  });
  return extendResult(result, {
    get isLoading() {
      return enabled && result.isLoading;
    },
  });
}

export type MedicationOrder = {
  branchId: string;
  prescriptionId: string;
  /** The patient collects it. */
  deliveryType: 'P';
  customerName: string;
  customerPhone: string;
  storeCode: string;
  shippingAddress: { cityName: string; gpsLat?: number; gpsLon?: number };
};

/** If the reply doesn't say that the order was taken, it is thrown as it came. */
export async function placeMedicationOrderApi({ orderData }: { orderData: MedicationOrder }) {
  const address = 'v2.0/api/medication-dispensing/place-order';
  const { data } = await http.post<unknown>(address, { orderData }, { headers });
  const reply = asRecord(data);
  if (reply.success !== true) throw data;
  const { orderNo, documentNo } = asRecord(reply.data);
  return { ...reply, data: { orderNo: asText(orderNo), documentNo: asText(documentNo) } };
}
