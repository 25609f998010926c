import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { readAs } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import {
  applePayIcon,
  madaIcon,
  paymentIcon,
  tabbyGreenIcon,
  tamaraIcoEn,
  tamaraIconAr,
  visaIcon,
} from './icons';

interface PaymentMethodsProps {
  inPaymentScreen?: boolean;
  withTamara?: boolean;
}

/** The marks of all ways to pay. */
export const PaymentMethods = ({ inPaymentScreen = false, withTamara = false }: PaymentMethodsProps) => (
  <VariantView borderVariant="Gray03" style={styles.frame}>
    <View style={[styles.caption, { backgroundColor: inPaymentScreen ? '#fbfbfc' : 'white' }]}>
      <AppText look="note" variant="GrayBase" textAlign="center">
        {inPaymentScreen ? strings.youCanPayWith : strings.paymentMethods}
      </AppText>
    </View>
    <PaymentMarks withTamara={withTamara} />
  </VariantView>
);

/** The marks alone, spread over the width. */
export function PaymentMarks({ withTamara }: Pick<PaymentMethodsProps, 'withTamara'>) {
  const rtl = useRtl();
  const tamaraIcon = rtl ? tamaraIconAr : tamaraIcoEn;
  const marks = [visaIcon, tabbyGreenIcon, madaIcon, ...(withTamara ? [tamaraIcon] : [])];
  const names = ['Visa', strings.tabby, 'mada', ...(withTamara ? [strings.Tamara] : []), strings.applePay];
  return (
    <Row {...readAs(names.join(', '))}>
      <View style={styles.cell}>
        <AppIcon icon={paymentIcon} size={37} />
      </View>
      {marks.map((icon) => (
        <View key={icon} style={styles.cell}>
          <AppIcon icon={icon} size={34} />
        </View>
      ))}
      <View style={styles.cell}>
        <ApplePayBox>
          <AppIcon icon={applePayIcon} size={30} />
        </ApplePayBox>
      </View>
    </Row>
  );
}

/** Apple's mark stands in a box of its own where the others have their colours. */
export function ApplePayBox({ children }: { children: ReactNode }) {
  return <View style={styles.box}>{children}</View>;
}

const styles = StyleSheet.create({
  frame: {
    marginHorizontal: across.edge,
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
    borderWidth: 1.5,
    borderRadius: corner.box,
  },
  // The caption interrupts the frame's upper edge.
  caption: { position: 'absolute', top: -height(10), alignSelf: 'center', paddingHorizontal: across.near },
  cell: { flex: 1, height: height(38), alignItems: 'center', justifyContent: 'center' },
  box: {
    width: width(40),
    height: height(20),
    borderRadius: 4,
    borderWidth: 1,
    borderColor: '#0A1326',
    backgroundColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
