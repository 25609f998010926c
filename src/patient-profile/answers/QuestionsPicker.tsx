import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { getYears } from '@/sign-in';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { Wheel } from '@/ui-kit/wheel/Wheel';
import { ROW_HEIGHT } from '@/ui-kit/wheel/wheel-size';
import { WheelWindow } from '@/ui-kit/wheel/WheelWindow';

const USUAL_AGE = 30;

interface QuestionsPickerProps {
  data: readonly (string | number)[];
  selectedValue: string | number | null | undefined;
  /** Where the wheel stands as long as nothing is chosen. */
  likely?: string | number;
  onValueChange: (value: string | number) => void;
}

/** A wheel of values. It stands at one from the start, but nothing is chosen until the patient turns or taps it. */
export function QuestionsPicker({ data, selectedValue, likely, onValueChange }: QuestionsPickerProps) {
  const frame = useRef<View>(null);
  const placeOf = (wanted: unknown) => data.findIndex((value) => String(value) === String(wanted));
  const chosen = placeOf(selectedValue);
  const index = Math.max(0, chosen < 0 ? placeOf(likely) : chosen);
  const touchedAt = useRef(0);

  // Phones only report turns of a wheel. If the right year is in the middle from the start, a tap chooses it.
  const onTap = ({ nativeEvent }: GestureResponderEvent) => {
    const { pageY } = nativeEvent;
    if (chosen >= 0 || Math.abs(pageY - touchedAt.current) > 4) return;
    frame.current?.measureInWindow((_left, top, _width, height) => {
      if (Math.abs(pageY - top - height / 2) < ROW_HEIGHT / 2) onValueChange(data[index]!);
    });
  };
  const taps = isPhoneApp && {
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      touchedAt.current = nativeEvent.pageY;
    },
    onTouchEnd: onTap,
  };
  return (
    <View ref={frame} {...taps}>
      <WheelWindow>
        <Wheel
          label={strings.setYourBirthYear}
          items={data}
          index={index}
          onChoose={(row) => onValueChange(data[row]!)}
        />
      </WheelWindow>
    </View>
  );
}

interface YearAnswerProps {
  value: unknown;
  likely?: number;
  onChange: (year: number) => void;
}

/** The box around the wheel of birth years. */
export function YearAnswer({ value, likely, onChange }: YearAnswerProps) {
  const year = Number(value) || undefined;
  const years = getYears();
  return (
    <VariantView borderVariant="Gray01" style={styles.box}>
      <AppText look="text" strong>
        {strings.setYourBirthYear}
      </AppText>
      <QuestionsPicker
        data={years}
        selectedValue={year}
        likely={likely ?? years.at(-USUAL_AGE)}
        onValueChange={(chosen) => onChange(Number(chosen))}
      />
      <AppText aria-live="polite" look="text" variant="GrayBase" textAlign="center">
        {year ? strings.chosenYear(year) : strings.turnToYear}
      </AppText>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  box: { gap: down.near, padding: across.edge, borderWidth: 1, borderRadius: corner.box },
});
