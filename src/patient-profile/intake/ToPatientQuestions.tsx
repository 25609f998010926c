import { recordedAs, report } from '@/foundation/analytics';
import { patientProfileEvents } from '@/foundation/analytics/events/patient-profile';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { PageContainer } from '@/shared/questions/QuestionPages';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { Introduction } from '../answers/Introduction';
import { QuestionFooter } from '../answers/QuestionFooter';

/** Comes before the personal questions. */
export default function ToPatientQuestions() {
  const navigation = useRootNavigation();
  usePageTitle(strings.importance_of_questions);
  const start = () => {
    report(patientProfileEvents.questionsStarted);
    // Replaced, so that the way back from the questions doesn't come to this page again.
    navigation.replace('patient-questions');
  };
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <PageContainer>
        <Introduction aria-level={1} title={strings.importance_of_questions} />
      </PageContainer>
      <QuestionFooter
        progress={0}
        label={strings.start}
        tag={recordedAs('Profile_Filling_Started')}
        onPress={start}
      />
    </AppScreenContainer>
  );
}
