import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/server/account';
import { type ConsultantQuestionRecord, useConsultantQuestions } from '@/server/consultants';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AskConsultantBottomSheet } from './AskConsultantBottomSheet';
import { ConsultantQuestionCard, ConsultantQuestionShimmerCard, NoAnswers } from './ConsultantQuestionCard';

/** All answered questions of a consultant. */
export default function ConsultantQuestionsPage() {
  return (
    <AppScreenContainer>
      <AppHeader hideBorder title={strings.patientQuestions} />
      <AskConsultantController />
    </AppScreenContainer>
  );
}

function AskConsultantController() {
  const { consultantId } = useRouteParams<'patientQuestions'>();
  return consultantId ? <PaginatedConsultantQuestionsList consultantId={consultantId} /> : null;
}

const renderQuestion = ({ item }: { item: ConsultantQuestionRecord }) => (
  <ConsultantQuestionCard item={item} />
);

function PaginatedConsultantQuestionsList({ consultantId }: { consultantId: string }) {
  const isGuest = useNoLoginUser();
  const questions = useConsultantQuestions(consultantId);
  const sheet = useSheet();
  return (
    <>
      <PagedList
        pages={questions}
        renderItem={renderQuestion}
        lineStyle={styles.line}
        placeholder={Array.from({ length: 5 }, (_, at) => (
          <View key={at} style={styles.line}>
            <ConsultantQuestionShimmerCard />
          </View>
        ))}
        empty={<NoAnswers />}
        hideIndicator
        style={styles.list}
      />
      {isGuest ? null : (
        <View style={styles.button}>
          <ActionButton btnText={strings.askConsultant} onPress={() => sheet.open()} />
        </View>
      )}
      <AskConsultantBottomSheet state={sheet} consultantId={consultantId} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  line: { paddingHorizontal: across.edge, paddingBottom: down.edge },
  button: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});
