import { StyleSheet, View } from 'react-native';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface SuccessUpdateProfileModalProps {
  show?: boolean;
  setShow?: (show: boolean) => void;
  message?: string;
  /** Draws the contents in the place of the host, without a sheet. */
  isAfterUpdate?: boolean;
  /** Called by the button in place of `setShow`. */
  onClose?: () => void;
}

/** Says that a change to the profile has been saved. */
export function SuccessUpdateProfileModal(props: SuccessUpdateProfileModalProps) {
  const { show = false, setShow, message, isAfterUpdate = false, onClose } = props;
  const [isDrawn, onGone] = useDrawn(show);

  const close = () => setShow?.(false);
  const contents = (
    <View style={styles.contents}>
      <SuccessLottie />
      <AppText accessibilityRole="header" size={24} weight="500" textAlign="center">
        {strings.updatedSuccessfully}
      </AppText>
      {message ? (
        <AppText size={15} variant="fontGrey" textAlign="center" style={styles.message}>
          {message}
        </AppText>
      ) : null}
      <View style={styles.space} />
      <ActionButton btnText={strings.done2} onPress={onClose ?? close} btnStyle={styles.button} />
    </View>
  );
  if (isAfterUpdate) return contents;
  if (!isDrawn) return null;
  return (
    <SheetWindow onRequestClose={close}>
      <AppBottomSheet show={show} height={height(600)} onClose={close} onCloseAnimationFinished={onGone}>
        <Row justifyContent="flex-end" style={styles.top}>
          <AppPressableIcon type="close" onPress={close} />
        </Row>
        {contents}
      </AppBottomSheet>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  top: { paddingHorizontal: width(16) },
  contents: {
    flex: 1,
    ...phoneWidth,
    padding: width(16),
  },
  message: { marginTop: height(8) },
  space: { flex: 1 },
  button: { height: height(56) },
});
