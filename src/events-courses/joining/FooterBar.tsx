import { type ReactNode, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { across, down, tall } from '@/foundation/look';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { useReportedHeight } from '@/foundation/store/slices/snack-bar-status';
import { pageWidth } from '@/shared/page-width';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

interface FooterBarProps {
  /** What to know before joining. */
  note?: string;
  children?: ReactNode;
}

/** Stays in sight below the page of an event or a course. */
export function FooterBar({ note, children }: FooterBarProps) {
  const { bottom } = useCustomInsets();
  const reportHeight = useReportedHeight('joinFootHeight');
  const last = useRef<LayoutChangeEvent>(undefined);
  // One page can lie over another, and each has a foot of its own.
  useWhenInFront(() => {
    if (last.current) reportHeight(last.current);
  });
  return (
    <VariantView
      variant="WhiteBase"
      borderVariant="Gray03"
      style={[styles.bar, { paddingBottom: bottom + down.near }]}
    >
      <View
        onLayout={(event) => {
          last.current = event;
          reportHeight(event);
        }}
      >
        {note ? (
          <AppText look="note" variant="Black02" style={styles.note}>
            {note}
          </AppText>
        ) : null}
        <Row alignItems="center" style={styles.row}>
          {children}
        </Row>
      </View>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, paddingTop: down.near },
  note: { ...pageWidth, paddingHorizontal: across.edge, paddingBottom: down.close },
  row: {
    ...pageWidth,
    minHeight: tall.button,
    justifyContent: 'center',
    gap: across.near,
    paddingHorizontal: across.edge,
  },
});
