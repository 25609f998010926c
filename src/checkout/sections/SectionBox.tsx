import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** The look of most sections of the payment screen: a box, and what it is about above it. */
export function SectionBox({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      {title ? (
        <AppText accessibilityRole="header" look="text" strong style={styles.title}>
          {title}
        </AppText>
      ) : null}
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.box}>
        {children}
      </VariantView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: across.edge },
  title: { marginBottom: down.close },
  box: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge },
});
