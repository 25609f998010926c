import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppBottomSheet, type AppBottomSheetProps } from './AppBottomSheet';
import { SheetMessage, useSmallSheet } from './SheetMessage';
import { useKept } from './sheet-state';

interface AppInfoModalProps extends Pick<AppBottomSheetProps, 'onCloseAnimationFinished'> {
  message: string | undefined;
  onClose: () => void;
  show?: boolean;
  /** Draws only the contents, for use inside another sheet. */
  inner?: boolean;
}

/** Shows one message, with a button to agree. */
export function AppInfoModal({ message, onClose, show = false, inner = false, ...props }: AppInfoModalProps) {
  const text = useKept(message, show || inner);
  const { sheetHeight, onMessageLayout } = useSmallSheet(152);
  const contents = (
    <View style={[styles.contents, !inner && styles.filling]}>
      <View style={styles.top}>
        <AppPressableIcon type="close" gestureHandler={!inner} onPress={onClose} />
      </View>
      <View style={styles.middle}>
        <SheetMessage onLayout={onMessageLayout}>{text}</SheetMessage>
      </View>
      <View style={styles.button}>
        <ActionButton btnText={strings.ok} onPress={onClose} />
      </View>
    </View>
  );
  if (inner) return contents;
  return (
    <AppBottomSheet
      show={show}
      height={sheetHeight}
      onClose={onClose}
      onCloseAnimationFinished={props.onCloseAnimationFinished}
    >
      {contents}
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  contents: { ...phoneWidth, alignItems: 'center', paddingTop: down.close },
  // Puts the button where other small sheets have theirs.
  filling: { flex: 1, paddingBottom: down.edge },
  top: { alignSelf: 'stretch', alignItems: 'flex-start', marginHorizontal: across.edge },
  button: { alignSelf: 'stretch', paddingHorizontal: across.edge },
  middle: { flexGrow: 1, justifyContent: 'center', paddingVertical: down.apart },
});
