import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, recordedAs } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text';
import { type ColorName } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { clockHands, outline, ring, shield } from '@/ui-kit/icons/draw';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { OptionCard } from './OptionCard';

export enum BookMode {
  WithInsurance = 'WithInsurance',
  WithoutInsurance = 'WithoutInsurance',
}

interface ConfirmBookWithInsuranceModalProps {
  sheet: SheetState;
  /** The patient's share; missing while the insurer is asked. */
  insuranceCost: number | undefined;
  /** Without insurance. */
  appointment15MCost: number;
  /** Why the insurance can't be used. */
  errorMessage?: string;
  onConfirm: (mode: BookMode) => void;
}

/** Whether the insurer pays for the session. */
export function ConfirmBookWithInsuranceModal(props: ConfirmBookWithInsuranceModalProps) {
  const { sheet, insuranceCost, appointment15MCost, errorMessage, onConfirm } = props;
  const [chosen, setMode] = useState<BookMode>();
  const isKnown = insuranceCost !== undefined;
  const mode = errorMessage ? BookMode.WithoutInsurance : chosen;
  const priceOf = (text: string, amount: number) =>
    String(strings.formatString(text, { val: amountText(amount) }));
  const shown = mode === BookMode.WithInsurance && isKnown ? insuranceCost : appointment15MCost;

  return (
    <Sheet
      state={sheet}
      title={strings.BookMethod}
      action={
        <Row
          alignItems="center"
          justifyContent="space-between"
          style={styles.bar}
          {...recordedAs('Book_Now')}
        >
          <View {...hiddenFromRecordings} aria-live="polite" style={styles.price}>
            {mode ? (
              <>
                <AppText look="note" variant="GrayBase">
                  {strings.price2}
                </AppText>
                <AppText look="text" strong>
                  {priceOf(strings.insuranceCost, shown)}
                </AppText>
              </>
            ) : null}
          </View>
          <ActionButton
            btnText={strings.BookNow}
            enabled={Boolean(mode)}
            onPress={() => mode && onConfirm(mode)}
            btnStyle={styles.button}
          />
        </Row>
      }
    >
      <View
        {...hiddenFromRecordings}
        accessibilityRole="radiogroup"
        aria-label={strings.BookMethod}
        style={styles.options}
      >
        <OptionCard
          title={strings.GoWithOutInurance}
          isChosen={mode === BookMode.WithoutInsurance}
          onPress={() => setMode(BookMode.WithoutInsurance)}
          icon={<IconTile icon={clockIcon} variant="Orange02" />}
          price={priceOf(strings.insuranceCostV2, appointment15MCost)}
        />
        {errorMessage ? (
          <AppText look="text" variant="GrayBase" textAlign="center">
            {errorMessage}
          </AppText>
        ) : (
          <OptionCard
            title={strings.GoWithInurance}
            description={isKnown ? strings.GoWithInuranceDesc : strings.askingInsurer}
            isChosen={mode === BookMode.WithInsurance}
            onPress={isKnown ? () => setMode(BookMode.WithInsurance) : undefined}
            icon={<IconTile icon={shieldIcon} variant="Blue03" />}
            price={isKnown ? priceOf(strings.insuranceCostV2, insuranceCost) : undefined}
          />
        )}
      </View>
    </Sheet>
  );
}

const clockIcon = outline(`${ring}${clockHands}`);
const shieldIcon = outline(shield);

const IconTile = ({ icon, variant }: { icon: string; variant: ColorName }) => (
  <Row variant={variant} alignItems="center" justifyContent="center" style={styles.tile}>
    <AppIcon icon={icon} />
  </Row>
);

const styles = StyleSheet.create({
  options: { gap: down.edge },
  tile: { width: width(45), height: width(45), borderRadius: corner.box },
  bar: { gap: across.near },
  price: { flex: 1 },
  button: { width: width(183) },
});
