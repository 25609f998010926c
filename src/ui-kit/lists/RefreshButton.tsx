import { StyleSheet, Text, View } from 'react-native';
import { getFontStyle } from '@/foundation/constants';
import { fontSize, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { Touchable } from '@/ui-kit/view/Touchable';

const refreshIcon =
  '<svg width="18" height="18" viewBox="0 0 24 24" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"><path fill="none" d="M20 5v5h-5M4 19v-5h5M5.1 9.5A7.5 7.5 0 0 1 17.6 6.7L20 10M18.9 14.5A7.5 7.5 0 0 1 6.4 17.3L4 14"/></svg>';

interface RefreshButtonProps {
  onPress: () => void;
  /** Reaching the button by keyboard brings it into sight. */
  onFocusChange: (isFocused: boolean) => void;
}

/** Stands unseen above every list, so it is drawn without asking the store for anything. */
export function RefreshButton({ onPress, onFocusChange }: RefreshButtonProps) {
  const { BlueBase, Blue03 } = useColors();
  return (
    <Touchable
      onPress={onPress}
      hitSlop={4}
      onFocus={(event) => {
        const target = event.target as unknown as Element;
        if (target.matches(':focus-visible')) onFocusChange(true);
      }}
      onBlur={() => onFocusChange(false)}
      style={[styles.button, { backgroundColor: Blue03 }]}
    >
      <View style={[styles.row, { flexDirection: strings.getLanguage() === 'ar' ? 'row-reverse' : 'row' }]}>
        <SvgMarkup xml={refreshIcon} stroke={BlueBase} />
        <Text style={[styles.text, getFontStyle('medium'), { color: BlueBase }]}>{strings.refresh}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { height: 36, borderRadius: 18, paddingHorizontal: width(16), justifyContent: 'center' },
  row: { alignItems: 'center', gap: 8 },
  text: { fontSize: fontSize(15) },
});
