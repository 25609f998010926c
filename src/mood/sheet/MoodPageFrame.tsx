import { type ReactNode, type RefObject } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { across, down } from '@/foundation/look';

interface MoodPageFrameProps {
  /** The button, which stays in sight. */
  action: ReactNode;
  scroller?: RefObject<ScrollView | null>;
  children: ReactNode;
}

/** A page of the mood sheet: what scrolls, and its button below. */
export function MoodPageFrame({ action, scroller, children }: MoodPageFrameProps) {
  return (
    <>
      <GestureScrollView
        // The gesture system's type for the reference of its views is too loose.
        ref={scroller as never}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.contents}
      >
        {children}
      </GestureScrollView>
      <View style={styles.action}>{action}</View>
    </>
  );
}

const styles = StyleSheet.create({
  contents: { flexGrow: 1, paddingHorizontal: across.edge, paddingVertical: down.edge },
  action: {
    paddingHorizontal: across.edge,
    paddingTop: down.close,
    paddingBottom: down.edge,
    gap: down.near,
  },
});
