import { type ReactElement, type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { getBigModalKeyboardVerticalOffset, useCustomInsets } from '@/foundation/sizing';
import { isIos } from '@/platform/device';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';
import { useFieldInSight } from '@/sign-in/pager/use-field-in-sight';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';

export interface IdentitySheetProps {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
  /** Follows how far the sheet has risen. */
  translateYModal?: SharedValue<number>;
  header: ReactElement;
  children: ReactNode;
}

/** A sheet that nearly fills the screen. Its contents come once it is up, so that it rises smoothly. */
export function IdentitySheet({ translateYModal, header, children, ...sheet }: IdentitySheetProps) {
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const [isUp, setIsUp] = useState(false);
  useFieldInSight();
  return (
    <AppBottomSheet
      {...sheet}
      height={useBigModalHeight(ongoingCallHeaderHeight)}
      animatedValue={translateYModal}
      onOpenAnimationFinished={() => setIsUp(true)}
      PanGestureComponent={header}
    >
      <KeyboardAvoidingView
        enabled={isIos}
        behavior="padding"
        keyboardVerticalOffset={getBigModalKeyboardVerticalOffset(ongoingCallHeaderHeight)}
        style={styles.contents}
      >
        {isUp ? children : <AppLoading />}
      </KeyboardAvoidingView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  contents: { flex: 1 },
});
