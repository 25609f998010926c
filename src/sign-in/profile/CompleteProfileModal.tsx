import { type Ref, useEffect, useRef, useState } from 'react';
import { AppState, type TextInput, View } from 'react-native';
import isEmail from 'validator/lib/isEmail';
import { hiddenFromRecordings, recordedAs, report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { width } from '@/foundation/sizing';
import { type AuthSession, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { emailError } from '@/foundation/text';
import { getText, hasText } from '@/platform/clipboard';
import { useAppSettings } from '@/server/account';
import { useKeptState } from '@/sign-in/pager/kept-state';
import { PageLayout } from '@/sign-in/pager/PageLayout';
import { focusField, useFocusWhenActive } from '@/sign-in/pager/use-focus-when-active';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { activeEmailInfoSvg, emailInfoSvg } from '@/ui-kit/icons/contact';
import { blue, box, outline } from '@/ui-kit/icons/draw';
import { refrealCodeSVG } from '@/ui-kit/icons/money';
import { activePersonNameSvg, personNameSvg } from '@/ui-kit/icons/people';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { typedText } from '@/ui-kit/inputs/typed-digits';
import { ChannelBoxes, type ContactChannel } from './ChannelBoxes';
import { useSignUp } from './use-sign-up';

/** Enter leads to the next field, and the keyboard stays open. */
const leadsOn = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

interface CompleteProfileModalProps {
  isActive: boolean;
  tempUser?: AuthSession;
}

/** The third page: asks for a new patient's name, and how to contact them. */
export function CompleteProfileModal({ isActive, tempUser }: CompleteProfileModalProps) {
  const { data: settings } = useAppSettings();
  const [Name, setName] = useKeptState('name', tempUser?.user.name ?? '');
  const [Email, setEmail] = useKeptState('e-mail', '');
  const [ReferralCode, setReferralCode] = useKeptState('referral code', '');
  const [channels, setChannels] = useKeptState<ContactChannel[]>('channels', ['WHATSAPP', 'SMS']);
  const [errors, setErrors] = useState({ name: '', email: '' });
  const nameField = useRef<TextInput>(null);
  const emailField = useRef<TextInput>(null);
  const referralField = useRef<TextInput>(null);
  useFocusWhenActive(nameField, isActive);

  useEffect(() => {
    if (!isActive) return;
    return () => {
      // The pages also close after the sign-up, which isn't giving up.
      if (!store.getState().auth.user) report(signInEvents.profileGivenUp);
    };
  }, [isActive]);

  const setError = (error: Partial<typeof errors>) => setErrors((shown) => ({ ...shown, ...error }));
  const { signUp, isBusy } = useSignUp(tempUser, (email) => setError({ email }));

  const onConfirmPress = () => {
    const found = { name: nameError(Name), email: profileEmailError(Email) };
    setErrors(found);
    if (found.name) focusField(nameField.current);
    if (found.name || found.email) return;
    const promocode = settings?.enablePatientReferral ? ReferralCode.trim() : '';
    void signUp({
      name: Name,
      email: Email,
      communicationChannel: channels,
      ...(promocode && { promocode }),
    });
  };

  const footer = (
    <View {...recordedAs('Signed_up')}>
      <ActionButton
        btnText={strings.confirm}
        loadingBtnText={strings.confirming}
        isLoading={isBusy}
        onPress={onConfirmPress}
      />
    </View>
  );
  return (
    <PageLayout footer={footer}>
      <AppInput
        ref={nameField}
        label={strings.Name}
        placeholder={strings.EnterYourName}
        value={Name}
        onChangeText={(text) => {
          setName(text);
          setError({ name: '' });
        }}
        onBlur={() => setError({ name: nameError(Name) })}
        autoComplete="name"
        textContentType="name"
        {...leadsOn}
        onSubmitEditing={() => emailField.current?.focus()}
        leftItemSpace={width(12)}
        leftItem={<AppIcon icon={Name ? activePersonNameSvg : personNameSvg} />}
        error={errors.name}
      />
      <AppInput
        ref={emailField}
        label={strings.email}
        required
        placeholder={strings.enterYourEmail}
        value={Email}
        // Some keyboards add a blank after a completed word.
        onChangeText={(text) => {
          setEmail(text.trim());
          setError({ email: '' });
        }}
        onBlur={() => setError({ email: profileEmailError(Email) })}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        textContentType="emailAddress"
        {...(settings?.enablePatientReferral && leadsOn)}
        onSubmitEditing={() => referralField.current?.focus()}
        leftItemSpace={width(12)}
        leftItem={<AppIcon icon={Email ? activeEmailInfoSvg : emailInfoSvg} />}
        error={errors.email}
        {...hiddenFromRecordings}
      />
      {settings?.enablePatientReferral ? (
        <ReferralField
          ref={referralField}
          isActive={isActive}
          value={ReferralCode}
          // Codes hold letters too, so only the digits of Arabic keyboards change.
          onChangeText={(code) => setReferralCode(typedText(code, 'number-pad'))}
        />
      ) : null}
      <ChannelBoxes chosen={channels} onChange={setChannels} />
    </PageLayout>
  );
}

const clipboard = outline(
  `${box(8.25, 2.75, 7.5, 4, 1.5)}M8.25 4.75h-.5a3 3 0 0 0-3 3v10.5a3 3 0 0 0 3 3h8.5a3 3 0 0 0 3-3V7.75a3 3 0 0 0-3-3h-.5M8.75 12h6.5M8.75 16h4`,
  { color: blue },
);

interface ReferralFieldProps {
  isActive: boolean;
  value: string;
  onChangeText: (code: string) => void;
  ref?: Ref<TextInput>;
}

/** The code of the friend who has invited the new patient. */
function ReferralField({ isActive, value, onChangeText, ref }: ReferralFieldProps) {
  const canPaste = useClipboardHasText(isActive);
  const paste = async () => {
    const text = await getText();
    if (text) onChangeText(text.trim());
  };
  return (
    <AppInput
      ref={ref}
      label={strings.ReferralCode}
      required
      placeholder={strings.enterCode}
      value={value}
      onChangeText={onChangeText}
      autoCapitalize="characters"
      autoComplete="off"
      leftItemSpace={width(12)}
      leftItem={<AppIcon icon={refrealCodeSVG} />}
      rightItem={
        canPaste ? (
          <AppPressableIcon
            icon={clipboard}
            touchableProps={{ accessibilityLabel: strings.signInPaste, hitSlop: 12 }}
            onPress={() => void paste()}
          />
        ) : null
      }
      {...hiddenFromRecordings}
    />
  );
}

/** People leave the app to copy a code, so this checks again when they are back. */
function useClipboardHasText(isActive: boolean): boolean {
  const [has, setHas] = useState(false);
  useEffect(() => {
    if (!isActive) return;
    const look = () => void hasText().then(setHas);
    look();
    const returning = AppState.addEventListener('change', (state) => {
      if (state === 'active') look();
    });
    return () => returning.remove();
  }, [isActive]);
  return has;
}

const LONGEST_NAME = 25;

/** What is wrong with a name. Empty if it can be sent. */
export function nameError(name: string): string {
  const { length } = name.trim();
  return length > 0 && length <= LONGEST_NAME ? '' : strings.signInNameRule;
}

/** What is wrong with the e-mail address. Empty if it can be sent, or if there is none. */
export function profileEmailError(email: string): string {
  if (!email) return '';
  const isUsable = isEmail(email, { require_tld: false });
  return emailError(email, strings.enterValidEmail) || (isUsable ? '' : strings.usedEmailError);
}
