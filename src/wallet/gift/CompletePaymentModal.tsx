import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { IsIos, vibrate } from '@/foundation/constants';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { width } from '@/foundation/sizing';
import { amountText } from '@/foundation/text';
import { FadeIn } from '@/platform/motion';
import { useWallet } from '@/server/wallet';
import { ApplePayBox } from '@/shared/payment-marks/PaymentMethods';
import { applePayIcon, cardIcon, walletIcon } from '@/shared/payment-marks/icons';
import { PaymentPage } from '@/shared/payment/PaymentSheet';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { GiftSummary } from './GiftSummary';
import { type GiftPayment } from './use-gift-payment';

/** Pays for the gift: from the balance, by Apple Pay or on the bank's page. */
export function CompletePaymentModal({ gifts }: { gifts: GiftPayment }) {
  const { error } = gifts.payment;
  return (
    <>
      {gifts.sheet.visible ? <PaymentSheet gifts={gifts} /> : null}
      <ErrorWindow state={{ show: Boolean(error), value: error, onClose: gifts.closeError }} />
    </>
  );
}

function PaymentSheet({ gifts }: { gifts: GiftPayment }) {
  const { sheet, submit, close } = gifts;
  const { paymentLink, error, isBusy } = gifts.payment;
  const { data: balance } = useWallet();
  const [isWalletOn, setIsWalletOn] = useState(false);
  const { receiverData } = sheet.value;
  // If the balance isn't known, it can't pay.
  const covers = balance !== undefined && balance >= Number(receiverData.amount);
  const isFromWallet = isWalletOn && covers;
  const press = (method: Parameters<typeof submit>[0]) => () => {
    vibrate();
    submit(method);
  };
  return (
    <Sheet
      state={{ ...sheet, onClose: () => close() }}
      title={error ? strings.error : strings.completePayment2}
      isTall={Boolean(paymentLink)}
      isBusy={isBusy}
      action={
        isFromWallet && !paymentLink ? (
          <FadeIn duration={250}>
            <ActionButton btnText={strings.confirm} onPress={press('WALLET')} />
          </FadeIn>
        ) : undefined
      }
    >
      {paymentLink ? (
        <PaymentPage key={paymentLink} url={paymentLink} onCancel={() => close(true)} />
      ) : (
        <View {...hiddenFromRecordings} style={styles.choice}>
          <GiftSummary {...receiverData} />
          {covers ? (
            <View style={styles.group}>
              <AppText look="text" variant="GrayBase">
                {strings.primaryMethod}
              </AppText>
              <Row alignItems="center" style={styles.row}>
                <Pressable tabIndex={-1} onPress={() => setIsWalletOn(!isWalletOn)} style={styles.texts}>
                  <Row alignItems="center" style={styles.wallet}>
                    <VariantView variant="Gray02" style={styles.tile}>
                      <AppIcon icon={walletIcon} size={26} />
                    </VariantView>
                    <View>
                      <AppText look="body">{strings.wallet}</AppText>
                      <Row>
                        <Amount look="note" variant="BlueBase">
                          {amountText(balance)}
                        </Amount>
                      </Row>
                    </View>
                  </Row>
                </Pressable>
                <ToggleSwitch isOn={isWalletOn} onToggle={setIsWalletOn} label={strings.wallet} />
              </Row>
            </View>
          ) : null}
          {isFromWallet ? null : (
            <FadeIn duration={250} style={styles.group}>
              <AppText look="text" variant="GrayBase">
                {strings.continuePaymentWith}
              </AppText>
              <View>
                {IsIos ? (
                  <>
                    <MethodRow
                      mark={
                        <ApplePayBox>
                          <AppIcon icon={applePayIcon} size={30} />
                        </ApplePayBox>
                      }
                      title={strings.applePay}
                      subtitle={strings.payWithApplePayService}
                      onPress={press('APPLE_PAY')}
                    />
                    <RowSeparator noMargin />
                  </>
                ) : null}
                <MethodRow
                  mark={<AppIcon icon={cardIcon} size={24} />}
                  title={strings.cards}
                  subtitle={strings.payWithCreditCard}
                  onPress={press('CREDIT')}
                />
              </View>
            </FadeIn>
          )}
        </View>
      )}
    </Sheet>
  );
}

interface MethodRowProps {
  mark: ReactNode;
  title: string;
  subtitle: string;
  onPress: () => void;
}

const MethodRow = ({ mark, title, subtitle, onPress }: MethodRowProps) => (
  <Touchable activeOpacity={0.7} onPress={onPress}>
    <Row alignItems="center" style={styles.row}>
      <View style={styles.mark}>{mark}</View>
      <View style={styles.texts}>
        <AppText look="body">{title}</AppText>
        <AppText look="note" variant="GrayBase">
          {subtitle}
        </AppText>
      </View>
    </Row>
  </Touchable>
);

const styles = StyleSheet.create({
  choice: { gap: down.apart },
  group: { gap: down.close },
  row: { minHeight: tall.row, gap: across.near, paddingVertical: down.close },
  wallet: { gap: across.near },
  tile: { padding: across.close, borderRadius: corner.box },
  mark: { width: width(45), alignItems: 'center' },
  texts: { flex: 1 },
});
