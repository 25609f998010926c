import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { within } from '@/foundation/here';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { amountText, formatDate } from '@/foundation/text';
import { keepFile } from '@/platform/files';
import { asMoment, localText } from '@/server/app-types';
import { gotNoReply } from '@/server/failures';
import { fetchInvoice } from '@/server/medical';
import { type PaymentRecord } from '@/server/wallet';
import { useIsUnder18, useOwnIdentity } from '@/shared/own-identity';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { PDFIcon } from '@/ui-kit/icons/files';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

/** An invoice is a page or two. */
const PATIENCE = 60_000;

/** What was paid, and the invoice as a file. */
export function InvoiceSheet({ state }: { state: SheetState<PaymentRecord> }) {
  return (
    <Sheet state={state} title={strings.invoice}>
      {(payment) => <Invoice payment={payment} />}
    </Sheet>
  );
}

const unknown = { date_of_birth: '', fullName: '', nationalId: '' };

function Invoice({ payment }: { payment: PaymentRecord }) {
  const { title, price, created_at, halvioPlusId } = payment;
  const identity = useOwnIdentity() ?? unknown;
  const [outcome, setOutcome] = useState<'busy' | 'saved' | 'failed' | 'offline'>();
  const isBusy = useRef(false);
  const isUnder18 = useIsUnder18();
  if (halvioPlusId && isUnder18) {
    return (
      <AppText look="body" textAlign="center" style={styles.notice}>
        {strings.isLessThan18ForPrescreption}
      </AppText>
    );
  }

  const save = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    setOutcome('busy');
    try {
      const kept = await keepFile(await within(PATIENCE, fetchInvoice(payment, identity)));
      setOutcome(kept === 'saved' ? 'saved' : undefined);
    } catch (failure) {
      setOutcome(gotNoReply(failure) ? 'offline' : 'failed');
    } finally {
      isBusy.current = false;
    }
  };
  const news = {
    saved: strings.savedSuccess,
    failed: strings.someThingWentWrong,
    offline: strings.makeSureYourConnected,
  };
  const paidAt = asMoment(created_at);
  return (
    <View style={styles.contents}>
      <AppIcon icon={PDFIcon} size={56} />
      <View style={styles.texts}>
        <AppText look="subject" textAlign="center">
          {localText(title)}
        </AppText>
        {paidAt === undefined ? null : (
          <AppText look="text" variant="GrayBase" textAlign="center">
            {formatDate(paidAt, 'DD MMM YYYY')}
          </AppText>
        )}
      </View>
      {price === undefined ? null : <Amount look="subject">{amountText(price)}</Amount>}
      <View role="status">
        {outcome && outcome !== 'busy' ? (
          <AppText look="text" variant={outcome === 'saved' ? 'GreenBase' : 'RedBase'} textAlign="center">
            {news[outcome]}
          </AppText>
        ) : null}
      </View>
      <ActionButton
        btnText={strings.downloadNow}
        isLoading={outcome === 'busy' || (Boolean(halvioPlusId) && isUnder18 === undefined)}
        onPress={() => void save()}
        btnStyle={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { paddingVertical: down.apart },
  contents: { alignItems: 'center', gap: down.edge, paddingVertical: down.edge },
  texts: { gap: down.tight },
  button: { alignSelf: 'stretch' },
});
