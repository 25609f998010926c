import { type ShownRecord } from '@/server/mood';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { corner } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { localText } from '@/server/app-types';
import { type CalendarDay, dayKey, startOfDay } from '@/shared/calendar/days';
import { MonthCalendar } from '@/shared/calendar/MonthCalendar';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface MonthlyComponentProps {
  /** "2026-12-23" */
  today: string;
  marks: ReadonlyMap<string, ShownRecord>;
  /** Called with the first day of the month that is shown. */
  setCurrentCalendarDate: (day: string) => void;
  onPress: (record: ShownRecord) => void;
}

/** A month with a face on each day that has a record. There is nothing to see after this one. */
export function MonthlyComponent({ today, marks, setCurrentCalendarDate, onPress }: MonthlyComponentProps) {
  const now = startOfDay(today);
  return (
    <MonthCalendar
      runsFromLeft
      current={today}
      hasNext={(month) => month < new Date(now.getFullYear(), now.getMonth(), 1)}
      onMonthChange={(month) => setCurrentCalendarDate(dayKey(month))}
      renderDay={(date) => <DayComponent date={date} item={marks.get(date.dateString)} onPress={onPress} />}
    />
  );
}

interface DayComponentProps {
  date: CalendarDay;
  item: ShownRecord | undefined;
  onPress: (record: ShownRecord) => void;
}

function DayComponent({ date, item, onPress }: DayComponentProps) {
  const rtl = useRtl();
  if (!item) {
    return (
      <View style={styles.day}>
        <AppText look="text" textAlign="center">
          {date.day}
        </AppText>
      </View>
    );
  }
  return (
    <Touchable
      activeOpacity={0.7}
      aria-label={`${date.label}: ${localText(item.mood.name)}`}
      onPress={() => onPress(item)}
    >
      <VariantView variant="Orange02" style={[styles.day, styles.marked]}>
        <ImageWithBlurhash
          imageUri={item.mood.imageUri}
          blurhash={item.mood.blurhash}
          imageStyle={[styles.face, { alignSelf: rtl ? 'flex-start' : 'flex-end' }]}
        />
        <AppText look="note" strong>
          {date.day}
        </AppText>
      </VariantView>
    </Touchable>
  );
}

const DAY = width(46);
const FACE = width(22);

const styles = StyleSheet.create({
  day: { width: DAY, height: DAY, justifyContent: 'center' },
  marked: { borderRadius: corner.field, paddingHorizontal: width(4) },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
});
