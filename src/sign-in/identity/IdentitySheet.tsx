import { type ReactElement, type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { across } from '@/foundation/look';
import { getBigModalKeyboardVerticalOffset, useCustomInsets } from '@/foundation/sizing';
import { isIos } from '@/platform/device';
import { Page } from '@/ui-kit/pages/PageRow';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { AppLoading } from '@/ui-kit/states/AppLoading';

export interface IdentitySheetProps {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
  /** Receives how far the sheet is open. */
  translateYModal?: SharedValue<number>;
  header: ReactElement;
  children: ReactNode;
}

/** A sheet that nearly fills the screen. It draws its contents once it is up, to come up smoothly. */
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

interface StepProps {
  at: number;
  /** The step that is shown. */
  page: number;
  /** The step scrolls, so that a field can be reached even if there is little room. */
  scrolls?: boolean;
  children: ReactNode;
}

/** One page of an identity sheet. */
export function Step({ at, page, scrolls, children }: StepProps) {
  return (
    <Page takesFocus isActive={at === page}>
      {scrolls ? (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.padding}>
          {children}
        </ScrollView>
      ) : (
        <View style={[styles.stepContents, styles.padding]}>{children}</View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  contents: { flex: 1 },
  stepContents: { flex: 1 },
  padding: { paddingHorizontal: across.edge },
});
