import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { formatDate } from '@/foundation/text';
import { addDays, dayKey, useToday } from '@/shared/calendar/days';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

// Without this plugin "Do" gives "7o" in place of "7th".
dayjs.extend(advancedFormat);

interface CurrentWeekProps {
  /** The chosen day: "2026-12-23". */
  day: string;
  onChoose: (day: string) => void;
}

/** The last seven days, of which one is chosen. */
export function CurrentWeek({ day, onChoose }: CurrentWeekProps) {
  const rtl = useRtl();
  const today = useToday();
  return (
    <Row justifyContent="space-between">
      {[-6, -5, -4, -3, -2, -1, 0].map((distance) => {
        const date = addDays(today, distance);
        const key = dayKey(date);
        const isChosen = key === day;
        const dayNumber = formatDate(date, rtl ? 'D' : 'Do');
        const dayName = formatDate(date, 'ddd');
        return (
          <Touchable
            key={key}
            activeOpacity={0.7}
            onPress={() => onChoose(key)}
            aria-selected={isChosen}
            aria-label={`${dayNumber} ${dayName}, ${formatDate(date, 'dddd D MMMM')}`}
          >
            <VariantView variant={isChosen ? 'BlueBase' : 'Gray02'} style={styles.day}>
              <AppText look="body" strong numberOfLines={1} variant={isChosen ? 'WhiteBase' : 'BlackBase'}>
                {dayNumber}
              </AppText>
              <AppText look="tiny" numberOfLines={1} variant={isChosen ? 'WhiteBase' : 'Black02'}>
                {dayName}
              </AppText>
            </VariantView>
          </Touchable>
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  day: {
    minWidth: width(42),
    minHeight: height(68),
    gap: down.tight,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
});
