import { useEffect, useRef, useState } from 'react';
import { type TextInput } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { width } from '@/foundation/sizing';
import { type AuthSession, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { useKeptState } from '@/sign-in/pager/kept-state';
import { PageLayout } from '@/sign-in/pager/PageLayout';
import { focusField, useFocusWhenActive } from '@/sign-in/pager/use-focus-when-active';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { activeEmailInfoSvg, emailInfoSvg } from '@/ui-kit/icons/contact';
import { activePersonNameSvg, personNameSvg } from '@/ui-kit/icons/people';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { type Channel, ChannelBoxes } from './ChannelBoxes';
import { emailError, nameError } from './profile-rules';
import { ReferralField } from './ReferralField';
import { useSignUp } from './use-sign-up';

/** The keyboard stays for the next field, to which its own key or Enter leads. */
const leadsOn = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

interface CompleteProfileModalProps {
  isActive: boolean;
  tempUser?: AuthSession;
}

/** The third page: what a new patient is called and how to keep in touch. */
export function CompleteProfileModal({ isActive, tempUser }: CompleteProfileModalProps) {
  const { data: settings } = useAppSettings();
  const [Name, setName] = useKeptState('name', tempUser?.user.name ?? '');
  const [Email, setEmail] = useKeptState('e-mail', '');
  const [ReferralCode, setReferralCode] = useKeptState('referral code', '');
  const [channels, setChannels] = useKeptState<Channel[]>('channels', ['WHATSAPP', 'SMS']);
  const [errors, setErrors] = useState({ name: '', email: '' });
  const nameField = useRef<TextInput>(null);
  const emailField = useRef<TextInput>(null);
  const referralField = useRef<TextInput>(null);
  useFocusWhenActive(nameField, isActive);

  useEffect(() => {
    if (!isActive) return;
    return () => {
      // The sign-in pages close by themselves for whoever has finished.
      if (!store.getState().auth.user) report(signInEvents.profileGivenUp);
    };
  }, [isActive]);

  const setError = (error: Partial<typeof errors>) => setErrors((shown) => ({ ...shown, ...error }));
  const { signUp, isBusy } = useSignUp(tempUser, (email) => setError({ email }));

  const onConfirmPress = () => {
    const found = { name: nameError(Name), email: emailError(Email) };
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
    <ActionButton
      btnText={strings.confirm}
      loadingBtnText={strings.confirming}
      isLoading={isBusy}
      onPress={onConfirmPress}
    />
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
        // Keyboards add a blank after a word that they have completed.
        onChangeText={(text) => {
          setEmail(text.trim());
          setError({ email: '' });
        }}
        onBlur={() => setError({ email: emailError(Email) })}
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
          onChangeText={setReferralCode}
        />
      ) : null}
      <ChannelBoxes chosen={channels} onChange={setChannels} />
    </PageLayout>
  );
}
