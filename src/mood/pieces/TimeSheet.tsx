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
  const time = turned?.from === state.value && turned ? turned.time : (state.value ?? '08:00');
  const close = () => {
    setTurned(undefined);
    state.onClose();
  };
  return (
    <Sheet
      state={{ ...state, onClose: close }}
      title={title}
      isBusy={isBusy}
      action={<ActionButton btnText={answer} onPress={() => onChoose(time)} />}
    >
      <TimeWheels time={time} onTurn={(next) => setTurned({ from: state.value, time: next })} />
    </Sheet>
  );
}

function TimeWheels({ time, onTurn }: { time: string; onTurn: (time: string) => void }) {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const isAfternoon = hour >= 12;
  const turn = (place: number, minutes: number, afternoon: boolean) =>
    onTurn(`${twoDigits(place + (afternoon ? 12 : 0))}:${twoDigits(minutes)}`);
  return (
    <WheelWindow>
      {/* A time is written from the left in both languages. */}
      <View style={styles.wheels}>
        <Wheel
          label={strings.wheelHour}
          items={HOURS}
          index={hour % 12}
          onChoose={(place) => turn(place, minute, isAfternoon)}
          style={styles.wheel}
        />
        <Wheel
          label={strings.wheelMinute}
          items={MINUTES}
          index={minute}
          onChoose={(next) => turn(hour % 12, next, isAfternoon)}
          style={styles.wheel}
        />
        <Wheel
          label={strings.timeOfDay}
          items={[MORNING, AFTERNOON].map((time) => formatDate(time, 'A'))}
          index={Number(isAfternoon)}
          onChoose={(half) => turn(hour % 12, minute, half === 1)}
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
