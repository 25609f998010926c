import { type Ref, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextStyle, View } from 'react-native';
import { fixNumbers } from '@/foundation/constants';
import { across, corner } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Keeps the cursor behind the last digit, wherever the boxes are tapped. On phones it stays there anyway. */
const keepCursorAtEnd = ({ target }: { target: unknown }) =>
  (target as Partial<HTMLInputElement>).setSelectionRange?.(CODE_LENGTH, CODE_LENGTH);

interface CodeBoxesProps {
  code: string;
  onChange: (code: string) => void;
  hasError: boolean;
  ref?: Ref<TextInput>;
}

/**
 * One box for each digit. An invisible field lies over them. It takes taps, pasted codes and codes that the
 * keyboard offers, and screen readers find it.
 */
export function CodeBoxes({ code, onChange, hasError, ref }: CodeBoxesProps) {
  const [isFocused, setIsFocused] = useState(false);
  const cursorAt = isFocused ? code.length : undefined;
  return (
    <View style={styles.boxes}>
      {Array.from({ length: CODE_LENGTH }, (_, index) => (
        <VariantView
          key={index}
          variant="greyBorder2"
          borderVariant={hasError ? 'RedBase' : index === cursorAt ? 'BlueBase' : 'greyBorder2'}
          style={styles.box}
        >
          <AppText aria-hidden look="title">
            {code[index] ?? ''}
          </AppText>
          {index === cursorAt ? <Curser style={styles.cursor} /> : null}
          {index === CODE_LENGTH - 1 && cursorAt === CODE_LENGTH ? (
            <Curser style={[styles.cursor, styles.lastCursor]} />
          ) : null}
        </VariantView>
      ))}
      <TextInput
        ref={ref}
        aria-label={strings.signInCodeField}
        aria-invalid={hasError}
        value={code}
        onChangeText={(text) => onChange(fixNumbers(text).slice(0, CODE_LENGTH))}
        onSelectionChange={keepCursorAtEnd}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        allowFontScaling={false}
        caretHidden
        style={styles.field}
      />
    </View>
  );
}

const BLINK = 500;

/** The text cursor of a field that draws its text itself. */
export function Curser({ style }: { style?: StyleProp<TextStyle> }) {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setInterval(() => setIsShown((shown) => !shown), BLINK);
    return () => clearInterval(timer);
  }, []);
  return (
    <AppText aria-hidden size={16} style={[style, { opacity: isShown ? 1 : 0 }]}>
      |
    </AppText>
  );
}

export const CODE_LENGTH = 4;

const styles = StyleSheet.create({
  // Digits run from left to right in every language.
  boxes: { flexDirection: 'row', gap: across.near },
  box: {
    flex: 1,
    height: height(64),
    borderWidth: 1,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cursor: { position: 'absolute' },
  lastCursor: { right: width(13.5) },
  // Phones ignore taps on fully transparent fields, and browsers zoom in on letters below 16 points.
  field: {
    ...StyleSheet.absoluteFill,
    opacity: 0.02,
    color: 'transparent',
    fontSize: isPhoneApp ? 1 : 16,
  },
});
