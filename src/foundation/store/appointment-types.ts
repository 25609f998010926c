import { type ColorName } from '@/foundation/theme';
import { type LocalizedText } from './types';

export type AppointmentConsultant = {
  _id: string;
  id?: string;
  name?: string;
  nameV2?: LocalizedText;
  /** File name under the server's assets. */
  profile_image?: string;
  profile_image_hash?: string;
  typeId?: string | { _id?: string; name?: LocalizedText };
  typeIdName?: string;
  workCountries?: string[];
  acceptedDuration?: { _id?: string; name?: LocalizedText; duration?: number }[];
  acceptedMethod?: { _id?: string; name?: LocalizedText; tag?: string }[];
  /** Price of 60 minutes. */
  cost?: number | string;
  costValue?: number | string;
  speciality?: string;
};

/** The insurance request behind an unpaid insured appointment. */
export type InsuranceRequestItem = {
  _id?: string;
  medicalService?: { durationId?: { _id: string } } & InsuredShare;
} & InsuredShare;

/** In riyals with the tax, and the tax in it. */
type InsuredShare = { patientShare?: number; taxPercent?: number };

/** An appointment as the server gives it; fields not named here are kept and passed on. */
export type AppointmentRecord = {
  _id: string;
  /** The same id, as the realtime status and the call screens use it. */
  id?: string;
  /** The number shown to the patient. */
  uniqueID?: string;
  /** Absent while no consultant has accepted an instant appointment. */
  consultant?: AppointmentConsultant | null;
  type?: 'scheduled' | 'instant';
  /** "pending", "on-going", "completed", "cancelled", "transferred", "expired"; others are shown as they come. */
  status?: string;
  appointment_status?: 'is-paid' | 'un-paid';
  tag?: string;
  isV3?: boolean;
  dateV3?: string;
  /** `isV3`: minutes of `dateV3`, or milliseconds above 1440; older: "hh:mm A", or milliseconds above 24. */
  start_time?: number | string;
  date?: string | number;
  /** Minutes of `dateV3`. */
  startSlot?: number;
  endSlot?: number;
  /** Milliseconds since 1970, as `completed_at`. */
  end_time?: number;
  duration?: number;
  /** How much of the booked time the session lasted. */
  durationPercentage?: number;
  completed_at?: number;
  created_at?: number | string;
  category?: string;
  isPackage?: boolean;
  isFollowUp?: boolean;
  isInPersonSession?: boolean;
  /** A reassurance appointment. */
  isVelmorAppointment?: boolean;
  isConsultantPermitChat?: boolean;
  heldByConsultant?: boolean;
  goldenWarranty?: boolean;
  /** The id of the first appointment that the patient paid for and completed. */
  firstCompletedPaidAppointment?: string;
  coveredByInsurance?: boolean;
  isInsuranceFollowUp?: boolean;
  insurancePreAuthRequestStatus?: 'pending' | 'approved' | 'rejected';
  insurancePreAuthRequestRejectionReason?: string;
  insuranceRequestItem?: InsuranceRequestItem | null;
  rate?: { rate?: number; details?: string } | null;
  surveyRate?: boolean;
  /** The consultant's written recommendations, not the medicine prescription. */
  perscription?: { perscription?: string } | null;
  medicinePrescription?: string | null;
  program?: { _id: string; name?: LocalizedText; chatOpeningText?: LocalizedText } | null;
  progSubscription?: string | null;
  unseenPatientChatCount?: number;
  familyMember?: string | null;
  companyId?: string | null;
  acceptedMethods?: string[];
  /** Set while an instant appointment moves to another consultant. */
  instantTransfer?: unknown;
  consultantSentMessage?: boolean;
  isRefunded?: boolean;
};

export type AppointmentLabels = {
  dataAndTimeLabel: string;
  durationLabel: string;
  categoryLabel: string;
  packageLabel: string;
  statusLabel: string;
  statusSubtitle: string;
  statusSubtitleColor: ColorName;
};

export type FormattedAppointment<Record = AppointmentRecord> = Record & AppointmentLabels;

export type MedicinePrescription = { _id: string; hasDispensingOrderRequest?: boolean };

type AppointmentPrescriptionRecord = {
  data: MedicinePrescription | null;
  isLoading: boolean;
  isError?: boolean | null;
};

/** The appointment open in details or chat. */
export type CurrentAppointment = FormattedAppointment & { prescription?: AppointmentPrescriptionRecord };

/** The appointment of a call, with the texts that the call screens show. */
export type CallAppointment = AppointmentRecord &
  Partial<AppointmentLabels> & {
    endMessage?: string;
    consultantName?: string;
    consultantImage?: string | null;
    consultantImageHash?: string;
  };
