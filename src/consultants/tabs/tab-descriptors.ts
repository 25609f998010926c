import { strings } from '@/foundation/strings';
import { type TypeOption } from '@/consultants/list/consultant-types';

export type ConsultantsTab = {
  /** "doctors", "therapists" or the id of a consultant type. */
  name: string;
  title: string;
};

/** The pager runs from left to right in both languages, so Arabic has the first tab last. */
const inDirection = (tabs: ConsultantsTab[], rtl: boolean) => (rtl ? tabs.toReversed() : tabs);

export const consultantsTopTabs = (rtl: boolean) =>
  inDirection(
    [
      { name: 'therapists', title: strings.therapist },
      { name: 'doctors', title: strings.doctor },
    ],
    rtl,
  );

/** One tab for each type that the route names. Types that nobody knows leave the usual pair. */
export function tabsOf(routeTypes: TypeOption[], rtl: boolean) {
  if (!routeTypes.length) return consultantsTopTabs(rtl);
  return inDirection(
    routeTypes.map(({ label, value }) => ({ name: value, title: label })),
    rtl,
  );
}
