import { envConfig } from '@/foundation/env-config';
import { slotInServerTime } from '@/foundation/schedule';
import { type SearchSelection, type ConsultantSearch } from './search-types';

/** A search with what the list's route and the patient add to it. */
export type ConsultantRequest = ConsultantSearch & {
  page?: number;
  /** The name that the list is cached under. Two of the names split consultants into doctors and others. */
  listKey?: string;
  isDoctors?: boolean;
  selection?: SearchSelection | null;
  isCompanyConsultants?: boolean;
  selfDevelopment?: boolean;
  isCoupleTherapy?: boolean;
  /** Consultants to a page where the selection doesn't say. */
  limit?: number;
};

/** The query as it is sent. */
export type ConsultantSearchParams = Record<string, string | number>;

const flag = (isSet: unknown) => (isSet ? 'true' : undefined);
const joined = (values: readonly string[] | undefined) => values?.join(',');

/** Later parameters replace earlier ones of the same name, unless they have no value. */
const given = (fields: Record<string, string | number | null | undefined>): ConsultantSearchParams =>
  Object.fromEntries(
    Object.entries(fields).filter((field): field is [string, string | number] => (field[1] ?? '') !== ''),
  );

/** Turns a minute of a day on this device's clock into the server's day and minute. */
function inServerTime(day: Date, minute: number) {
  const name = Date.UTC(day.getFullYear(), day.getMonth(), day.getDate());
  const dateValue = new Date(name).toISOString();
  return slotInServerTime({ dateValue, fromValue: minute, toValue: minute });
}

function orderParams({ sortBy }: ConsultantRequest) {
  const insured = sortBy?.insuranceConsultants;
  return given({
    sortByCost: sortBy?.cost,
    sortByRate: sortBy?.rate,
    sortByFavCount: sortBy?.favCount,
    ...(insured && { coversInsurance: 'true', cchi: insured.cchi, adult: insured.adult?.toString() }),
  });
}

function momentParams({
  date,
  slot,
  nearestIdleTimeDate,
  nearestIdleTimeSlot,
}: ConsultantRequest): ConsultantSearchParams {
  if (date && typeof slot === 'number') return inServerTime(date, slot);
  if (!nearestIdleTimeDate || typeof nearestIdleTimeSlot !== 'number') return {};
  const server = inServerTime(nearestIdleTimeDate, nearestIdleTimeSlot);
  return { nearestIdleTimeSpecificDate: server.date, nearestIdleTimeSpecificSlot: server.slot };
}

function windowParams({ selectedTimeSlots: [first, second] = [] }: ConsultantRequest) {
  const start = first?.slots[0];
  if (!start) return {};
  const end = second?.slots[0];
  return given({
    date: new Date(start.dateValue).toISOString(),
    startSlot: start.slot[0],
    endSlot: (end ?? start).slot[1],
    endSlotDate: end && new Date(end.dateValue).toISOString(),
  });
}

function durationParams(request: ConsultantRequest): ConsultantSearchParams {
  const { acceptedDuration, idleDuration, date, nearestIdleTimeEndDate, nearestIdleTimeDate } = request;
  if (acceptedDuration && date) return { acceptedDuration };
  return idleDuration && (nearestIdleTimeEndDate || nearestIdleTimeDate) ? { idleDuration } : {};
}

/** The server compares prices of an hour. */
function budgetParams({ budget = [], selectedDuration }: SearchSelection): ConsultantSearchParams {
  if (budget.length < 2) return {};
  const hourly = (price: number) => (price * 60) / (selectedDuration || 30);
  return { min_cost: hourly(Math.min(...budget)), max_cost: hourly(Math.max(...budget)) };
}

const selectionParams = (selection: SearchSelection) => ({
  ...given({
    acceptedLanguage: selection.language,
    speciality: selection.speciality,
    types: selection.typeId,
    subTypeId: selection.subTypeId,
    subcategories: joined(selection.subcategory),
    subTypes: joined(selection.subTypes),
    businessType: joined(selection.businessType),
    gender: selection.gender,
  }),
  ...budgetParams(selection),
});

