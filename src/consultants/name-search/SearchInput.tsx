/*
 * Shows a floating card with a name field and, once they have loaded, keywords to pick from. Typed
 * text runs through `useSearchText` and reaches `setName` only after it has settled, while a
 * picked keyword goes there at once. The parent owns `show`; the close button, a blur of the field
 * and the back press all end in `setShow(false)`.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { useAfter } from '@/foundation/here';
import { corner } from '@/foundation/look';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { onBackPress } from '@/platform/back';
import { useSearchKeywords } from '@/server/consultants';
import { chevronDownIcon } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { keepsFocus } from '@/ui-kit/inputs/goes-with-field';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { KeywordPanel } from './Keywords';
import { ConsultantSearchField } from './ConsultantSearchField';
import { useSearchText } from './use-search-text';

interface SearchInputProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** The name that the list searches for. */
  name: string;
  /**
   * Gets settled text, the empty one included, and picked keywords without delay.
   */
  setName: (name: string) => void;
}

/** Time for the card to appear before the keyboard moves the screen. */
const FOCUS_AFTER = 400;

/** A card over a clinic's list with the field for a name. It keeps its text while it is hidden. */
export function SearchInput({ show, setShow, name, setName }: SearchInputProps) {
  const colors = useColors();
  const { top } = useCustomInsets();
  const field = useRef<TextInput>(null);
  // `name` only fills the field at the first render; a later change of it by the parent does not
  // alter the text shown.
  const search = useSearchText(setName, name);
  const keywords = useSearchKeywords();

  useAfter(show ? FOCUS_AFTER : undefined, () => field.current?.focus());

  // An effect event sees the latest `setShow`, so the effect below can depend on `show` alone and
  // need not subscribe again at each render.
  const close = useEffectEvent(() => {
    setShow(false);
    return true;
  });
  // Listens for the back press only while the card is open. What `onBackPress` returns becomes the
  // effect's cleanup, so a hidden card leaves the press to others.
  useEffect(() => (show ? onBackPress(() => close()) : undefined), [show]);

  // Must stay below the hooks, which have to run in the same order at each render. Hiding does not
  // unmount the component, so the text and a timer still running for it survive.
  if (!show) return null;
  // `change` alone would hold the keyword back for 1200 ms, so `setName` is also called directly.
  // When the text did change, the timer still runs out and hands over the same value a second
  // time.
  const pick = (value: string) => {
    search.change(value);
    setName(value);
  };
  return (
    <Animated.View
      entering={FadeInUp}
      exiting={FadeOutUp}
      style={[styles.card, { top: top + height(8), backgroundColor: colors.WhiteBase }]}
    >
      <Row alignItems="center" style={styles.row}>
        <ConsultantSearchField
          ref={field}
          text={search.text}
          onChangeText={search.change}
          onBlur={() => setShow(false)}
        />
        <Touchable
          {...keepsFocus}
          hitSlop={6}
          aria-label={strings.close}
          onPress={() => setShow(false)}
          style={[styles.close, { backgroundColor: colors.Gray02 }]}
        >
          <AppIcon icon={chevronDownIcon} size={16} style={styles.up} />
        </Touchable>
      </Row>
      {keywords.isError || !keywords.data ? null : <KeywordPanel keywords={keywords.data} onPick={pick} />}
    </Animated.View>
  );
}

/**
 * The card is positioned absolutely, so it covers the list instead of pushing it down. `up` turns
 * the down chevron over to point upwards.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: width(16),
    right: width(16),
    zIndex: 2,
    borderRadius: corner.box,
    paddingBottom: height(8),
    boxShadow: '0 8px 24px rgba(10, 19, 38, 0.12)',
  },
  row: { padding: width(12), gap: width(12) },
  close: {
    width: width(32),
    height: width(32),
    borderRadius: width(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  up: { transform: [{ rotate: '180deg' }] },
});
