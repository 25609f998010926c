import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { strings } from '@/foundation/strings';
import { WebPage } from '@/platform/web-page';
import { SERVER_PATH } from '@/server/client';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppLoading } from '@/ui-kit/states/AppLoading';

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

/** The bank's page, or that of whoever splits the payment. How the payment ends, only our own server says. */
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
});
