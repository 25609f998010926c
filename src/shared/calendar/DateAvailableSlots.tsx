import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAfter } from '@/foundation/here';
import { timeOfDayText } from '@/foundation/schedule';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Wheel } from '@/ui-kit/wheel/Wheel';
import { WheelWindow } from '@/ui-kit/wheel/WheelWindow';

interface DateAvailableSlotsProps {
  /** Minutes after the day's midnight. */
  start: number;
  earliest: number;
  /** Receives the time that the wheel was turned to, even one that is too near. */
  onChoose: (time: number) => void;
}

const STEP = 30;
const halfHours = Array.from({ length: 48 }, (_, at) => at * STEP);

/** Chooses half an hour of the day. The wheel turns back from a time that is too near. */
export function DateAvailableSlots({ start, earliest, onChoose }: DateAvailableSlotsProps) {
  const [isHeldBack, setIsHeldBack] = useState(false);
  useAfter(isHeldBack ? 150 : undefined, () => setIsHeldBack(false));

  const choose = (index: number) => {
    const time = index * STEP;
    setIsHeldBack(time < earliest);
    onChoose(time);
  };

  return (
    <View style={styles.block}>
      <AppText look="note" variant="GrayBase" textAlign="center">
        {strings.sessionTime}
      </AppText>
      <WheelWindow style={styles.wheel}>
        <Wheel
          label={strings.sessionTime}
          items={halfHours.map(timeOfDayText)}
          index={start / STEP}
          onChoose={choose}
          isLocked={isHeldBack}
        />
      </WheelWindow>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: width(16), gap: height(8) },
  wheel: { width: '100%', maxWidth: width(382), alignSelf: 'center' },
});
