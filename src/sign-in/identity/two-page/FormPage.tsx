/*
 * Collects the ID number, the birth date and the consent on a single page and sends them together.
 * The entries live in `useIdentityForm`, the consent and the sending state here, and the page and
 * the error with the caller. Whether the request succeeds or fails, `send` moves on to page 1, and
 * the error it left behind tells the two apart.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { verifyIdNumber } from '@/sign-in/identity/checks';
import { ContinueButton } from '@/sign-in/identity/ContinueButton';
import { failureText } from '@/sign-in/identity/failure-text';
import { BirthDateWheels } from '@/sign-in/identity/pages/BirthDateWheels';
import { useIdentityForm } from '@/sign-in/identity/use-identity-form';
import { verifyIdApi } from '@/sign-in/identity/verify-id-api';
import { useIsFieldAlone, useIsLow } from '@/sign-in/pager/use-is-low';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { Consent } from './Consent';
import { NumberField } from './NumberField';

interface FormPageProps {
  onClose: () => void;
  setPage: (page: number) => void;
  setError: (error: string | undefined) => void;
}

export function FormPage({ onClose, setPage, setError }: FormPageProps) {
  const form = useIdentityForm();
  const { idNumber, birthDate } = form;
  const [hasConsented, setHasConsented] = useState(false);
  // Decides where the consent goes: into the scrolling part if true, otherwise into the footer
  // above the buttons. The footer disappears while `isFieldAlone` is true, but the answer is kept
  // in this component and survives that.
  const isLow = useIsLow();
  const isFieldAlone = useIsFieldAlone();
  const [isSending, setIsSending] = useState(false);
  // Without a user or a gender this is false, and the man's card is shown.
  const isWoman = useAppSelector((state) => state.auth.user?.user.gender === 'female');

  // The form doesn't ask which kind of person it is, so a number that passes either check will do.
  const isNumber = verifyIdNumber('isSaudi', idNumber) || verifyIdNumber('inSaudi', idNumber);
  const send = async () => {
    vibrate();
    // Removes the failure of an earlier attempt, or a success after it would still be shown as
    // failed.
    setError(undefined);
    setIsSending(true);
    try {
      // The name is left empty because this form has no field for it.
      await verifyIdApi(true, birthDate, idNumber, '');
    } catch (failure) {
      setError(failureText(failure));
    }
    // Comes after the `catch`, so a failure reaches the result page too, with its text already
    // set.
    setPage(1);
    setIsSending(false);
  };
  // Whoever can't go on without it sees it from the start.
  const consent = <Consent isGiven={hasConsented} onChange={setHasConsented} />;
  // With `handled`, a tap on a control inside the scroll view works at once while the keyboard is
  // up, instead of just closing it.
  return (
    <View style={styles.page}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.scroller}
        contentContainerStyle={styles.form}
      >
        <Image source={isWoman ? WOMAN : MAN} contentFit="contain" style={styles.card} />
        <NumberField idNumber={idNumber} setIdNumber={form.setIdNumber} />
        <BirthDateWheels
          {...form}
          heading={strings.DOB}
          isLocked={isSending}
          setBirthDateChanged={(isChanged) => {
            // The number pad may still be open from the field above when the wheels are turned.
            // This handler stands after the spread form, so it replaces the plain setter and has
            // to pass the flag on itself.
            Keyboard.dismiss();
            form.setBirthDateChanged(isChanged);
          }}
        />
        {isLow ? consent : null}
      </ScrollView>
      {isFieldAlone ? null : (
        <VariantView borderVariant="Gray03" style={styles.border}>
          {isLow ? null : consent}
          <Row alignItems="center" justifyContent="space-between">
            <Touchable hitSlop={width(16)} onPress={onClose}>
              <AppText look="body" strong>
                {strings.back}
              </AppText>
            </Touchable>
            <ContinueButton
              label={strings.continue}
              enabled={isNumber && form.birthDateChanged && hasConsented}
              isLoading={isSending}
              onPress={send}
            />
          </Row>
        </VariantView>
      )}
    </View>
  );
}

/**
 * Defined below the component, but read when it renders, by which time the module has been loaded.
 */
const WOMAN = require('@/assets/female-id.png');
const MAN = require('@/assets/male-id.png');

const styles = StyleSheet.create({
  page: { flex: 1 },
  // As wide as the sheet, or the ring around the field in use would be cut off.
  scroller: { marginHorizontal: -across.edge },
  form: { gap: down.edge, paddingVertical: down.edge, paddingHorizontal: across.edge },
  card: { width: '100%', aspectRatio: 191 / 110, borderRadius: corner.sheet },
  border: { borderTopWidth: 1, paddingVertical: down.edge, gap: down.near },
});
