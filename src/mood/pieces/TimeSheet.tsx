import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { Wheel } from '@/ui-kit/wheel/Wheel';
import { WheelWindow } from '@/ui-kit/wheel/WheelWindow';

interface TimeSheetProps {
  /** Opened with the time that the wheels begin at, as "21:30". */
  state: SheetState<string>;
  title: string;
  /** On the button. */
  answer: string;
  isBusy?: boolean;
  /** Receives the time as "21:30". The digits are 0 to 9 in every language, or no reminder would ring. */
  onChoose: (time: string) => void;
}

const twoDigits = (number: number) => String(number).padStart(2, '0');
const HOURS = [12, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11].map(twoDigits);
const MORNING = '2000-01-01T08:00';
const AFTERNOON = '2000-01-01T20:00';
const MINUTES = Array.from({ length: 60 }, (_, minute) => twoDigits(minute));

/** A time of the day, from three wheels. */
export function TimeSheet({ state, title, answer, isBusy, onChoose }: TimeSheetProps) {
  // The time stands here and not in the wheels, since the button needs it. Each opening begins with its own.
  const [turned, setTurned] = useState<{ from: string | undefined; time: string }>();
  const timeOf = (now: typeof turned) =>
    now && now.from === state.value ? now.time : (state.value ?? '08:00');
  const time = timeOf(turned);
  const close = () => {
    setTurned(undefined);
    state.onClose();
  };
  return (
    <Sheet
      hasWheel
      state={{ ...state, onClose: close }}
      title={title}
      isBusy={isBusy}
      action={<ActionButton btnText={answer} onPress={() => onChoose(time)} />}
    >
      <TimeWheels
        time={time}
        // Two wheels can turn in the same moment, before either is drawn.
        onTurn={(change) =>
          setTurned((before) => ({
            from: state.value,
            time: textOf({ ...partsOf(timeOf(before)), ...change }),
          }))
        }
      />
    </Sheet>
  );
}

/** The hour counts from 0 to 11. */
type Parts = { hour: number; minute: number; isAfternoon: boolean };

function partsOf(time: string): Parts {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return { hour: hour % 12, minute, isAfternoon: hour >= 12 };
}

const textOf = ({ hour, minute, isAfternoon }: Parts) =>
  `${twoDigits(hour + (isAfternoon ? 12 : 0))}:${twoDigits(minute)}`;

function TimeWheels({ time, onTurn }: { time: string; onTurn: (change: Partial<Parts>) => void }) {
  const { hour, minute, isAfternoon } = partsOf(time);
  return (
    <WheelWindow>
      {/* A time is written from the left in both languages. */}
      <View style={styles.wheels}>
        <Wheel
          label={strings.wheelHour}
          items={HOURS}
          index={hour}
          onChoose={(next) => onTurn({ hour: next })}
          style={styles.wheel}
        />
        <Wheel
          label={strings.wheelMinute}
          items={MINUTES}
          index={minute}
          onChoose={(next) => onTurn({ minute: next })}
          style={styles.wheel}
        />
        <Wheel
          label={strings.timeOfDay}
          items={[MORNING, AFTERNOON].map((time) => formatDate(time, 'A'))}
          index={Number(isAfternoon)}
          onChoose={(half) => onTurn({ isAfternoon: half === 1 })}
          style={styles.wheel}
        />
      </View>
    </WheelWindow>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row' },
  wheel: { flex: 1 },
});
