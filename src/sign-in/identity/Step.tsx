import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { width } from '@/foundation/sizing';
import { Page } from '@/sign-in/pager/PageRow';

interface StepProps {
  at: number;
  /** The step that is shown. */
  page: number;
  children: ReactNode;
}

/** One page of an identity sheet. */
export function Step({ at, page, children }: StepProps) {
  return (
    <Page isActive={at === page}>
      <View style={styles.contents}>{children}</View>
    </Page>
  );
}

const styles = StyleSheet.create({ contents: { flex: 1, paddingHorizontal: width(16) } });
