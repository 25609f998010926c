import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  FadeInLeft,
  FadeInRight,
  FadeOutLeft,
  FadeOutRight,
  LinearTransition,
  type SharedValue,
  useAnimatedReaction,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { arrowsIcon, slidersIcon } from '@/consultants/filter-bar/bar-icons';
import { useRtl } from '@/foundation/language';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AnimatedRow } from '@/ui-kit/view/AnimatedRow';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantRow } from '@/ui-kit/view/VariantRow';
import { SearchField } from './SearchField';
import { useSearchText } from './use-search-text';

export interface SearchBarProps {
  /** How far the list has scrolled. */
  translationY: SharedValue<number>;
  /** Receives the text that has settled. */
  setName?: (name: string) => void;
  /** The same for a list of couples' consultants, whose chips stay in sight: then the two buttons never show. */
  setCoupleTherapyNameSearch?: (name: string) => void;
  /** Opens the sort sheet, of doctors or of the others. */
  handlePresentModalPress?: (isDoctors: boolean) => void;
  /** The list is that of the doctors. */
  isDoctors?: boolean;
}

/** Past this offset the chips above the list are out of sight. */
const CHIPS_GONE = 150;

/** The field for a name. When the chips have scrolled away, it makes room for sorting and filtering. */
export function SearchBar(props: SearchBarProps) {
  const {
    translationY,
    setName,
    setCoupleTherapyNameSearch,
    handlePresentModalPress,
    isDoctors = false,
  } = props;
  const rtl = useRtl();
  const navigation = useRootNavigation();
  const [show, setShow] = useState(false);
  const search = useSearchText((text) => (setName ?? setCoupleTherapyNameSearch)?.(text));

  useAnimatedReaction(
    () => translationY.get() > CHIPS_GONE,
    (isGone, wasGone) => {
      if (isGone !== wasGone) scheduleOnRN(setShow, isGone);
    },
  );

  return (
    <VariantRow variant="WhiteSurface" style={styles.bar}>
      <Animated.View layout={LinearTransition} style={styles.field}>
        <SearchField text={search.text} onChangeText={search.change} />
      </Animated.View>
      {show && !setCoupleTherapyNameSearch ? (
        <AnimatedRow
          entering={rtl ? FadeInLeft : FadeInRight}
          exiting={rtl ? FadeOutLeft : FadeOutRight}
          style={styles.buttons}
        >
          <RoundButton
            icon={arrowsIcon}
            label={strings.sort}
            onPress={() => handlePresentModalPress?.(isDoctors)}
          />
          <RoundButton
            icon={slidersIcon}
            label={strings.filter}
            onPress={() => navigation.navigate('consultants-filter-screen')}
          />
        </AnimatedRow>
      ) : null}
    </VariantRow>
  );
}

function RoundButton({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) {
  const { Gray02, Gray01 } = useColors();
  return (
    <Touchable
      aria-label={label}
      hitSlop={4}
      onPress={onPress}
      style={[styles.round, { backgroundColor: Gray02, borderColor: Gray01 }]}
    >
      <AppIcon icon={icon} size={20} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: height(16), paddingBottom: height(8), paddingHorizontal: width(16), zIndex: 1 },
  field: { flex: 1, flexDirection: 'row' },
  buttons: { gap: width(16), marginHorizontal: width(16) },
  round: {
    width: width(40),
    height: width(40),
    borderRadius: width(20),
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