/** Employees pay other prices, and the server has other names for their bounds. */
function forEmployees({
  min_cost: minEmployeeCost,
  max_cost: maxEmployeeCost,
  ...params
}: ConsultantSearchParams): ConsultantSearchParams {
  return {
    ...params,
    isEmployee: 'true',
    ...(minEmployeeCost && { minEmployeeCost }),
    ...(maxEmployeeCost && { maxEmployeeCost }),
  };
}

/** With any of these, doctors and others come as one list. Screens also ask this before they offer both. */
export const isOneListForAll = (request: ConsultantRequest) =>
  Boolean(
    request.name ||
    request.selection ||
    request.subcategory ||
    request.isCompanyConsultants ||
    request.isOffer50Discount ||
    request.selfDevelopment ||
    request.isCoupleTherapy ||
    request.promotionId ||
    request.nearestIdleTimeStartDate ||
    request.nearestIdleTimeEndDate ||
    request.nearestIdleTimeDate ||
    request.nearestIdleTimeSlot ||
    request.idleDuration ||
    request.date ||
    request.slot ||
    request.hideTabs ||
    request.tabTypeId ||
    request.canHavePackageAppointments ||
    request.selectedTimeSlots?.length ||
    request.sortBy?.insuranceConsultants ||
    request.isHalvioPlusConsultants ||
    request.insuranceData?.coversInsurance,
  );

function typeParams(request: ConsultantRequest): ConsultantSearchParams {
  const isSplit = request.listKey === 'doctors-list' || request.listKey === 'specialists-list';
  if (!isSplit || isOneListForAll(request)) return {};
  return { type: request.isDoctors ? 'doctor' : 'specialist' };
}

/** The query of the consultant search. What was selected on the filter screen counts more than the chips. */
export function consultantSearchParams(request: ConsultantRequest): ConsultantSearchParams {
  const { selection, insuranceData, nearestIdleTimeStartDate, nearestIdleTimeEndDate } = request;
  const tabTypeId = nearestIdleTimeStartDate ? undefined : request.tabTypeId;
  const hasWindow = nearestIdleTimeStartDate && nearestIdleTimeEndDate;
  const params: ConsultantSearchParams = {
    page: request.page || 1,
    limit: selection?.limit ?? request.limit ?? 20,
    ...given({
      subClinics: request.subClinics,
      mainClinics: request.subClinics ? undefined : request.mainClinics,
      text: request.name,
      subcategory: request.subcategory,
      businessType: request.businessType,
      types: request.typeId || tabTypeId,
      promotion: request.promotionId,
      canOffer50PercentDiscount: flag(request.isOffer50Discount),
      canShareCallLink: flag(request.isCoupleTherapy),
      isHalvioPlus: flag(request.isHalvioPlusConsultants),
      halvioBusiness: flag(request.isCompanyConsultants),
      canHavePackageAppointments: flag(request.canHavePackageAppointments),
      nearestIdleStartDate: hasWindow ? nearestIdleTimeStartDate : undefined,
      nearestIdleEndDate: hasWindow ? nearestIdleTimeEndDate : undefined,
    }),
    ...orderParams(request),
    ...momentParams(request),
    ...windowParams(request),
    ...durationParams(request),
    ...(selection && selectionParams(selection)),
    ...given({
      coversInsurance: flag(insuranceData?.coversInsurance),
      cchi: insuranceData?.cchi,
      adult: typeof insuranceData?.adult === 'boolean' ? String(insuranceData.adult) : undefined,
    }),
  };
  // Personal growth means all of these, unless the patient has chosen something in particular.
  if (request.selfDevelopment && !params.subcategory && !params.subcategories) {
    params.subcategories = envConfig.selfDevelopmentIds.join(',');
  }
  const complete = { ...params, ...typeParams(request) };
  return request.isEmployee ? forEmployees(complete) : complete;
}
