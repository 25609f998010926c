import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, recordedAs } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text';
import { type ColorName } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { clockHands, outline, ring, shield } from '@/ui-kit/icons/draw';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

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

export interface SelectBookModalProps {
  sheet: ReturnType<typeof useSheet>;
  /** Follow once the sheet has gone. */
  onBookInstant: () => void;
  onBookSchedule: () => void;
}

const kinds = ['instant', 'schedule'] as const;

/** Whether a session begins now, with a specialist who is free, or at a chosen time. */
export function SelectBookModal({ sheet, onBookInstant, onBookSchedule }: SelectBookModalProps) {
  const [chosen, setChosen] = useState<(typeof kinds)[number]>();
  const book = () => sheet.close(chosen === 'instant' ? onBookInstant : onBookSchedule);
  return (
    <Sheet
      state={sheet}
      title={strings.BookMethod}
      action={
        <View {...recordedAs('Book_Now')}>
          <ActionButton btnText={strings.BookNow} enabled={Boolean(chosen)} onPress={book} />
        </View>
      }
    >
      <View accessibilityRole="radiogroup" aria-label={strings.BookMethod} style={styles.kinds}>
        {kinds.map((kind) => (
          <OptionCard
            key={kind}
            title={strings.BookSelect[kind]}
            description={strings.BookSelect[`${kind}_desc`]}
            isChosen={kind === chosen}
            onPress={() => setChosen(kind)}
          />
        ))}
      </View>
    </Sheet>
  );
}

interface OptionCardProps {
  title: string;
  description?: string;
  isChosen: boolean;
  /** Missing while it can't be chosen yet. */
  onPress?: () => void;
  icon?: ReactNode;
  /** Stands at the end. */
  price?: string;
}

/** One of two ways to book. */
function OptionCard({ title, description, isChosen, onPress, icon, price }: OptionCardProps) {
  const ink = isChosen ? 'BlueBase' : 'BlackBase';
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-disabled={!onPress}
      activeOpacity={onPress ? 0.7 : 1}
      onPress={onPress}
      style={styles.target}
    >
      <Row
        alignItems="center"
        variant={isChosen ? 'Blue03' : 'WhiteBase'}
        borderVariant={isChosen ? 'BlueBase' : 'Gray03'}
        style={styles.card}
      >
        {icon}
        <View style={styles.texts}>
          <AppText look="text" strong variant={ink}>
            {title}
          </AppText>
          {description ? (
            <AppText look="note" variant={isChosen ? 'BlueBase' : 'GrayBase'}>
              {description}
            </AppText>
          ) : null}
        </View>
        {price ? (
          <AppText look="note" strong variant={ink}>
            {price}
          </AppText>
        ) : null}
        {onPress ? null : <AppSpinner size={24} />}
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  options: { gap: down.edge },
  tile: { width: width(45), height: width(45), borderRadius: corner.box },
  bar: { gap: across.near },
  price: { flex: 1 },
  button: { width: width(183) },
  kinds: { gap: down.near },
  target: { borderRadius: corner.box },
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: across.near },
  texts: { flex: 1, gap: down.tight },
});
