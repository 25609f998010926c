import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/server/account';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Touchable } from '@/ui-kit/view/Touchable';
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

interface GenderOptionProps {
  face: string;
  label: string;
  onPress: () => void;
}

function GenderOption({ face, label, onPress }: GenderOptionProps) {
  const colors = useColors();
  return (
    <Touchable activeOpacity={0.6} onPress={onPress} style={[styles.card, { borderColor: colors.Gray01 }]}>
      <AppIcon icon={face} size={40} />
      <AppText look="body" strong textAlign="center">
        {label}
      </AppText>
    </Touchable>
  );
}

const face = (ground: string, hair: string, line: string, shapes: string) =>
  `<svg width="40" height="40" viewBox="0 0 40 40" fill="none">
    <circle cx="20" cy="20" r="20" fill="${ground}"/>${shapes.replaceAll('hair', hair)}
    <path stroke="${line}" stroke-width="2.6" stroke-linecap="round" d="M16.4 19.6v.6M23.6 19.6v.6"/>
    <path stroke="${line}" stroke-width="1.5" stroke-linecap="round" d="M16.8 24.8c1.8 1.8 4.6 1.8 6.4 0"/>
  </svg>`;

const maleFace = face(
  '#C4D0FC',
  '#486DF6',
  '#2F49B8',
  `<path fill="#FFFFFF" d="M11 17c0-5.5 4-9 9-9s9 3.5 9 9v3.5c0 6-4 10.5-9 10.5s-9-4.5-9-10.5z"/>
  <path fill="hair" d="M10.5 19.5c-2-5.5-1-13 9.5-13s11.5 7.5 9.5 13c-.8-2.5-1.3-4-2.5-5.5-4 .6-8.5 0-11.5-2.5-1 3-3.5 4-5 8z"/>`,
);

const femaleFace = face(
  '#FFD5DF',
  '#F28BA8',
  '#B0405F',
  `<path fill="hair" d="M20 5.5c-7.5 0-11.5 5.5-11.5 12.5 0 6-.5 10-2.5 13.5 3.5 5.2 8.5 8.5 14 8.5s10.5-3.3 14-8.5c-2-3.5-2.5-7.5-2.5-13.5 0-7-4-12.5-11.5-12.5z"/>
  <path fill="#FFFFFF" d="M12 18.5c0-5.5 3.5-8.5 8-8.5s8 3 8 8.5v2c0 5.5-3.5 10-8 10s-8-4.5-8-10z"/>`,
);

const styles = StyleSheet.create({
  question: { marginBottom: height(50) },
  options: { height: height(104), justifyContent: 'center' },
  row: { flex: 1, gap: across.near },
  card: {
    flex: 1,
    minWidth: width(150),
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.close,
    borderWidth: 1,
    borderRadius: corner.box,
  },
});
