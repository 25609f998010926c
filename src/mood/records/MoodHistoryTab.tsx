import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { useGetMoodRecords } from '@/server/mood';
import { addDays, startOfDay, useToday } from '@/shared/calendar/days';
import { ShareMoodsWithConsultantComponent } from '../pieces/ShareMoodsWithConsultantComponent';
import { CurrentWeek } from './CurrentWeek';
import { HistoryList } from './HistoryList';

/** What was recorded on one of the last seven days. */
export function MoodHistoryTab() {
  const today = useToday();
  const [chosen, setChosen] = useState<string>();
  const day = chosen ?? today;
  const query = useGetMoodRecords(startOfDay(day).getTime(), addDays(day, 1).getTime() - 1);
  return (
    <View style={styles.page} {...hiddenFromRecordings}>
      <HistoryList
        query={query}
        header={
          <View style={styles.head}>
            <CurrentWeek day={day} onChoose={setChosen} />
            <ShareMoodsWithConsultantComponent />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, flex: 1 },
  head: { gap: down.edge, paddingBottom: down.apart },
});
