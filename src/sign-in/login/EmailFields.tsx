import { useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { strings } from '@/foundation/strings';
import { useFocusWhenActive } from '@/sign-in/pager/use-focus-when-active';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

type Values = { email: string; password: string };

interface EmailFieldsProps {
  isActive: boolean;
  values: Values;
  onChange: (values: Values) => void;
  onSubmit: () => void;
}

export function EmailFields({ isActive, values, onChange, onSubmit }: EmailFieldsProps) {
  const [isShown, setIsShown] = useState(false);
  const email = useRef<TextInput>(null);
  const password = useRef<TextInput>(null);
  useFocusWhenActive(email, isActive);
  return (
    <>
      <AppInput
        ref={email}
        label={strings.email}
        placeholder={strings.enterYourEmail}
        value={values.email}
        onChangeText={(text) => onChange({ ...values, email: text })}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => password.current?.focus()}
        {...hiddenFromRecordings}
      />
      <AppInput
        ref={password}
        label={strings.signInPassword}
        placeholder={strings.signInEnterPassword}
        value={values.password}
        onChangeText={(text) => onChange({ ...values, password: text })}
        secureTextEntry={!isShown}
        autoCapitalize="none"
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="go"
        blurOnSubmit={false}
        onSubmitEditing={onSubmit}
        rightItem={
          <Touchable
            hitSlop={12}
            aria-label={isShown ? strings.signInHidePassword : strings.signInShowPassword}
            onPress={() => setIsShown(!isShown)}
          >
            <AppText look="note" strong variant="BlueBase">
              {isShown ? strings.signInHide : strings.signInShow}
            </AppText>
          </Touchable>
        }
        containerStyle={styles.last}
        {...hiddenFromRecordings}
      />
    </>
  );
}

// What is wrong stands right below.
const styles = StyleSheet.create({ last: { marginBottom: 0 } });
