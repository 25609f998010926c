/*
 * Draws a sheet with two radio options, everyone or one kind, for the modals that supply its texts
 * and its flag. The host owns the flag and the modal state. Tapping an option sets the flag and
 * then closes the sheet, while the header, the sheet itself and a close request from the system
 * all run modal.onClose alone and so leave the flag as it was.
 */
import { StyleSheet, View } from 'react-native';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { type useModalState } from '@/ui-kit/sheets/use-modal-state';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedScalableButton } from '@/ui-kit/view/AnimatedScalableButton';
import { Row } from '@/ui-kit/view/Row';
import { allIcon, onlyIcon } from './icons';

interface ViewByModalProps {
  modal: ReturnType<typeof useModalState>;
  title: string;
  /** Names the consultants that the list can be limited to. */
  only: string;
  isLimited: boolean;
  setIsLimited: (isLimited: boolean) => void;
}

/** All consultants, or only those of one kind. A choice counts at once and closes the sheet. */
export function ViewByModal({ modal, title, only, isLimited, setIsLimited }: ViewByModalProps) {
  // visible decides whether anything is drawn at all, while show is handed to the sheet. The two
  // are separate so that the sheet can still be on screen for its closing animation after show has
  // turned false.
  if (!modal.visible) return null;
  // Returns a handler instead of acting, so choose(false) and choose(true) can be called while
  // drawing without changing anything. A tap on the option that is already chosen sets the same
  // value again and closes the sheet.
  const choose = (limit: boolean) => () => {
    setIsLimited(limit);
    modal.onClose();
  };
  return (
    <SheetWindow onRequestClose={modal.onClose}>
      <AppBottomSheet
        show={modal.show}
        height={height(300)}
        onClose={modal.onClose}
        onCloseAnimationFinished={modal.onCloseAnimationFinished}
      >
        <ModalHeader title={title} onClose={modal.onClose} />
        <View accessibilityRole="radiogroup" aria-label={strings.viewBy} style={styles.content}>
          <AppText size={17} weight="500" textAlign="center" style={styles.caption}>
            {strings.viewBy}
          </AppText>
          <Option
            icon={allIcon}
            label={strings.viewAllConsultants}
            isChosen={!isLimited}
            onPress={choose(false)}
          />
          <Option icon={onlyIcon} label={only} isChosen={isLimited} onPress={choose(true)} />
        </View>
      </AppBottomSheet>
    </SheetWindow>
  );
}

/**
 * One row of the radio group. The two rows get opposite values of isLimited as isChosen, so
 * exactly one of them is marked.
 */
interface OptionProps {
  icon: string;
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

function Option({ icon, label, isChosen, onPress }: OptionProps) {
  const colors = useColors();
  // The border is there in both states and takes the background's colour when unchosen, so a
  // change of choice does not shift the icon and label.
  const look = isChosen
    ? { backgroundColor: colors.Blue03, borderColor: colors.Blue01 }
    : { backgroundColor: colors.Gray03, borderColor: colors.Gray03 };
  return (
    <AnimatedScalableButton
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-label={label}
      onPress={onPress}
    >
      <Row alignItems="center" style={[styles.option, look]}>
        <AppIcon icon={icon} variant={isChosen ? 'BlueBase' : 'GrayBase'} variantType="stroke" />
        <AppText size={15} variant={isChosen ? 'BlueBase' : 'BlackBase'} style={styles.label}>
          {label}
        </AppText>
      </Row>
    </AnimatedScalableButton>
  );
}

const styles = StyleSheet.create({
  content: {
    flex: 1,
    ...phoneWidth,
    justifyContent: 'center',
    paddingHorizontal: width(16),
  },
  caption: { marginBottom: height(8) },
  option: {
    height: height(48),
    marginVertical: height(8),
    paddingHorizontal: width(16),
    borderWidth: 1,
    borderRadius: height(8),
    gap: width(8),
  },
  label: { flexShrink: 1 },
});
