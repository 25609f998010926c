/*
 * Draws a rounded, bordered strip around the payment marks, with a small caption sitting on its
 * top border. `withTamara` is only handed on to `PaymentMarks`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { across, corner } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { PaymentMarks } from '@/shared/payment-marks/PaymentMethods';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

interface NewPaymentMethodsProps {
  withTamara?: boolean;
  /**
   * Applied after the strip's own style, so its values win: `marginHorizontal: 0` takes away the
   * built-in side margin.
   */
  customStyle?: StyleProp<ViewStyle>;
}

/** The marks of everything that the membership can be paid with, in one line. */
export const NewPaymentMethods = ({ withTamara, customStyle }: NewPaymentMethodsProps) => (
  <VariantView borderVariant="Gray03" style={[styles.strip, customStyle]}>
    <View style={styles.caption}>
      <AppText look="tiny" variant="Black02" textAlign="center">
        {strings.paymentMethods}
      </AppText>
    </View>
    <PaymentMarks withTamara={withTamara} />
  </VariantView>
);

/**
 * The caption is height(20) tall and raised by height(10), which puts its middle on the border;
 * change the two together. Its white ground hides the line behind the words. Being absolute it
 * takes up no room, so whatever stands above has to leave some.
 */
const styles = StyleSheet.create({
  strip: {
    marginHorizontal: across.edge,
    paddingHorizontal: across.edge,
    borderWidth: 1,
    borderRadius: corner.round,
  },
  // On the upper edge, which it interrupts.
  caption: {
    position: 'absolute',
    top: -height(10),
    height: height(20),
    justifyContent: 'center',
    alignSelf: 'center',
    paddingHorizontal: across.close,
    borderRadius: corner.field,
    backgroundColor: 'white',
  },
});
