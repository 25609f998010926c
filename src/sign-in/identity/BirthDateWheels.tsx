import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { birthDateIcon } from '@/ui-kit/icons/schedule';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { Wheel } from '@/ui-kit/wheel/Wheel';
import { WheelWindow } from '@/ui-kit/wheel/WheelWindow';
import { type BirthDate, daysInMonth, getMonths, getYears, recordDate } from './birth-date-parts';

const DAYS = Array.from({ length: 31 }, (_, index) => index + 1);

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
  /** False until the patient turns a wheel: they show a date from the start, which isn't an answer. */
  birthDateChanged: boolean;
}

/** The chosen date, in the form in which the patient reads it. */
export function ChosenBirthDate({ birthDate, birthDateChanged }: ChosenBirthDateProps) {
  if (!birthDateChanged) return null;
  return (
    <Row alignItems="center" style={styles.date}>
      <AppIcon icon={birthDateIcon} />
      <AppText look="text">{`${strings.yourBirthDateIs} ${recordDate(birthDate)}`}</AppText>
    </Row>
  );
}

interface WheelPickerProps {
  birthDate: BirthDate;
  setBirthDate: (birthDate: BirthDate) => void;
  setBirthDateChanged: (isChanged: boolean) => void;
  daysPickerData: readonly number[];
  monthsPickerData: readonly string[];
  yearsPickerData: readonly number[];
  /** True while the date is being sent. */
  isLocked?: boolean;
}

/** Three wheels for a date. The day wheel only has the days of the chosen month. */
function WheelPicker(props: WheelPickerProps) {
  const { birthDate, daysPickerData, monthsPickerData, yearsPickerData, isLocked } = props;
  const days = daysInMonth(birthDate);

  // If the month wheel only passes February, the 31st comes back.
  const wantedDay = useRef(Number(birthDate.day));
  // Two wheels can come to rest in the same moment, before either is drawn.
  const latest = useRef(birthDate);
  useEffect(() => void (latest.current = birthDate), [birthDate]);
  const choose = (part: Partial<BirthDate>) => {
    const before = latest.current;
    const held = Number(before.day);
    if (part.day) wantedDay.current = Number(part.day);
    else if (Math.min(wantedDay.current, daysInMonth(before)) !== held) wantedDay.current = held;
    const next = { ...before, ...part };
    latest.current = { ...next, day: Math.min(wantedDay.current, daysInMonth(next)) };
    props.setBirthDate(latest.current);
    props.setBirthDateChanged(true);
  };

  return (
    <WheelWindow>
      <Row>
        <Wheel
          label={strings.wheelDay}
          items={daysPickerData}
          count={days}
          index={Number(birthDate.day) - 1}
          onChoose={(index) => choose({ day: daysPickerData[index] })}
          isLocked={isLocked}
          style={styles.day}
        />
        <Wheel
          label={strings.wheelMonth}
          items={monthsPickerData}
          index={Number(birthDate.month) - 1}
          onChoose={(index) => choose({ month: index + 1 })}
          isLocked={isLocked}
          style={styles.month}
        />
        <Wheel
          label={strings.wheelYear}
          items={yearsPickerData}
          index={Math.max(0, yearsPickerData.indexOf(Number(birthDate.year)))}
          onChoose={(index) => choose({ year: yearsPickerData[index] })}
          isLocked={isLocked}
          style={styles.year}
        />
      </Row>
    </WheelWindow>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 12, padding: across.edge },
  heading: { marginBottom: down.near },
  date: { gap: across.close, marginTop: down.edge },
  day: { width: width(100) },
  month: { flex: 1 },
  year: { width: width(110) },
});
