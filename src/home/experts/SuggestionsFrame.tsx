/*
 * Gives the suggested consultants a titled place that is at least ROOM high, and fills it with a
 * shimmering outline when no children are given. Because the outline is a default value, undefined
 * brings it up, while null leaves the place empty under its title. The outline follows the parts
 * of a card from top to bottom: face and lines, divider, price row, strip.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** The place of the suggested consultants. It keeps its height while they are on their way. */
export const SuggestionsFrame = ({ children = <GoldenWarrantyShimmer /> }: { children?: ReactNode }) => (
  <View {...hiddenFromRecordings}>
    <AppText accessibilityRole="header" look="text" strong style={styles.title}>
      {strings.expertsHere}
    </AppText>
    <View style={styles.room}>{children}</View>
  </View>
);

/**
 * Length and thickness both go through width, so one scale governs the two. The corner radius
 * stays 6 whatever the scale.
 */
const bar = (length: number, thickness: number) => (
  <AppShimmerPlaceholder style={{ width: width(length), height: width(thickness), borderRadius: 6 }} />
);

/** The outline of one suggested consultant. */
const GoldenWarrantyShimmer = () => (
  <View aria-busy style={styles.place}>
    <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
      <Row style={styles.person}>
        <AppShimmerPlaceholder style={styles.face} />
        <View style={styles.lines}>
          {bar(128, 18)}
          {bar(180, 14)}
          {bar(64, 14)}
        </View>
      </Row>
      <VariantView variant="Gray03" style={styles.divider} />
      <Row alignItems="center" justifyContent="space-between">
        {bar(100, 18)}
        {bar(128, 32)}
      </Row>
      <AppShimmerPlaceholder style={styles.strip} />
    </VariantView>
  </View>
);

/** How high the place of the cards is, loaded or not. In a low window they still fit in. */
export const ROOM = Math.max(height(254), width(254));

/**
 * This object is built as the module loads and reads ROOM, so ROOM has to be declared above it.
 * The room has a minimum height, not a fixed one: taller content stretches it, and lower content
 * is centred in it. The face is round because its radius, 28, is half of its side, 56.
 */
const styles = StyleSheet.create({
  title: { ...phoneWidth, paddingHorizontal: across.edge },
  room: { minHeight: ROOM, justifyContent: 'center' },
  place: { ...phoneWidth, paddingHorizontal: across.edge },
  card: { gap: down.near, padding: across.edge, borderWidth: 1, borderRadius: 10 },
  person: { gap: across.near },
  face: { width: width(56), height: width(56), borderRadius: width(28) },
  lines: { gap: down.close },
  divider: { height: 1 },
  strip: { width: '100%', height: width(36), borderRadius: corner.box },
});
