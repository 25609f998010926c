import { type LocalSchedule } from '@/foundation/schedule';
import { type ConsultantFilterSelection as StoredSelection } from '@/foundation/store/slices/consultants-filters';
import { type PageEnvelope } from '@/server/query';
import { type ConsultantRecord } from './consultant-record';

export type SortOrder = 'ASC' | 'DESC';

/** The patient's policy, and whether it has to cover an adult. Missing until they are known. */
type InsuredPatient = { cchi?: string; adult?: boolean };

/** The state of a list's sort and insurance sheets. */
export type SortChoice = {
  cost: SortOrder | null;
  rate: SortOrder | null;
  favCount: SortOrder | null;
  /** Only consultants who accept the patient's insurance. */
  insuranceConsultants?: InsuredPatient | false;
};

export const noSortChoice: SortChoice = {
  cost: null,
  rate: null,
  favCount: null,
  insuranceConsultants: false,
};

/** What an insurance banner opens a list with. Without `coversInsurance` it only says who asks. */
export type SearchInsurance = { coversInsurance?: string; cchi?: string; adult?: boolean };

/**
 * A day or half hour in which a consultant must be free, in the server's days and minutes. A day here lies in
 * two of the server's days, unless clocks show UTC. So there are one or two entries, in the order of time.
 */
export type TimeWindow = LocalSchedule[string][];

/** The selection of the filter screen, or one that another screen makes. */
export type SearchSelection = Partial<StoredSelection> & {
  /** Consultants to a page. */
  limit?: number;
  /** The minutes that `budget` is the price for; 30 if missing. */
  selectedDuration?: number;
};

/** What a search may ask for. Everything is optional; what is missing isn't sent. */
export type ConsultantSearch = {
  sortBy?: SortChoice | null;
  /** Id of the sub-category whose chip is chosen. */
  subcategory?: string | null;
  /** What the patient typed. */
  name?: string;
  isOffer50Discount?: boolean;
  promotionId?: string | null;
  /** Milliseconds since 1970. Both have to be given. */
  nearestIdleTimeStartDate?: number | null;
  nearestIdleTimeEndDate?: number | null;
  /** Id of the business type whose chip is chosen. */
  businessType?: string | null;
  /** Id of the consultant type whose chip is chosen, or several joined by ",". */
  typeId?: string | null;
  /** The nearest free slot must be this one: a day, and a minute of it on this device's clock. */
  nearestIdleTimeDate?: Date | null;
  nearestIdleTimeSlot?: number | null;
  /** Free for so many minutes. */
  idleDuration?: number | null;
  /** Free at this minute of this day on this device's clock. */
  date?: Date | null;
  slot?: number | null;
  /** Sessions of so many minutes. */
  acceptedDuration?: number | null;
  subClinics?: string | null;
  mainClinics?: string | null;
  /** The list shows doctors and therapists together. */
  hideTabs?: boolean;
  /** The consultant type of the list's own tab. */
  tabTypeId?: string | null;
  canHavePackageAppointments?: boolean;
  isEmployee?: boolean;
  selectedTimeSlots?: TimeWindow;
  insuranceData?: SearchInsurance | null;
  isHalvioPlusConsultants?: boolean;
};

/** A record as a page brought it, with its place there from 0. */
export type PagedConsultant = ConsultantRecord & { indexForAnimation: number };

export type ConsultantListPage = PageEnvelope<PagedConsultant> & {
  data: PagedConsultant[];
  /** Names the policy that the page was asked for with. */
  asker?: string;
};
