import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IsIos, vibrate } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ApplePayBox } from '../payment-marks/PaymentMethods';
import {
  applePayIcon,
  cardIcon,
  madaIcon,
  tabbyGreenIcon,
  tamaraIcoEn,
  tamaraIconAr,
  visaIcon,
} from '@/shared/payment-marks/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

/** "wallet" is Apple Pay. */
export type PaymentMethodValue = 'wallet' | 'card' | 'tabby' | 'tamara';

interface Choice {
  paymentMethod: PaymentMethodValue;
  setPaymentMethod: (method: PaymentMethodValue) => void;
  hideTabby: boolean;
  hideTamara: boolean;
}

interface PaymentOptionsModalProps extends Choice {
  /** Of `useSheet`. */
  state: SheetState;
}

/** The ways to pay for the part that the wallet leaves. */
export const PaymentOptionsModal = ({ state, ...choice }: PaymentOptionsModalProps) => (
  <Sheet state={state} title={strings.paymentMethod}>
    <OptionsComponent {...choice} onClose={state.onClose} />
  </Sheet>
);

interface Option {
  value: PaymentMethodValue;
  mark: ReactNode;
  title: string;
  subtitle: string;
  /** Stands at the card's end. */
  more?: ReactNode;
  isHidden?: boolean;
}

function OptionsComponent({ onClose, ...choice }: Choice & { onClose: () => void }) {
  const { paymentMethod, setPaymentMethod, hideTabby, hideTamara } = choice;
  const rtl = useRtl();
  const options: Option[] = [
    {
      value: 'wallet',
      mark: (
        <ApplePayBox>
          <AppIcon icon={applePayIcon} size={30} />
        </ApplePayBox>
      ),
      title: strings.applePay,
      subtitle: strings.payWithApplePayService,
      isHidden: !IsIos,
    },
    {
      value: 'card',
      mark: <AppIcon icon={cardIcon} size={24} />,
      title: strings.cards,
      subtitle: strings.payWithCreditCard,
      more: (
        <>
          <AppIcon icon={visaIcon} size={24} />
          <AppIcon icon={madaIcon} size={40} />
        </>
      ),
    },
    {
      value: 'tabby',
      mark: <AppIcon icon={tabbyGreenIcon} size={43} />,
      title: strings.tabby,
      subtitle: strings.installmentsWithTabby,
      isHidden: hideTabby,
    },
    {
      value: 'tamara',
      mark: <AppIcon icon={rtl ? tamaraIconAr : tamaraIcoEn} size={43} />,
      title: strings.Tamara,
      subtitle: strings.installmentsWithTamara,
      isHidden: hideTamara,
    },
  ];
  return (
    <View role="radiogroup" aria-label={strings.paymentMethod} style={styles.options}>
      {options
        .filter(({ isHidden }) => !isHidden)
        .map(({ value, mark, title, subtitle, more }) => (
          <Touchable
            key={value}
            accessibilityRole="radio"
            aria-checked={value === paymentMethod}
            activeOpacity={0.7}
            onPress={() => {
              vibrate();
              setPaymentMethod(value);
              onClose();
            }}
          >
            <VariantView borderVariant="Gray03" style={styles.card}>
              <Row alignItems="center" style={styles.row}>
                <View style={styles.mark}>{mark}</View>
                <View style={styles.texts}>
                  <AppText look="text" strong>
                    {title}
                  </AppText>
                  <AppText look="note" variant="GrayBase">
                    {subtitle}
                  </AppText>
                </View>
                {more}
              </Row>
            </VariantView>
          </Touchable>
        ))}
    </View>
  );
}

interface MethodRowProps {
  method: PaymentMethodValue;
  /** Opens the other ways to pay. */
  onPress: () => void;
  /** Stands below the title. */
  children?: ReactNode;
  /** What `children` say, for the row's name. */
  note?: string;
}

/** The chosen way to pay. */
export function MethodRow({ method, onPress, children, note }: MethodRowProps) {
  const names = {
    wallet: strings.applePay,
    card: strings.cards,
    tabby: strings.tabby,
    tamara: strings.Tamara,
  };
  return (
    <Touchable
      activeOpacity={0.7}
      aria-label={[`${strings.paymentMethod}: ${names[method]}`, note, strings.change]
        .filter(Boolean)
        .join('. ')}
      onPress={onPress}
    >
      <Row alignItems="center" justifyContent="space-between" style={styles.chosen}>
        <View>
          <AppText look="text">{strings.paymentMethod}</AppText>
          {children}
        </View>
        <Row alignItems="center" style={styles.method}>
          <ChosenMarks method={method} />
          <VariantView variant="BlackBase" style={styles.change}>
            <AppText look="note" strong variant="WhiteBase">
              {strings.change}
            </AppText>
          </VariantView>
        </Row>
      </Row>
    </Touchable>
  );
}

function ChosenMarks({ method }: { method: PaymentMethodValue }) {
  const rtl = useRtl();
  switch (method) {
    case 'wallet':
      return (
        <ApplePayBox>
          <AppIcon icon={applePayIcon} size={30} />
        </ApplePayBox>
      );
    case 'card':
      return (
        <>
          <AppIcon icon={madaIcon} size={40} />
          <AppIcon icon={visaIcon} size={24} />
        </>
      );
    case 'tabby':
      return <AppIcon icon={tabbyGreenIcon} size={43} />;
    case 'tamara':
      return <AppIcon icon={rtl ? tamaraIconAr : tamaraIcoEn} size={43} />;
  }
}

const styles = StyleSheet.create({
  options: { gap: down.near, paddingBottom: down.close },
  card: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge },
  row: { minHeight: width(72), gap: across.near },
  mark: { width: width(45), alignItems: 'center' },
  texts: { flex: 1 },
  chosen: { minHeight: tall.row, gap: across.close },
  method: { gap: across.close },
  change: { borderRadius: corner.round, paddingHorizontal: across.near, paddingVertical: down.tight },
});
