import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName, useColors } from '@/foundation/theme';
import { freeWithPlus, type HalvioPlusUsage } from '@/server/membership';
import { crownIcon } from '@/shared/consultant-card/card-icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ProgressRing } from '@/ui-kit/states/ProgressRing';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { getFreeSessionsLabel } from '../plan-labels';
import { EndSubscriptionLabel } from './EndSubscriptionLabel';
import { getSessionsLabel } from './sessions-label';
import { type Collapsing, useHalvioPlusSubscriptionAnimatedValues } from './use-collapsing';

export interface UsageCardProps extends Collapsing {
  variant?: ColorName;
  withBottomBorder?: boolean;
  withBorderRadius?: boolean;
  withMarginBottom?: boolean;
}

/** The gap between two arcs, as a share of the whole ring. */
const GAP = 0.05;

/** The two arcs of the ring, with a gap after each unless one of them is the whole ring. */
export function arcsOf(used: number, total: number) {
  const share = Math.min(used / total, 1);
  const isWhole = share === 0 || share === 1;
  const cut = isWhole ? 0 : GAP;
  return {
    used: { start: GAP / 2, share: share && share - cut },
    left: { start: share + GAP / 2, share: share === 1 ? 0 : 1 - share - cut },
  };
}

/** How many free sessions of the membership are used and left, and when it ends. */
export function HalvioPlusSubscription({ data, ...props }: UsageCardProps & { data: HalvioPlusUsage }) {
  const { variant = 'WhiteBase', withBottomBorder, withBorderRadius, withMarginBottom } = props;
  const collapsing = useHalvioPlusSubscriptionAnimatedValues(props);
  const rtl = useRtl();
  const colors = useColors();
  const total = data.subscriptionId.plan.sessions;
  if (!total) return null;

  const used = data.freeAppointmentsCount;
  const arcs = arcsOf(used, total);
  const usedColor = colors.CyanBase;
  const leftColor = colors['Support-3/Base'];
  const usedLine = `${strings.used2} ${getSessionsLabel(used)}`;
  const leftLine = `${strings.left2} ${getSessionsLabel(freeWithPlus(data).sessions)}`;
  const frame = [
    styles.card,
    { backgroundColor: colors[variant], borderColor: colors.Gray01 },
    withBottomBorder && styles.bottomBorder,
    withBorderRadius && styles.frame,
    withMarginBottom && styles.marginBottom,
  ];
  return (
    <Animated.View style={[...frame, { flexDirection: rtl ? 'row-reverse' : 'row' }, collapsing.heightStyle]}>
      <View style={styles.start}>
        <Row alignItems="center" style={styles.title}>
          <AppIcon icon={crownIcon} size={16} />
          <Animated.View style={[styles.words, collapsing.text1Style]}>
            <Title>{strings.halvioPlusSubscription}</Title>
          </Animated.View>
          <Animated.View style={[styles.words, collapsing.text2Style]}>
            <Title>{strings.halvioPlus}</Title>
          </Animated.View>
        </Row>
        <Animated.View style={[styles.line, collapsing.text3Style]}>
          <Row alignItems="center">
            <AppText look="badge" weight="400" variant="Black02" numberOfLines={1}>
              {getFreeSessionsLabel(total, rtl)}
            </AppText>
            <EndSubscriptionLabel patientHalvioPlusEndDate={data.patientHalvioPlusEndDate} />
          </Row>
        </Animated.View>
      </View>
      <Row alignItems="center">
        <Animated.View style={collapsing.circleStyle}>
          <ProgressRing
            hasRoundEnds
            size={width(32)}
            thickness={3}
            arcs={[
              { ...arcs.used, color: usedColor },
              { ...arcs.left, color: leftColor },
            ]}
          />
        </Animated.View>
        <Animated.View style={collapsing.spacerStyle} />
        <View>
          <Legend color={usedColor}>{usedLine}</Legend>
          <Animated.View style={[styles.line, collapsing.text4Style]}>
            <Legend color={leftColor}>{leftLine}</Legend>
          </Animated.View>
        </View>
        {/* What the second line said stands beside the first one in the strip. */}
        <Animated.View aria-hidden style={[styles.line, collapsing.text5Style]}>
          <View style={styles.beside}>
            <Legend color={leftColor}>{leftLine}</Legend>
          </View>
        </Animated.View>
      </Row>
    </Animated.View>
  );
}

const Title = ({ children }: { children: string }) => (
  <AppText look="note" strong numberOfLines={1}>
    {children}
  </AppText>
);

const Legend = ({ color, children }: { color: string; children: ReactNode }) => (
  <Row alignItems="center" style={styles.legend}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <AppText look="badge" weight="400" numberOfLines={1}>
      {children}
    </AppText>
  </Row>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: across.edge,
    gap: across.close,
    borderTopWidth: 1,
    ...clipped,
  },
  bottomBorder: { borderBottomWidth: 1 },
  frame: { borderWidth: 1, borderRadius: corner.box },
  marginBottom: { marginBottom: down.edge },
  start: { flex: 1 },
  title: { gap: across.tight },
  words: { flexShrink: 1 },
  line: clipped,
  legend: { gap: across.tight },
  dot: { width: 6, height: 6, borderRadius: 3 },
  beside: { marginHorizontal: across.close },
});
