/*
 * Lets a patient set a birth date on three wheels. The date itself belongs to the parent: the
 * wheels only show it, and a turn of any of them goes through choose, which hands a whole new date
 * back up. The one thing kept here is the day the patient last wanted, so that a short month
 * shortens the day without forgetting it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type BirthDate, daysInMonth } from '@/sign-in/identity/birth-date';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { Wheel } from './Wheel';
import { ROW_HEIGHT, WHEEL_HEIGHT } from './wheel-size';

export interface WheelPickerProps {
  birthDate: BirthDate;
  setBirthDate: (birthDate: BirthDate) => void;
  setBirthDateChanged: (isChanged: boolean) => void;
  /**
   * Position 0 must hold day 1 and so on, because the wheel's index is the day minus one.
   */
  daysPickerData: readonly number[];
  monthsPickerData: readonly string[];
  /**
   * A year that isn't in this list shows as the first entry, while the date itself stays as it
   * was.
   */
  yearsPickerData: readonly number[];
  /** While the date is being sent. */
  isLocked?: boolean;
}

/** Three wheels that show the date they are given, and only days that the month has. */
export default function WheelPicker(props: WheelPickerProps) {
  const { birthDate, daysPickerData, monthsPickerData, yearsPickerData, isLocked } = props;
  const days = daysInMonth(birthDate);

  // The 31st comes back when the month wheel only passes February.
  const wantedDay = useRef(Number(birthDate.day));
  // From 31 January, a turn to February gives min(31, 28) = 28 and still remembers 31, so a turn
  // on to March gives 31 again. If the shown day isn't what the remembered one would give, the
  // date was set from elsewhere, and its day is the one to remember.
  const choose = (part: Partial<BirthDate>) => {
    const held = Number(birthDate.day);
    if (part.day) wantedDay.current = Number(part.day);
    else if (Math.min(wantedDay.current, days) !== held) wantedDay.current = held;
    const next = { ...birthDate, ...part };
    // The limit comes from the new month and year, not from those still on show.
    props.setBirthDate({ ...next, day: Math.min(wantedDay.current, daysInMonth(next)) });
    props.setBirthDateChanged(true);
  };

  return (
    <View>
      <VariantView variant="Gray02" style={styles.band} />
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
      <LinearGradient colors={SOLID_TO_CLEAR} style={[styles.fade, { top: 0 }]} />
      <LinearGradient colors={CLEAR_TO_SOLID} style={[styles.fade, { bottom: 0 }]} />
    </View>
  );
}

const SOLID_TO_CLEAR = ['rgba(255, 255, 255, 0.95)', 'rgba(255, 255, 255, 0.35)'] as const;
const CLEAR_TO_SOLID = ['rgba(255, 255, 255, 0.35)', 'rgba(255, 255, 255, 0.95)'] as const;

/**
 * The room above the middle row, and just as much below it. The band starts where it ends and the
 * fades fill it, so all three move together when a size changes.
 */
const beside = (WHEEL_HEIGHT - ROW_HEIGHT) / 2;

const styles = StyleSheet.create({
  band: { position: 'absolute', top: beside, left: 0, right: 0, height: ROW_HEIGHT, borderRadius: 8 },
  fade: { position: 'absolute', left: 0, right: 0, height: beside, pointerEvents: 'none' },
  day: { width: width(100) },
  month: { flex: 1 },
  year: { width: width(110) },
});
