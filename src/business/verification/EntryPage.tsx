import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, type TextInputProps, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAfter } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { fontSize, height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { useFocusWhenActive } from '@/sign-in';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { typedText } from '@/ui-kit/inputs/typed-digits';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { HandledError } from '@/ui-kit/states/HandledError';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** What every page for one entry gets from the step that checks it. */
export interface EntryProps {
  isLoading: boolean;
  /** Receives the text as it was typed. */
  onPres: (text: string) => void;
  errorMessage: string;
  setErrorMessage: (message: string) => void;
  /** Each change of it shakes the field, so that the same refusal is noticed a second time. */
  shacking: boolean;
}

interface EntryPageProps extends EntryProps, Pick<TextInputProps, 'autoComplete' | 'maxLength'> {
  /** Above the field. */
  heading?: ReactNode;
  label: string;
  placeholder?: string;
  icon?: string;
  /** Stands to the right of what is typed, such as the end of an address. */
  rightItem?: ReactNode;
  text: string;
  setText: (text: string) => void;
  /** Beside the button that hands the entry in. */
  otherButton?: ReactNode;
  /** Below the field. */
  children?: ReactNode;
}

/** Milliseconds until the buttons come into sight. */
const BUTTONS_COME = 600;

/** A page of a tall sheet that asks for one thing, such as a code. */
export function EntryPage(props: EntryPageProps) {
  const { heading, label, icon, text, setText, isLoading, onPres, errorMessage, otherButton, children } =
    props;
  const rightItem = props.rightItem ? <View style={styles.beside}>{props.rightItem}</View> : null;
  const rtl = useRtl();
  const colors = useColors();
  const { scroller, contents } = useFieldInSight();
  const field = useRef<TextInput>(null);
  useFocusWhenActive(field, true);
  const swing = useSwing(props.shacking);
  const [hasButtons, setHasButtons] = useState(false);
  useAfter(BUTTONS_COME, () => setHasButtons(true));
  const handIn = () => {
    // The keyboard's own key comes here too.
    if (!isLoading) onPres(text);
  };
  const wrong = { backgroundColor: colors.Red02, borderColor: colors.Red01 };
  return (
    <View style={styles.page}>
      <ScrollView
        ref={scroller as never}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.page}
      >
        <View ref={contents} style={styles.contents}>
          {heading ? (
            <FadeIn delay={350} duration={400}>
              {heading}
            </FadeIn>
          ) : null}
          <FadeIn delay={350} duration={300}>
            <AppText look="text" strong style={styles.label}>
              {label}
            </AppText>
            <Animated.View style={swing}>
              <AppInput
                {...hiddenFromRecordings}
                ref={field}
                accessibilityLabel={label}
                aria-invalid={Boolean(errorMessage)}
                placeholder={props.placeholder}
                autoCapitalize="none"
                autoComplete={props.autoComplete ?? 'off'}
                maxLength={props.maxLength}
                value={text}
                onChangeText={(typed) => {
                  // Codes hold letters too, so only the digits of Arabic keyboards change.
                  setText(typedText(typed, 'number-pad'));
                  props.setErrorMessage('');
                }}
                onSubmitEditing={handIn}
                // A wrong entry can be mended at once.
                blurOnSubmit={false}
                leftItem={
                  <>
                    {icon ? <AppIcon icon={icon} size={24} /> : null}
                    {/* An address runs from the left in Arabic too. */}
                    {rtl ? rightItem : null}
                  </>
                }
                leftItemSpace={icon ? across.close : undefined}
                rightItem={rtl ? undefined : rightItem}
                rightItemSpace={rightItem ? across.close : undefined}
                containerStyle={styles.block}
                style={[styles.box, errorMessage ? wrong : null]}
                inputStyle={[styles.text, errorMessage ? { color: colors.RedBase } : null]}
              />
            </Animated.View>
            <View style={styles.error}>
              <HandledError error={errorMessage} />
            </View>
          </FadeIn>
          {children}
        </View>
      </ScrollView>
      <FadeIn delay={BUTTONS_COME} duration={300}>
        <Row style={[styles.buttons, hasButtons ? null : styles.coming]}>
          {otherButton}
          <ActionButton
            btnText={strings.validate}
            loadingBtnText={strings.validating}
            isLoading={isLoading}
            onPress={handIn}
            btnStyle={styles.button}
          />
        </Row>
      </FadeIn>
    </View>
  );
}

/** Swings to and fro once whenever the flag changes. */
function useSwing(flag: boolean) {
  const way = useSharedValue(3);
  useEffect(() => {
    way.set(withTiming(flag ? 0 : 3, { duration: 300, easing: Easing.linear }));
  }, [flag, way]);
  return useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(way.get(), [0, 0.5, 1, 1.5, 2, 2.5, 3], [0, -10, 0, 10, 0, -10, 0]) },
    ],
  }));
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  contents: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  label: { marginBottom: down.near },
  block: { marginBottom: 0 },
  box: {
    height: Math.max(44, height(48)),
    marginTop: 0,
    paddingVertical: 0,
    borderRadius: corner.field,
    fontWeight: '400',
  },
  text: { fontSize: fontSize(15) },
  beside: { flexShrink: 1, maxWidth: '60%', marginHorizontal: across.tight },
  // The line keeps a distance to the edges by itself.
  error: { marginHorizontal: -across.edge },
  buttons: { gap: across.near, paddingHorizontal: across.edge, paddingVertical: down.edge },
  // The second of two quick taps on the page before would hand in an empty field.
  coming: { pointerEvents: 'none' },
  button: { flex: 1 },
});
