import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/server/account';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { femaleFace, maleFace } from './faces';
import { GenderOption } from './GenderOption';
import { PromptCard } from './PromptCard';
import { useSaveAnswer } from './use-save-answer';

interface ChooseYourGenderModalProps {
  showModal: boolean;
  setShowModal: (show: boolean) => void;
}

/** Asks how the patient wants to be addressed. */
export function ChooseYourGenderModal({ showModal, setShowModal }: ChooseYourGenderModalProps) {
  const isGuest = useNoLoginUser();
  const [isDrawn, onGone] = useDrawn(showModal);
  if (isGuest || !isDrawn) return null;

  const close = () => setShowModal(false);
  return (
    <SheetWindow onRequestClose={close}>
      <PromptCard show={showModal} onClose={close} onGone={onGone}>
        <GenderQuestion onAnswered={close} />
      </PromptCard>
    </SheetWindow>
  );
}

function GenderQuestion({ onAnswered }: { onAnswered: () => void }) {
  const { isSaving, save } = useSaveAnswer();
  const choose = (gender: 'male' | 'female') =>
    save({ gender }, (isSaved) => {
      if (isSaved) onAnswered();
    });
  return (
    <>
      <AppText accessibilityRole="header" look="body" strong textAlign="center" style={styles.question}>
        {strings.howCallYou}
      </AppText>
      <View style={styles.options}>
        {isSaving ? (
          <AppSpinner />
        ) : (
          <Row justifyContent="space-between" style={styles.row}>
            <GenderOption face={maleFace} label={strings.halvioMale} onPress={() => choose('male')} />
            <GenderOption face={femaleFace} label={strings.halvioFemale} onPress={() => choose('female')} />
          </Row>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  question: { marginBottom: height(50) },
  options: { height: height(104), justifyContent: 'center' },
  row: { flex: 1, gap: across.near },
});
