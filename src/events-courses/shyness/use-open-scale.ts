/*
 * Returns a function that reports the opening of an assessment and then navigates through the `go`
 * it was given, so that callers choose between push and replace.
 */
import { scaleIntro } from '@/assessments';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useColors } from '@/foundation/theme';

type IntroParams = NonNullable<ReactNavigation.RootParamList['toMyGAD']>;

/** Leads to the shyness scale, in the way that `go` knows. */
export function useOpenScale(go: (name: 'toMyGAD', params: IntroParams) => void) {
  const colors = useColors();
  return () => {
    report(homeEvents.serviceOpened, { type: 'Assessment' });
    // The colour comes after the spread and so wins over one from `scaleIntro`.
    go('toMyGAD', { ...scaleIntro('shyness'), color: colors['Support-3/Base'] });
  };
}
