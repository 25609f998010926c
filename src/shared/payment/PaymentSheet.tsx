import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAfter } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { WebPage } from '@/platform/web-page';
import { SERVER_PATH } from '@/server/client';
import { type Payment } from '@/server/payments';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';

/** Milliseconds. The screen that follows a payment comes up before the bank's page goes. */
const PAID = 200;

type Leave = (isPaid?: Promise<boolean>) => unknown;

/**
 * The state of a `PaymentSheet`, which opens by itself for a page to pay on or something to tell. `onLeft` is
 * called once the patient has closed it, with a promise of whether a page was left paid.
 */
export function usePaymentSheet(
  payment: Pick<Payment, 'paymentLink' | 'error' | 'closePage' | 'closeError'>,
  onLeft?: Leave,
) {
  const { paymentLink, error } = payment;
  const sheet = useSheet<{ paymentLink: string; error: string }>();
  const open = useEffectEvent(() => sheet.open({ paymentLink, error }));
  useEffect(() => {
    if (paymentLink || error) open();
  }, [paymentLink, error]);
  useAfter(sheet.show && !paymentLink && !error ? PAID : undefined, () => sheet.close());
  return {
    ...sheet,
    /** `isGivenUp`: the patient has cancelled on the page itself. */
    leave({ isGivenUp = false, afterwards = onLeft }: { isGivenUp?: boolean; afterwards?: Leave } = {}) {
      const isPaid = error ? undefined : payment.closePage(isGivenUp);
      if (error) payment.closeError();
      sheet.close(() => afterwards?.(isPaid));
    },
  };
}

interface PaymentSheetProps {
  state: ReturnType<typeof usePaymentSheet>;
  /** A button that leads on from an error. It replaces "Close". */
  answer?: ReactNode;
  /** The payment is being completed, and the page takes no more input. */
  isBusy?: boolean;
}

/** The page on which the patient pays, or why nothing was paid. */
export function PaymentSheet({ state, answer, isBusy = false }: PaymentSheetProps) {
  const { paymentLink, error } = state.value ?? {};
  const close = () => state.leave();
  return (
    <Sheet
      state={{ ...state, onClose: close }}
      title={error ? strings.error : strings.completePayment2}
      isTall={!error}
      action={error ? (answer ?? <ActionButton btnText={strings.close} onPress={close} />) : undefined}
    >
      {error ? (
        <View style={styles.message}>
          <SheetMessage>{error}</SheetMessage>
        </View>
      ) : paymentLink ? (
        <>
          <PaymentPage
            key={paymentLink}
            url={paymentLink}
            onCancel={() => state.leave({ isGivenUp: true })}
          />
          {isBusy ? (
            <View style={styles.busy}>
              <AppSpinner size={32} color="white" />
            </View>
          ) : null}
        </>
      ) : null}
    </Sheet>
  );
}

function isCanceled(message: string) {
  try {
    return (JSON.parse(message) as { paymentStatus?: unknown } | null)?.paymentStatus === 'canceled';
  } catch {
    return false;
  }
}

interface PaymentPageProps {
  url: string;
  /** The patient has given up the payment on the page. */
  onCancel: () => void;
}

/** The page of the bank, or of a company that splits the payment. Only our own server says how it ends. */
export function PaymentPage({ url, onCancel }: PaymentPageProps) {
  const [attempt, setAttempt] = useState(1);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  if (state === 'failed') {
    const tryAgain = () => {
      setAttempt(attempt + 1);
      setState('loading');
    };
    return (
      <LoadProblem
        isOffline={false}
        title={strings.pageNotLoaded}
        hint={strings.pageNotLoadedHint}
        onRetry={tryAgain}
      />
    );
  }
  return (
    <View {...hiddenFromRecordings} style={styles.page}>
      {/* Lies behind the page, which can be pressed as soon as it shows something. */}
      {state === 'loading' ? (
        <View style={styles.waiting}>
          <AppLoading />
        </View>
      ) : null}
      <WebPage
        key={attempt}
        url={url}
        homeUrl={SERVER_PATH}
        title={strings.completePayment2}
        onLoad={() => setState('loaded')}
        onFail={() => setState('failed')}
        onMessage={(message) => {
          if (isCanceled(message)) onCancel();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  waiting: StyleSheet.absoluteFill,
  message: { alignItems: 'center' },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
});
