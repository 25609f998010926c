import { KSA_CODE } from '@/foundation/here';
import { BannersNavigationType, BannersTypes } from '@/server/app-types';
import { type BannerRecord } from '@/server/home';
import { hasTarget } from './banner-targets';

/** An entry of the carousel. The first-visit card has no `bannerType`, only `isStatic`. */
export type BannerEntry = BannerRecord & { order: number; bannerType?: BannersTypes };

interface Sources {
  /** A list that isn't there yet is an empty one. */
  promotions?: BannerRecord[];
  banners?: BannerRecord[];
  /** Absent until they are loaded. */
  settings?: { enableZiridu: boolean; showFirstTimeGuideBanner: boolean };
  isGuest: boolean;
  /** The patient's calling code. */
  countryCode?: string;
  showsInsurance: boolean;
}

/** What has no place of its own comes after everything that has one. */
const placeOf = (index: number) => Number.MAX_SAFE_INTEGER + index;

/** The first-visit card is for the first visit: without a place it comes before all others. */
const firstVisit = (entry: BannerRecord): BannerEntry => ({
  ...entry,
  order: entry.order ?? -Infinity,
  active: true,
});

const articleKinds: string[] = [
  BannersTypes.NARCISSISM_ARTICLE,
  BannersTypes.NARCISSISM_RELATIONSHIP_ASSESSMENT,
];
export const articleKind = ({ type }: BannerRecord) =>
  articleKinds.includes(type) ? (type as BannersTypes) : undefined;

function fromPromotion(entry: BannerRecord, index: number): BannerEntry {
  if (entry.isStatic) return firstVisit(entry);
  return {
    ...entry,
    // In this list 0 is what the server writes for "none".
    order: entry.order || placeOf(index),
    bannerType: articleKind(entry) ?? BannersTypes.PROMOTIONS,
  };
}

function fromBanner(entry: BannerRecord, index: number, hasSettings: boolean): BannerEntry {
  if (entry.isStatic) return firstVisit(entry);
  const order = entry.order ?? placeOf(index);
  if (entry.halvioPlus && hasSettings) {
    return { ...entry, order, active: true, bannerType: BannersTypes.HALVIO_PLUS };
  }
  return { ...entry, order, bannerType: articleKind(entry) ?? BannersTypes.BANNERS };
}

/** The home carousel: promotions and banners in one order, without those that are not for this patient. */
export function mergeHomeBanners(sources: Sources): BannerEntry[] {
  const { promotions = [], banners = [], settings, isGuest, countryCode, showsInsurance } = sources;
  const isSaudi = countryCode === KSA_CODE;

  const offered = promotions
    .filter(({ isOutsideKSA }) => !isOutsideKSA || !isSaudi)
    .map(fromPromotion)
    .filter(({ active, isActive }) => active || isActive);
  const hasFirstVisit = offered.some(({ isStatic }) => isStatic);
  const shown = banners
    .map((entry, index) => fromBanner(entry, index, Boolean(settings)))
    .filter(({ active, isStatic }) => active && !(isStatic && hasFirstVisit));

  const { Ziridu, Insurance, PatientReferral } = BannersNavigationType;
  const isForPatient = ({ type, isStatic, halvioPlus }: BannerEntry) => {
    if (type === Ziridu && !isGuest && !(isSaudi && settings?.enableZiridu)) return false;
    if (type === Insurance && !showsInsurance) return false;
    if (isStatic && !settings?.showFirstTimeGuideBanner) return false;
    return !isGuest || !(type === PatientReferral || isStatic || halvioPlus);
  };
  return [...offered, ...shown]
    .filter((entry) => isForPatient(entry) && (entry.bannerType !== BannersTypes.BANNERS || hasTarget(entry)))
    .toSorted((one, other) => one.order - other.order || 0);
}
