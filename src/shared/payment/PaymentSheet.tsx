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

/** Milliseconds. What follows a payment rises before the bank's page goes. */
const PAID = 200;

type Leave = (isPaid?: Promise<boolean>) => unknown;

/**
 * Holds a `PaymentSheet`, which opens by itself when there is a page to pay on or something to tell. `onLeft` runs when
 * the patient has closed it and it is gone; it receives whether a page was left paid, which takes the bank some seconds.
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
  /** Leads on from an error, in place of "Close". */
  answer?: ReactNode;
  /** The payment is being finished: nothing can be done on the page any more. */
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

/** The bank's page, or that of a company that splits the payment. How the payment ends, only our own server says. */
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
      {/* Behind the page, which takes presses as soon as there is something to press. */}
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
