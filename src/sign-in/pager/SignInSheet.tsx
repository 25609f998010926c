import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { AppBottomSheet, type AppBottomSheetProps } from '@/ui-kit/sheets/AppBottomSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';
import { HEADER_HEIGHT } from './header-height';
import { SignInPager } from './SignInPager';

interface SignInSheetProps extends Pick<
  AppBottomSheetProps,
  'show' | 'onCloseAnimationFinished' | 'animatedValue'
> {
  onClose: () => void;
  updateMode?: boolean;
  /** The height that the bar of a running call takes away. */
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
        {/* The pages' header lies on the strip that moves the sheet. */}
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

interface OnBoardingModalsProps {
  loginModalState: SheetState;
  /** Changes the phone number of the signed-in patient. */
  updateMode?: boolean;
  /** Receives how far the sheet is open. */
  translateYModal?: SharedValue<number>;
}

export function OnBoardingModals({ loginModalState, updateMode, translateYModal }: OnBoardingModalsProps) {
  const { show, visible, onClose, onCloseAnimationFinished } = loginModalState;
  if (!visible) return null;
  return (
    <SignInSheet
      show={show}
      updateMode={updateMode}
      animatedValue={translateYModal}
      onClose={onClose}
      onCloseAnimationFinished={onCloseAnimationFinished}
    />
  );
}
