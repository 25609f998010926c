import {
  asFlag,
  asList,
  asLocalText,
  asNumber,
  asOwnTexts,
  asRecord,
  asText,
  type LocalText,
  readAll,
} from '@/server/app-types';

const flags = [
  'enableZiridu',
  'enableFullStory',
  'enableGuestMode',
  'enablePatientReferral',
  'showReferralBanner',
  'showGuaranteeBanner',
  'freeScheduledEnabled',
  'allowGuidingConsultation',
  'enableOffer50PercentDiscount',
  'showHomeArticle',
  'showFirstTimeGuideBanner',
  'enableInsurance',
  'enableHalvioPlus',
  'showPatientSurvey',
  'forceUpdate',
] as const;

const texts = [
  'offer50PercentDiscountTitle',
  'offer50PercentDiscountSubTitle',
  'mainClinicsTitle',
  'halvioBusinessTitle',
  'halvioBusinessBody',
  'halvioPlusExpirationLabel',
  'firstAppointmentPinnedMessageTitle',
  'firstAppointmentPinnedMessageSubTitle',
  'patientSurveyTitle',
  'forceUpdateText',
] as const;

/** If one of these is missing, the app uses a text or picture of its own. */
const ownTexts = ['referralBannerText', 'halvioPlusBanners', 'orgBannerImageUrl'] as const;

/** A service that is offered without a chosen consultant. Prices are for 60 minutes. */
export type InstantServiceType = {
  tag: string;
  price: number;
  /** Before a discount; absent without one. */
  oldPrice?: number;
  /** The kind of counselling that the booking carries. */
  category: string;
};

function readInstantService(value: unknown): InstantServiceType {
  const { tag, price, oldPrice, category } = asRecord(value);
  return {
    tag: asText(tag),
    price: asNumber(price),
    oldPrice: asNumber(oldPrice) || undefined,
    category: asText(category),
  };
}

/** The server's switches and texts. A missing one counts as off or empty, but for `allowHalvioBusiness`. */
export type AppSettings = Record<(typeof flags)[number], boolean> &
  Record<(typeof texts)[number] | (typeof ownTexts)[number], LocalText> & {
    allowHalvioBusiness: boolean;
    allowedCountryCodes: string[];
    sharedPromoCodeNewAccountCashBack: number;
    sharedPromoCodeBookingCashBack: number;
    /** Minutes. */
    dismissibleDurationLimit: number;
    instantAppointmentsTypes: InstantServiceType[];
    /** Minutes. */
    instantAppointmentDuration: number;
    /** Minutes. */
    generalAppointmentDuration: number;
    /** How long, in minutes, an instant session that no consultant took can be given back. */
    instantCancelGracePeriodInMin: number;
    halvioPlusPercentage: number;
    halvioPlusPrice: { newPrice: number; oldPrice: number };
    /** Absent when top-ups bring no cashback. */
    appWalletDepositExpirationMS: number | undefined;
    patientSurveyUrl: string;
    /** Versions that must be updated while `forceUpdate` is on. */
    defectVersions: string[];
  };

export function readAppSettings(body: unknown): AppSettings {
  const record = asRecord(body);
  const price = asRecord(record.halvioPlusPrice);
  return {
    ...readAll(flags, record, asFlag),
    allowHalvioBusiness: record.allowHalvioBusiness !== false,
    ...readAll(texts, record, asLocalText),
    ...readAll(ownTexts, record, asOwnTexts),
    allowedCountryCodes: asList(record.allowedCountryCodes, (code) => asText(code)),
    sharedPromoCodeNewAccountCashBack: asNumber(record.sharedPromoCodeNewAccountCashBack),
    sharedPromoCodeBookingCashBack: asNumber(record.sharedPromoCodeBookingCashBack),
    dismissibleDurationLimit: asNumber(record.dismissibleDurationLimit),
    instantAppointmentsTypes: asList(record.instantAppointmentsTypes, readInstantService),
    instantAppointmentDuration: asNumber(record.instantAppointmentDuration, 30),
    generalAppointmentDuration: asNumber(record.generalAppointmentDuration, 15),
    instantCancelGracePeriodInMin: asNumber(record.instantCancelGracePeriodInMin, 60),
    halvioPlusPercentage: asNumber(record.halvioPlusPercentage),
    halvioPlusPrice: { newPrice: asNumber(price.newPrice), oldPrice: asNumber(price.oldPrice) },
    appWalletDepositExpirationMS: asNumber(record.appWalletDepositExpirationMS) || undefined,
    patientSurveyUrl: asText(record.patientSurveyUrl),
    defectVersions: asList(record.defectVersions, (version) => asText(version)),
  };
}
