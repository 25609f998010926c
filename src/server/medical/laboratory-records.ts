import {
  asFlag,
  asList,
  asLocalText,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
} from '@/server/app-types';
import { readTime } from '@/server/app-types/read-page';

export type LaboratoryTest = {
  _id: string;
  name: LocalText;
  description: LocalText;
  /** Riyals. Missing if the server gives none: a test without a price must not be sold for nothing. */
  originalCost?: number;
  /** File name of the result under the server's assets; empty until it is there. */
  pdfUrl: string;
};

/** Several tests that the partner laboratory sells together. */
export type ZiriduPackageRecord = {
  _id: string;
  name: LocalText;
  description: LocalText;
  notes: LocalText;
  /** Riyals, as with a test. */
  price?: number;
  /** Days until the result. */
  turnaroundTime: number;
  tests: LaboratoryTest[];
};

export type ZiriduOrderRecord = {
  _id: string;
  orderNumber: string;
  /** "pending", "accepted" or "completed". Only a pending order can be cancelled. */
  status: string;
  createdAt: string | number;
  /** Null for an order of single tests. */
  package: ZiriduPackageRecord | null;
  tests: LaboratoryTest[];
  appointments: string[];
  /** Missing if the server doesn't say it. */
  isPaid?: boolean;
  /** File name of the result of the whole order; empty until it is there. */
  fullTestResultUrl: string;
};

export type ZiriduCityRecord = { _id: string; name: string };
export type ZiriduBranchRecord = { _id: string; address: string; phone: string };

function readPrice(value: unknown) {
  const price = asNumber(value, Number.NaN);
  return price > 0 ? price : undefined;
}

function readTest(value: unknown): LaboratoryTest {
  const record = asRecord(value);
  return {
    ...record,
    _id: asText(record._id),
    name: asLocalText(record.name),
    description: asLocalText(record.description),
    originalCost: readPrice(record.originalCost),
    pdfUrl: asText(record.pdfUrl),
  };
}

export function readPackage(value: unknown): ZiriduPackageRecord {
  const record = asRecord(value);
  return {
    ...record,
    _id: asText(record._id),
    name: asLocalText(record.name),
    description: asLocalText(record.description),
    notes: asLocalText(record.notes),
    price: readPrice(record.price),
    turnaroundTime: asNumber(record.turnaroundTime),
    tests: asList(record.tests, readTest),
  };
}

/** Appointments come as ids, or as the records themselves. */
const readId = (value: unknown) => (typeof value === 'string' ? value : asText(asRecord(value)._id));

export function readOrder(value: unknown): ZiriduOrderRecord {
  const record = asRecord(value);
  return {
    ...record,
    _id: asText(record._id),
    orderNumber: asText(record.orderNumber),
    status: asText(record.status),
    createdAt: readTime(record.createdAt),
    package: asRecord(record.package)._id ? readPackage(record.package) : null,
    tests: asList(record.tests, readTest),
    appointments: asList(record.appointments, readId),
    isPaid: record.isPaid === undefined ? undefined : asFlag(record.isPaid),
    fullTestResultUrl: asText(record.fullTestResultUrl),
  };
}

const withId = (record: Fields) => ({ ...record, _id: asText(record._id) });

export const readCities = (body: unknown): ZiriduCityRecord[] =>
  asList(body, (value) => ({ ...withId(asRecord(value)), name: asText(asRecord(value).name) }));

export const readBranches = (body: unknown): ZiriduBranchRecord[] =>
  asList(body, (value) => {
    const record = asRecord(value);
    return { ...withId(record), address: asText(record.address), phone: asText(record.phone) };
  });
