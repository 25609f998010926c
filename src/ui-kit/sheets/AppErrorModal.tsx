import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { errorIcon } from '@/ui-kit/icons/marks';
import { VerticalSpacer } from '@/ui-kit/view/VerticalSpacer';
import { AppBottomSheet, type AppBottomSheetProps } from './AppBottomSheet';
import { SheetMessage, useSmallSheet } from './SheetMessage';
import { useKept } from './sheet-state';

export interface AppErrorModalProps extends Pick<AppBottomSheetProps, 'show' | 'onCloseAnimationFinished'> {
  /** The complete sentence for the patient. */
  message: string | undefined;
  /** Called when the user closes the sheet, and by the button if it has no action of its own. */
  onClose: () => void;
  onPress?: () => void;
  /** "Close" if missing. */
  buttonTitle?: string;
}

/** Shows a failure, with one button. */
export function AppErrorModal(props: AppErrorModalProps) {
  const { show, onClose } = props;
  const message = useKept(props.message, show) || strings.someThingWentWrong;
  const { sheetHeight, onMessageLayout } = useSmallSheet(152);
  return (
    <AppBottomSheet
      show={show}
      height={sheetHeight}
      onClose={onClose}
      onCloseAnimationFinished={props.onCloseAnimationFinished}
    >
      <View style={styles.block}>
        <AppIcon icon={errorIcon} size={32} />
        <VerticalSpacer height={8} />
        <SheetMessage onLayout={onMessageLayout}>{message}</SheetMessage>
      </View>
      <View style={styles.button}>
        <ActionButton btnText={props.buttonTitle || strings.close} onPress={props.onPress ?? onClose} />
      </View>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingTop: down.close },
  button: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
