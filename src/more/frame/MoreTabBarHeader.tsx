import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { heightForReAnimated } from '@/foundation/sizing';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { halvioMoreTabLogo } from '@/ui-kit/icons/pictures';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { type SidewaysRowHandle } from '@/ui-kit/lists/sideways-row-props';
import { useCentredTab } from '@/ui-kit/lists/use-centred-tab';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { HEADER_HEIGHT, HEADER_MIN_HEIGHT, TAB_BAR_HEIGHT, useCollapsibleTabView } from './collapsing';

/** Moves up with the list in front, but for the sliver that stays. */
function useCollapsing() {
  const { position } = useCollapsibleTabView();
  return useAnimatedStyle(() => {
    const up = Math.min(Math.max(position.get(), 0), HEADER_HEIGHT - HEADER_MIN_HEIGHT);
    return { transform: [{ translateY: -up }] };
  });
}

/** The sign of the service and its licence, behind the lists. They fade as the patient reads on. */
export function MoreTabHeader() {
  const { BlueBase } = useColors();
  const { position } = useCollapsibleTabView();
  const collapsing = useCollapsing();
  const fading = useAnimatedStyle(() => {
    const gone = heightForReAnimated(225);
    const follow = (from: number, to: number) =>
      interpolate(position.get(), [0, gone], [from, to], Extrapolation.CLAMP);
    return { opacity: follow(1, 0), transform: [{ translateY: follow(0, HEADER_HEIGHT) }] };
  });
  return (
    <Animated.View style={[styles.header, { backgroundColor: BlueBase }, collapsing]}>
      <Animated.View style={[styles.license, fading]}>
        <SvgMarkup xml={halvioMoreTabLogo} width={height(96)} height={height(96)} />
        <AppText look="body" variant="WhiteBase" textAlign="center" style={styles.licenseText}>
          {strings.ApprovedByTheMinistryOfHealth}
        </AppText>
        <AppText look="body" strong variant="WhiteBase" textAlign="center" style={styles.licenseText}>
          {strings.WithLicenseNumber}
        </AppText>
      </Animated.View>
    </Animated.View>
  );
}

interface MoreTabBarProps {
  selectedIndex: number;
  onChoose: (index: number) => void;
  /** Where the pages are, also on the way from one to the next. */
  pagePosition: SharedValue<number>;
}

/** The bar of pages, over the lists. */
export function MoreTabBar({ selectedIndex, onChoose, pagePosition }: MoreTabBarProps) {
  const { WhiteBase } = useColors();
  const collapsing = useCollapsing();
  const titles = strings.moreTabsTitle.map(({ title }) => title);
  const row = useRef<SidewaysRowHandle>(null);
  const onTabWidth = useCentredTab({ row, selectedIndex, count: titles.length, gap: GAP, edge: across.edge });
  return (
    <Animated.View style={[styles.bar, { backgroundColor: WhiteBase }, collapsing]}>
      <SidewaysRow ref={row} contentContainerStyle={styles.barContent}>
        <Row role="tablist" alignItems="center" style={styles.tabs}>
          {titles.map((title, index) => (
            <Touchable
              key={title}
              role="tab"
              aria-selected={index === selectedIndex}
              aria-label={title}
              onPress={() => onChoose(index)}
              onLayout={({ nativeEvent }) => onTabWidth(index, nativeEvent.layout.width)}
            >
              <TabPill {...{ title, index, pagePosition }} />
            </Touchable>
          ))}
        </Row>
      </SidewaysRow>
    </Animated.View>
  );
}

/** Two pills, one over the other: the blue one shows as far as its page is in view. */
function TabPill({
  title,
  index,
  pagePosition,
}: {
  title: string;
  index: number;
  pagePosition: SharedValue<number>;
}) {
  const { BlueBase, Gray03, WhiteBase } = useColors();
  const filling = useAnimatedStyle(() => ({
    opacity: 1 - Math.min(Math.abs(pagePosition.get() - index), 1),
  }));
  return (
    <View aria-hidden>
      <View style={[styles.pill, { backgroundColor: WhiteBase, borderColor: Gray03 }]}>
        <AppText size={14} weight="500" variant="Black02">
          {title}
        </AppText>
      </View>
      <Animated.View
        style={[styles.pill, styles.over, { backgroundColor: BlueBase, borderColor: BlueBase }, filling]}
      >
        <AppText size={14} weight="500" variant="WhiteBase">
          {title}
        </AppText>
      </Animated.View>
    </View>
  );
}

const GAP = width(8);

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: HEADER_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  license: { alignItems: 'center' },
  licenseText: { maxWidth: width(350), marginTop: down.near },
  bar: {
    position: 'absolute',
    // Lies over the header's last line, or a gap would show between them on some devices.
    top: HEADER_HEIGHT - 1,
    left: 0,
    right: 0,
    height: TAB_BAR_HEIGHT,
    justifyContent: 'center',
    zIndex: 1,
  },
  barContent: { flexGrow: 1, paddingHorizontal: across.edge },
  tabs: { gap: GAP },
  pill: {
    height: width(38),
    paddingHorizontal: across.near,
    borderRadius: corner.round,
    borderWidth: 1,
    justifyContent: 'center',
  },
  over: { ...StyleSheet.absoluteFill },
});
