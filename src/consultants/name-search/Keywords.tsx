import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { LoadingFilters } from '@/consultants/filter-bar/LoadingFilters';
import { pause } from '@/foundation/here';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { keepsFocus } from '@/ui-kit/inputs/goes-with-field';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface KeywordPanelProps {
  keywords: Keyword[];
  onPick: (value: string) => void;
  /** A panel that goes with its field needs no cross. */
  onClose?: () => void;
}

/** Long enough to see the word arrive in the field. */
const KEYBOARD_STAYS = 700;

/** What others search for most, in a row to swipe through. */
export function KeywordPanel({ keywords, onPick, onClose }: KeywordPanelProps) {
  const pick = (value: string) => {
    onPick(value);
    void pause(KEYBOARD_STAYS).then(() => Keyboard.dismiss());
  };
  // A panel that goes together with its field would still be fading when the field has gone.
  const exiting = onClose && FadeOut.duration(700);
  return (
    <Animated.View {...keepsFocus} entering={FadeIn.duration(500)} exiting={exiting}>
      <Row alignItems="center" justifyContent="space-between" style={styles.title}>
        <AppText look="text" strong>
          {strings.most_search}
        </AppText>
        {onClose ? <AppPressableIcon type="close" onPress={onClose} /> : null}
      </Row>
      <SidewaysRow contentContainerStyle={styles.words}>
        {keywords.map((keyword) => (
          <KeywordItem key={keyword._id} item={keyword} setItem={pick} backgroundColor="white" />
        ))}
      </SidewaysRow>
    </Animated.View>
  );
}

interface KeywordListProps {
  keywordsData: Keyword[] | undefined;
  keywordsLoading: boolean;
  /** Receives the word that was tapped. */
  setItem: (value: string) => void;
}

/** What others search for. Once closed it stays away as long as its screen lives. */
export function KeywordList({ keywordsData = [], keywordsLoading, setItem }: KeywordListProps) {
  const [isClosed, setIsClosed] = useState(false);
  if (keywordsLoading) return <LoadingFilters />;
  if (isClosed || !keywordsData.length) return <ThinStrip />;
  return <KeywordPanel keywords={keywordsData} onPick={setItem} onClose={() => setIsClosed(true)} />;
}

/** Ends a header that has nothing more to show. */
export const ThinStrip = () => (
  <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.strip} />
);

export type Keyword = { _id: string; value: string };

interface KeywordItemProps {
  item: Keyword;
  setItem: (value: string) => void;
  backgroundColor?: string;
}

/** A word that others search for. */
export function KeywordItem({ item, setItem, backgroundColor }: KeywordItemProps) {
  const colors = useColors();
  return (
    <Touchable activeOpacity={0.7} hitSlop={{ top: 6, bottom: 6 }} onPress={() => setItem(item.value)}>
      <View style={[styles.chip, { borderColor: colors.Gray01, backgroundColor }]}>
        <AppText look="note">{item.value}</AppText>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: width(16), marginTop: height(12) },
  words: { paddingHorizontal: width(16), paddingVertical: height(8), gap: width(8) },
  strip: { height: 5, borderBottomWidth: 1 },
  chip: {
    height: width(32),
    borderRadius: width(16),
    borderWidth: 1,
    paddingHorizontal: width(12),
    justifyContent: 'center',
  },
});
