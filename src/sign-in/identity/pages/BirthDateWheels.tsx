/*
 * Draws the date wheels under a heading in a bordered box, and apart from them a line that spells
 * out the chosen date. The box supplies the day, month and year lists itself and hands its
 * remaining props on to the picker. Neither part keeps the date: it stays with the caller, whose
 * flag decides whether the line is drawn.
 */
import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type BirthDate, getMonths, getYears, recordDate } from '@/sign-in/identity/birth-date';
import WheelPicker, { type WheelPickerProps } from './WheelPicker';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { birthDateIcon } from '@/ui-kit/icons/schedule';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/**
 * One list for whichever month is chosen: index 0 gives 1 and index 30 gives 31.
 */
const DAYS = Array.from({ length: 31 }, (_, index) => index + 1);

/**
 * The lists are taken out of the props because the box passes its own after the spread, where they
 * would override a caller's.
 */
interface BirthDateWheelsProps extends Omit<
  WheelPickerProps,
  'daysPickerData' | 'monthsPickerData' | 'yearsPickerData'
> {
  heading: string;
}

/** The wheels in a box. */
export function BirthDateWheels({ heading, ...props }: BirthDateWheelsProps) {
  const rtl = useRtl();
  return (
    <VariantView borderVariant="Gray01" style={styles.box}>
      <AppText look="text" strong style={styles.heading}>
        {heading}
      </AppText>
      <WheelPicker
        {...props}
        daysPickerData={DAYS}
        monthsPickerData={getMonths(rtl)}
        yearsPickerData={getYears()}
      />
    </VariantView>
  );
}

interface ChosenBirthDateProps {
  birthDate: BirthDate;
  /** Wheels stand at a date from the start, which is nobody's. */
  birthDateChanged: boolean;
}

/** The date that was chosen, in the patient's form. */
export function ChosenBirthDate({ birthDate, birthDateChanged }: ChosenBirthDateProps) {
  // The date is never empty, so it can't tell by itself whether somebody chose it.
  if (!birthDateChanged) return null;
  return (
    <Row alignItems="center" style={styles.date}>
      <AppIcon icon={birthDateIcon} />
      <AppText look="text">{`${strings.yourBirthDateIs} ${recordDate(birthDate)}`}</AppText>
    </Row>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 12, padding: across.edge },
  heading: { marginBottom: down.near },
  date: { gap: across.close, marginTop: down.edge },
});
