import { type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { height, useIsBigScreen, width } from '@/foundation/sizing';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { TourStop } from '@/shared/tour/TourStop';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { type SidewaysRowHandle } from '@/ui-kit/lists/sideways-row-props';
import { useCentredTab } from '@/ui-kit/lists/use-centred-tab';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { homeSections, type HomeSectionIndex, MEASURES } from './sections';

interface SectionsComponentProps {
  selectedIndex: HomeSectionIndex;
  setSelectedIndex: (index: HomeSectionIndex) => void;
  sectionsListRef: Ref<SidewaysRowHandle> & { current: SidewaysRowHandle | null };
}

const GAP = width(12);
const EDGE = width(16);

/** What home can show below its header. */
export function SectionsComponent(props: SectionsComponentProps) {
  const { selectedIndex, setSelectedIndex, sectionsListRef } = props;
  const { isFirstLogin } = useStoredUtils();
  const onTabWidth = useCentredTab({
    row: sectionsListRef,
    selectedIndex,
    count: homeSections.length,
    gap: GAP,
    edge: EDGE,
  });
  const choose = (index: HomeSectionIndex) => {
    const { name, text } = homeSections[index];
    setSelectedIndex(index);
    report(homeEvents.sectionChosen, { section: name, label: text() });
  };
  // The tour of a new patient ends at the free measures.
  const highlighted = isFirstLogin ? MEASURES : selectedIndex;
  return (
    <SidewaysRow ref={sectionsListRef} contentContainerStyle={styles.bar}>
      <Row role="tablist" style={styles.tabs}>
        {homeSections.map(({ name, text }, at) => {
          const index = at as HomeSectionIndex;
          const tab = (
            <SectionTab
              key={name}
              text={text()}
              isChosen={index === highlighted}
              onPress={() => choose(index)}
              onWidth={(tabWidth) => onTabWidth(index, tabWidth)}
            />
          );
          return isFirstLogin && index === MEASURES ? (
            <TourStop key={name} zone={3} text={strings.tourGuideMessage3} corner={height(24)}>
              {tab}
            </TourStop>
          ) : (
            tab
          );
        })}
      </Row>
    </SidewaysRow>
  );
}

interface SectionTabProps {
  text: string;
  isChosen: boolean;
  onPress: () => void;
  onWidth: (width: number) => void;
}

function SectionTab({ text, isChosen, onPress, onWidth }: SectionTabProps) {
  const { BlueBase, WhiteBase, Gray03 } = useColors();
  const { isBigScreen } = useIsBigScreen();
  const look = isChosen
    ? { backgroundColor: BlueBase, borderColor: BlueBase }
    : { backgroundColor: WhiteBase, borderColor: Gray03 };
  return (
    <Touchable
      role="tab"
      aria-selected={isChosen}
      activeOpacity={0.7}
      onPress={onPress}
      onLayout={({ nativeEvent }) => onWidth(nativeEvent.layout.width)}
      style={[styles.tab, look, { paddingHorizontal: width(isBigScreen ? 16 : 12) }]}
      {...recordedAs('Services_Chosen_Home_screen')}
    >
      <AppText size={14} weight={isChosen ? '500' : '400'} variant={isChosen ? 'WhiteBase' : 'GrayBase'}>
        {text}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: EDGE, paddingTop: height(12), paddingBottom: height(24) },
  tabs: { gap: GAP },
  tab: { minHeight: height(38), borderRadius: height(19), borderWidth: 1, justifyContent: 'center' },
});
