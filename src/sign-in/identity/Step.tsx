import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { Page } from '@/ui-kit/pages/PageRow';

interface StepProps {
  at: number;
  /** The step that is shown. */
  page: number;
  /** Keeps a field in reach where there is little room. */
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
        <View style={[styles.contents, styles.padding]}>{children}</View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ contents: { flex: 1 }, padding: { paddingHorizontal: across.edge } });
