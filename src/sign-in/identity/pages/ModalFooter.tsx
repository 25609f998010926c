/*
 * Draws the progress line and the back and continue buttons below the pages, and decides which
 * page comes next. The page, the entries and the error belong to the caller; kept here are whether
 * a request is running and whether the footer is still mounted. Continue moves one step on until
 * the birth date, where it sends the entries and then opens the result.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { across } from '@/foundation/look';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type BirthDate } from '@/sign-in/identity/birth-date';
import {
  validateFullName,
  type VerificationMode,
  verifyIdNumber as isIdNumber,
} from '@/sign-in/identity/checks';
import { ContinueButton } from '@/sign-in/identity/ContinueButton';
import { failureText } from '@/sign-in/identity/failure-text';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { STEPS } from '@/sign-in/identity/steps';
import { useIsFieldAlone } from '@/sign-in/pager/use-is-low';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** Has the identity verified; `verifyIdApi` is the one that does it. */
export type VerifyIdentity = (
  isYaqeenVerified: boolean,
  birthDate: BirthDate,
  idNumber: string,
  fullName: string,
) => Promise<void>;

interface ModalFooterProps {
  page: number;
  /** Moves the pager there. */
  setPage: (page: number) => void;
  isVerificationMode: VerificationMode;
  fullName: string;
  idNumber: string;
  birthDate: BirthDate;
  birthDateChanged: boolean;
  error?: string;
  setError: (error: string | undefined) => void;
  verifyIdNumber: VerifyIdentity;
}

/** Leads through the steps of the identity check, and sends it with the last one. */
export function ModalFooter(props: ModalFooterProps) {
  const { page, setPage, isVerificationMode: mode, fullName, idNumber, birthDate } = props;
  const [isVerifying, setIsVerifying] = useState(false);
  const isFieldAlone = useIsFieldAlone();
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again here because React may run the cleanup and the effect once more for the same
    // component, as its strict mode does. Otherwise the ref would stay false and `verify` would
    // never report.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  // The result brings its own button, so an empty strip of fixed height stands here. This return
  // and the next have to stay below the hooks, which must run on each render.
  if (props.error || page === STEPS.result) return <View style={styles.strip} />;

  if (isFieldAlone) return null;

  // For these two modes the name step is skipped, in both directions.
  const isIdentityKnown = mode === 'isSaudi' || mode === 'inSaudi';
  // One answer per step, in the order of `STEPS`. The result has no entry, but it has returned
  // above, so `page` is 0 to 3 here. The progress drawn below runs from 1/4 at the first step to
  // 4/4 at the birth date.
  const isComplete = [
    Boolean(mode),
    validateFullName(fullName),
    isIdNumber(mode, idNumber),
    props.birthDateChanged,
  ][page]!;

  // A failed request is turned into text instead of a rejection, so `next` can start this without
  // awaiting it.
  const verify = async () => {
    setIsVerifying(true);
    let error: string | undefined;
    try {
      await props.verifyIdNumber(isIdentityKnown, birthDate, idNumber, fullName);
    } catch (failure) {
      error = failureText(failure);
    }
    // A sheet that was closed meanwhile opens at its first step again.
    if (!isOpen.current) return;
    setIsVerifying(false);
    // Also set after a success, where it is undefined and so removes an older failure.
    props.setError(error);
    setPage(STEPS.result);
  };
  const next = () => {
    vibrate();
    if (page === STEPS.number) Keyboard.dismiss();
    // From step 0 a known identity goes to 2, anybody else to 1; `back` mirrors this, from 2 to 0
    // or to 1.
    if (page === STEPS.birthDate) void verify();
    else setPage(page === STEPS.who && isIdentityKnown ? STEPS.number : page + 1);
  };
  const back = () => setPage(page === STEPS.number && isIdentityKnown ? STEPS.who : page - 1);

  return (
    <View>
      <ProgressLine progress={(page + 1) / STEPS.result} isActive={isComplete} />
      <Row alignItems="center" justifyContent="space-between" style={styles.row}>
        {page > STEPS.who ? (
          <Touchable hitSlop={width(16)} disabled={isVerifying} onPress={back}>
            <AppText look="body" strong>
              {strings.back}
            </AppText>
          </Touchable>
        ) : (
          <View />
        )}
        <ContinueButton
          label={strings.continue}
          enabled={isComplete}
          isLoading={isVerifying}
          onPress={next}
        />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: height(91) },
  row: { ...phoneWidth, padding: across.edge },
});
