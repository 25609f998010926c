import { type AppointmentConsultant, type AppointmentRecord } from '@/foundation/store';
import {
  asFlag,
  asList,
  asLocalText,
  asMoment,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
} from '@/server/app-types';

const flags = [
  'isV3',
  'isPackage',
  'isFollowUp',
  'isInPersonSession',
  'isVelmorAppointment',
  'isConsultantPermitChat',
  'heldByConsultant',
  'goldenWarranty',
  'coveredByInsurance',
  'isInsuranceFollowUp',
  'surveyRate',
  'isRefunded',
] as const;

const numbers = ['startSlot', 'endSlot', 'duration', 'durationPercentage', 'unseenPatientChatCount'] as const;
const moments = ['end_time', 'completed_at'] as const;
const ids = ['firstCompletedPaidAppointment'] as const;

/** Reads only the fields that are there. Being missing can mean something else than being false, and null means missing. */
const readGiven = <Name extends string, Value>(
  names: readonly Name[],
  record: Fields,
  read: (value: unknown) => Value,
) =>
  Object.fromEntries(
    names
      .filter((name) => name in record)
      .map((name) => [name, record[name] == null ? undefined : read(record[name])]),
  ) as Partial<Record<Name, Value>>;

const idOf = (record: Fields) => asText(record._id) || asText(record.id);

/** The types of consultant come as records, or as an id with the name beside it. */
function readType({ typeId, typeIdName }: Fields) {
  const type = typeof typeId === 'string' ? { _id: typeId, name: typeIdName } : asRecord(typeId);
  return { ...type, _id: asText(type._id), name: asLocalText(type.name ?? typeIdName) };
}

export type SessionConsultant = AppointmentConsultant & {
  id: string;
  name: string;
  /** One text for both languages where the server has worded it already. */
  nameV2: LocalText;
  typeId: { _id: string; name: LocalText };
};

function readConsultantOf(value: unknown): SessionConsultant | null {
  const record = typeof value === 'string' ? { _id: value } : asRecord(value);
  const id = idOf(record);
  if (!id) return null;
  const nameV2 = asLocalText(record.nameV2 ?? record.name);
  return { ...record, _id: id, id, nameV2, name: asText(record.name) || nameV2.ar, typeId: readType(record) };
}

/** An appointment as the requests give it. */
export type SessionRecord = AppointmentRecord & {
  id: string;
  /** Null as long as no consultant has accepted an instant appointment. */
  consultant: SessionConsultant | null;
  acceptedMethods: string[];
};

export function readAppointment(value: unknown): SessionRecord {
  const record = asRecord(value);
  const id = idOf(record);
  return {
    ...record,
    ...readGiven(flags, record, asFlag),
    ...readGiven(numbers, record, asNumber),
    ...readGiven(moments, record, asMoment),
    ...readGiven(ids, record, asText),
    _id: id,
    id,
    consultant: readConsultantOf(record.consultant),
    acceptedMethods: asList(record.acceptedMethods, (method) => asText(method)),
  };
}
