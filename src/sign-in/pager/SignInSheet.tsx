import { StyleSheet, View } from 'react-native';
import { AppBottomSheet, type AppBottomSheetProps } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { HEADER_HEIGHT } from './header-height';
import { SignInPager } from './SignInPager';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';

interface SignInSheetProps extends Pick<
  AppBottomSheetProps,
  'show' | 'onCloseAnimationFinished' | 'animatedValue'
> {
  onClose: () => void;
  updateMode?: boolean;
  /** What the bar of an ongoing call takes away from the height. */
  offset?: number;
}

/** The sign-in pages in a sheet that nearly fills the screen. */
export function SignInSheet({ onClose, updateMode, offset = 0, ...sheet }: SignInSheetProps) {
  return (
    <SheetWindow onRequestClose={onClose}>
      <AppBottomSheet
        {...sheet}
        height={useBigModalHeight(offset)}
        notToAddKeyboardListener
        onClose={onClose}
        PanGestureComponent={<View style={styles.grip} />}
      >
        {/* The header of the pages lies on the strip that drags the sheet. */}
        <View style={styles.contents}>
          <SignInPager updateMode={updateMode} onClose={onClose} />
        </View>
      </AppBottomSheet>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  grip: { height: HEADER_HEIGHT },
  contents: { flex: 1, marginTop: -HEADER_HEIGHT, pointerEvents: 'box-none' },
});
