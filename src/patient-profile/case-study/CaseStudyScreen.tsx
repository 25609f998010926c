import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { Content } from './Content';

/** The case study as a screen of its own. */
export default function CaseStudyScreen() {
  const navigation = useRootNavigation();
  const { memberId } = useRouteParams<'case-study'>();
  usePageTitle(strings.caseStudy);
  return (
    <AppScreenContainer bottomInsets={useCustomInsets().bottom}>
      <AboveKeyboard>
        <Content key={memberId} memberId={memberId} onClose={() => navigation.goBack()} />
      </AboveKeyboard>
    </AppScreenContainer>
  );
}
