/*
 * Shows a controlled search field with an icon before it and a cross after it. The caller owns the
 * text: typing and the cross both report through onChangeText, and the field changes when the new
 * text comes back. The field itself remembers its focus, for the colour of the border. Losing
 * focus to something that belongs to the field is kept from the caller, so a panel shown for the
 * field can be tapped without closing first.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextStyle, View } from 'react-native';
import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { recordedAs } from '@/foundation/analytics';
import { corner } from '@/foundation/look';
import { fontSize, height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { clearIcon, searchGrayIcon } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { useFieldLook } from '@/ui-kit/inputs/field-look';
import { goesWithField, keepsFocus } from '@/ui-kit/inputs/goes-with-field';
import { Row } from '@/ui-kit/view/Row';

export interface ConsultantSearchFieldProps {
  /**
   * Has to be updated from onChangeText, or typing has no effect.
   */
  text: string;
  onChangeText: (text: string) => void;
  onFocus?: () => void;
  /**
   * Not called when the focus moves to something that goes with the field.
   */
  onBlur?: () => void;
  autoFocus?: boolean;
  ref?: Ref<TextInput>;
}

/** The field for a consultant's name, with a cross that empties it. */
export function ConsultantSearchField({
  text,
  onChangeText,
  onFocus,
  onBlur,
  autoFocus,
  ref,
}: ConsultantSearchFieldProps) {
  const colors = useColors();
  // Separate from onFocus and onBlur, so the border is right even when the caller passes neither.
  const [isFocused, setIsFocused] = useState(false);
  // Depends on the current text, so direction and style are worked out anew as it changes.
  const { dir, style } = useFieldLook(undefined, { value: text });
  // The cross sits in a slot of fixed width, so the input does not change its width when the cross
  // zooms in or out. The slot carries keepsFocus, so that a tap on the cross leaves the patient in
  // the field.
  return (
    <Row
      variant="Gray02"
      borderVariant={isFocused ? 'Blue01' : 'Gray02'}
      alignItems="center"
      style={styles.box}
    >
      <AppIcon icon={searchGrayIcon} size={20} />
      <TextInput
        {...recordedAs('Consultant_Searched')}
        ref={ref}
        autoFocus={autoFocus}
        value={text}
        onChangeText={onChangeText}
        onFocus={() => {
          setIsFocused(true);
          onFocus?.();
        }}
        onBlur={(event) => {
          // Runs before the check below: the border loses its colour on every blur, including
          // those the caller never hears of.
          setIsFocused(false);
          if (!goesWithField(event)) onBlur?.();
        }}
        placeholder={strings.searchForConsultant}
        aria-label={strings.searchForConsultant}
        placeholderTextColor={colors.GrayBase}
        inputAccessoryViewID="input"
        allowFontScaling={false}
        autoCorrect={false}
        enterKeyHint="search"
        {...{ dir }}
        style={[style, { color: colors.BlackBase }, styles.field]}
      />
      <View {...keepsFocus} style={styles.clear}>
        {text ? (
          <Animated.View entering={ZoomIn.springify()} exiting={ZoomOut}>
            <AppPressableIcon
              icon={clearIcon}
              size={20}
              onPress={() => onChangeText('')}
              touchableProps={{ hitSlop: 12, accessibilityLabel: strings.clear }}
            />
          </Animated.View>
        ) : null}
      </View>
    </Row>
  );
}

/**
 * The zero minWidth lets the input shrink inside the row. The cast is needed because outlineStyle
 * 'none' is not among the values that TextStyle allows.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    height: height(40),
    borderRadius: corner.box,
    borderWidth: 1,
    paddingHorizontal: width(12),
    gap: width(8),
  },
  field: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingVertical: 0,
    fontSize: fontSize(15),
    // The box shows the focus.
    outlineStyle: 'none',
  } as unknown as TextStyle,
  clear: { width: width(20) },
});
