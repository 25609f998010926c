import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/server/account';
import { useConsultantQuestions } from '@/server/consultants';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { SectionProblem } from '../reviews/SectionProblem';
import { AskConsultantBottomSheet } from './AskConsultantBottomSheet';
import { ConsultantQuestionCard, ConsultantQuestionShimmerCard, NoAnswers } from './ConsultantQuestionCard';
/** Pushes about a new answer reset the list of this length. */
const SHOWN = 3;

/** The first answered questions on a consultant's profile, or the invitation to ask one. */
export function ProfileConsultantQuestionController({ consultantId }: { consultantId: string }) {
  const sheet = useSheet();
  return (
    <View>
      <ConsultantQuestionsList
        consultantId={consultantId}
        limit={SHOWN}
        onOpenBottomSheet={() => sheet.open()}
      />
      <AskConsultantBottomSheet state={sheet} consultantId={consultantId} />
    </View>
  );
}

interface ConsultantQuestionsListProps {
  consultantId: string;
  limit: number;
  onOpenBottomSheet: () => void;
}

function ConsultantQuestionsList({ consultantId, limit, onOpenBottomSheet }: ConsultantQuestionsListProps) {
  const isGuest = useNoLoginUser();
  const { data, isError, isPaused, refetch } = useConsultantQuestions(consultantId, limit);
  const cards = () => {
    if (data?.length) return data.map((item) => <ConsultantQuestionCard key={item._id} item={item} />);
    if (data) return isGuest ? <NoAnswers /> : <AskQuestionCard onOpenBottomSheet={onOpenBottomSheet} />;
    if (isError || isPaused) return <SectionProblem isPaused={isPaused} refetch={refetch} />;
    return <ConsultantQuestionShimmerCard />;
  };
  return (
    <>
      <PatientQuestionsTitle isSeeMore={Boolean(data?.length)} consultantId={consultantId} />
      <View style={styles.cards}>{cards()}</View>
    </>
  );
}

function PatientQuestionsTitle({ isSeeMore, consultantId }: { isSeeMore: boolean; consultantId: string }) {
  const { navigate } = useNavigation();
  return (
    <Row alignItems="center" justifyContent="space-between" style={styles.title}>
      <AppText accessibilityRole="header" look="body" strong>
        {strings.patientQuestions}
      </AppText>
      {isSeeMore ? (
        <Touchable
          onPress={() => navigate('patientQuestions', { consultantId })}
          activeOpacity={0.7}
          hitSlop={across.near}
        >
          <AppText look="text" strong variant="BlueBase">
            {strings.seeAll}
          </AppText>
        </Touchable>
      ) : null}
    </Row>
  );
}

const AskQuestionCard = ({ onOpenBottomSheet }: { onOpenBottomSheet: () => void }) => (
  <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.invitation}>
    <AppText look="text" strong textAlign="center">
      {strings.askConsultantTitle}
    </AppText>
    <AppText look="text" variant="GrayBase" textAlign="center">
      {strings.askConsultantDescription}
    </AppText>
    <SubmitQuestionButton onSubmit={onOpenBottomSheet} />
  </VariantView>
);

/** The profile has its one blue button at its end. */
const SubmitQuestionButton = ({ onSubmit }: { onSubmit: () => void }) => (
  <ActionButton
    kind="secondary"
    btnText={strings.askQuestionAddQuestionSubmit}
    onPress={onSubmit}
    btnStyle={styles.button}
  />
);

const styles = StyleSheet.create({
  title: { marginBottom: down.edge, gap: across.near },
  cards: { gap: down.edge },
  invitation: { padding: across.edge, gap: down.tight, borderWidth: 1, borderRadius: corner.box },
  button: {
    alignSelf: 'center',
    marginTop: down.near,
    height: 44,
    paddingHorizontal: across.apart,
    borderRadius: corner.round,
  },
});
