/** A text of the server: either in the language of the request or in both. */
export type LocalizedText = string | { ar: string; en: string };

/** Server records carry more than the app reads; what is not named here is kept and passed on. */
export type PatientUser = {
  id: string;
  _id?: string;
  uniqueID?: string;
  name?: string;
  email?: string;
  mobile?: string;
  countryCode?: string;
  country?: string;
  gender?: string | null;
  age?: number;
  profile_image?: string;
  created_at?: number | string;
  communicationChannel?: string[];
  goals?: string[] | null;
  otherGoals?: string;
  joinedMaiList?: boolean;
  company?: string | null;
  halvioBusinessVerified?: boolean;
  familyCodesMaster?: boolean;
  organization?: string | null;
  guardian?: GuardianRecord | null;
  /** Identity fields, encrypted for the server while `encrypted` is set. */
  fullName?: string;
  fullNameEn?: string;
  nationalId?: string;
  date_of_birth?: string;
  encrypted?: boolean;
  nationalIdVerified?: boolean;
  isYaqeenVerified?: boolean;
  saudiVerificationSelected?: boolean;
  firstPaidAppointment?: string | null;
  /** A promo code for the first session. */
  firstTimePromo?: string;
  /** Until when that code holds, what it takes off, and how long that is in words. */
  promocodeExtraData?: {
    promocodeEndDate?: string;
    amount?: number;
    durationText?: { ar: string; en: string };
  };
  viewedGuidingTips?: boolean;
  answeredPatientSurvey?: boolean;
  hasBasicPatientProfileData?: boolean;
  hasAdditionalPatientProfileData?: boolean;
  isMoodOnboardingShown?: boolean;
  isMoodReminderEnabled?: boolean;
  /** "HH:mm" */
  moodReminderTime?: string;
  shareMoodsWithConsultant?: boolean;
  halvioPlusFlow?: string;
  sessionsFlowType?: string;
  bookingInstantFlow?: string;
  instantFlow?: string;
  autoMatchFlow?: string;
};

/** The reply of a sign-in, kept whole, with what the app adds to it. */
export type AuthSession = {
  access_token: string;
  user: PatientUser;
  hasGeneralApprovalAck?: boolean;
  hasRightsApprovalAck?: boolean;
  /** The identity fields of `user` are held in plain form on this device. */
  dataDecryptedLocally?: boolean;
  viewedGuidingTips?: boolean;
};

export type GuardianRecord = {
  name: string;
  /** Id of a relationship that the server lists; otherwise `customRelation` names it. */
  relationship?: string;
  customRelation?: string | null;
  guardianMobile: string;
  countryCode: string;
};

export type RelationshipRecord = { _id: string; name: { ar: string; en: string } };

export type FamilyMemberRecord = {
  _id: string;
  name: string;
  age?: number | string;
  gender?: 'MALE' | 'FEMALE';
  relation?: RelationshipRecord | null;
  customRelation?: string | null;
  hasBasicPatientProfileData?: boolean;
  hasAdditionalPatientProfileData?: boolean;
  hasGeneralApprovalAck?: boolean;
  hasRightsApprovalAck?: boolean;
  guardian?: GuardianRecord | null;
};

export type FollowedTopic = {
  _id: string;
  name: LocalizedText;
  icon?: string;
  color?: string;
  followersCount?: number;
  postsCount?: number;
};

/** The scoring kind of a self-assessment, under which results and reminders are filed. */
export type TestKind =
  | 'gad-test'
  | 'phq-test'
  | 'selfEsteem-test'
  | 'ocd-test'
  | 'burnout-test'
  | 'shyness-scale-test'
  | 'npd-test'
  | 'meaning-of-life-test'
  | 'psychological-wellBeing-test'
  | 'marriage-readiness-test'
  | 'marriage-problem-solving-test'
  | 'love-language-test';

/** A party of a call or a meeting, as the call engine reports it. */
export type MeetingParty = {
  uid: number;
  isOffline?: boolean;
  hasAudio?: boolean;
  hasVideo?: boolean;
};
