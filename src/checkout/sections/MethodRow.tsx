import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ApplePayBox } from '@/shared/payment-marks/ApplePayBox';
import {
  applePayIcon,
  madaIcon,
  tabbyGreenIcon,
  tamaraIcoEn,
  tamaraIconAr,
  visaIcon,
} from '@/shared/payment-marks/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type PaymentMethodValue } from '../payment-context';

interface MethodRowProps {
  method: PaymentMethodValue;
  /** Opens the other ways to pay. */
  onPress: () => void;
  /** Stands below the title. */
  children?: ReactNode;
}

/** The chosen way to pay. */
export function MethodRow({ method, onPress, children }: MethodRowProps) {
  const names = {
    wallet: strings.applePay,
    card: strings.cards,
    tabby: strings.tabby,
    tamara: strings.Tamara,
  };
  return (
    <Touchable
      activeOpacity={0.7}
      aria-label={`${strings.paymentMethod}: ${names[method]}. ${strings.change}`}
      onPress={onPress}
    >
      <Row alignItems="center" justifyContent="space-between" style={styles.row}>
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
  row: { minHeight: tall.row, gap: across.close },
  method: { gap: across.close },
  change: { borderRadius: corner.round, paddingHorizontal: across.near, paddingVertical: down.tight },
});
