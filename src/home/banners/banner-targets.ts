import { scaleIntro } from '@/assessments';
import { isSafeLink } from '@/platform/links';
import { BannersNavigationType, TEST_TYPE } from '@/server/app-types';
import { type BannerRecord } from '@/server/home';

/** The scales by the names that links give them. */
const scales = new Map<string, string>([
  [TEST_TYPE.BURNOUT_TEST, 'burnout'],
  [TEST_TYPE.GAD_TEST, 'gad'],
  [TEST_TYPE.OCD_TEST, 'OCD'],
  [TEST_TYPE.PHQ_TEST, 'phq'],
  [TEST_TYPE.SELF_ESTEEM_TEST, 'SelfEsteem'],
  [TEST_TYPE.SHYNESS_SCALE_TEST, 'shyness'],
  [TEST_TYPE.NRS_TEST, 'npd'],
  [TEST_TYPE.LIFE_MEANING_TEST, 'meaning-of-life'],
  [TEST_TYPE.PSYCHOLOGICAL_WELLBEING_TEST, 'psychological-wellbeing'],
]);

/** What the introduction of a banner's scale is opened with. */
export const introOf = ({ testType }: BannerRecord) => scaleIntro(scales.get(testType) ?? '');

/** A banner that names what it opens, but not which one, would be a dead end. */
export function hasTarget(banner: BannerRecord): boolean {
  const { URL, ConsultantProfile, Course, Event, Program, Test } = BannersNavigationType;
  const { type } = banner;
  if (type === URL) return isSafeLink(banner.url);
  if (type === ConsultantProfile) return banner.consultant !== '';
  if (type === Course) return banner.course !== '';
  if (type === Event) return banner.event !== '';
  if (type === Program) return banner.program !== '';
  return type !== Test || scales.has(banner.testType);
}
