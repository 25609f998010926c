import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useLang } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { height, phoneWidth } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { useGetMoodRecords, useMoods, type ShownRecord } from '@/server/mood';
import { addDays, startOfDay, useToday } from '@/shared/calendar/days';
import { TABS_ROOM } from '@/shared/list-tabs/ListTabs';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { MoodNotificationToggles } from '../records/MoodNotificationToggles';
import { ChartComponent } from './ChartComponent';
import { DetailsModal } from './DetailsModal';
import { FooterComponent } from './FooterComponent';
import { Header } from './Header';
import { MonthlyComponent } from './MonthlyComponent';
import { marksOf, weekOf } from './moods-by-day';
import { type Period, SelectedDays, WeekFaces } from './SelectedDays';

/** From the first to the last moment of the week that ends today, or of the month that holds a day. */
function boundsOf(type: Period, today: string, day: string) {
  if (type === 'weekly') {
    return { startDate: addDays(today, -6).getTime(), endDate: addDays(today, 1).getTime() - 1 };
  }
  const month = startOfDay(day);
  return {
    startDate: new Date(month.getFullYear(), month.getMonth(), 1).getTime(),
    endDate: new Date(month.getFullYear(), month.getMonth() + 1, 1).getTime() - 1,
  };
}

/** What the moods of a week or a month amount to. */
export default function StatisticsTab({ showToggles }: { showToggles: boolean }) {
  const language = useLang();
  const today = useToday();
  const sessionCard = useOngoingAppointmentHeight();
  const [type, setType] = useState<Period>('weekly');
  const [calendarDate, setCurrentCalendarDate] = useState<string>();
  const details = useSheet<ShownRecord>();
  const { startDate, endDate } = boundsOf(type, today, calendarDate ?? today);
  const isWeek = type === 'weekly';
  // The week is the list that the home shows too.
  const records = useGetMoodRecords(startDate, endDate, isWeek ? 'DESC' : 'ASC');
  // The scale is only needed for the example: a week that has records shows without it.
  const { data: moods = [] } = useMoods();
  const hasFailed = !records.data && (records.isError || records.isPaused);
  const week = isWeek && records.data ? weekOf(today, records.data, moods, language) : [];
  const choose = (period: Period) => {
    setType(period);
    setCurrentCalendarDate(undefined);
  };
  return (
    <>
      <ScrollView
        {...hiddenFromRecordings}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.contents, { paddingBottom: height(TABS_ROOM) + sessionCard }]}
      >
        {showToggles ? <MoodNotificationToggles /> : null}
        <Header />
        <SelectedDays type={type} setType={choose} dataLoading={records.isFetching && !records.isPaused}>
          {/* Stands above the month, which would seem to be empty without it. */}
          {hasFailed ? (
            <LoadProblem isOffline={records.isPaused} onRetry={() => void records.refetch()} />
          ) : null}
          {isWeek ? (
            <WeekFaces data={week} />
          ) : (
            <MonthlyComponent
              today={today}
              marks={marksOf(records.data ?? [])}
              setCurrentCalendarDate={setCurrentCalendarDate}
              onPress={details.open}
            />
          )}
        </SelectedDays>
        {week.length ? (
          <ChartComponent data={week} isEmpty={!records.data?.length} onPress={details.open} />
        ) : null}
        <FooterComponent startDate={startDate} endDate={endDate} />
      </ScrollView>
      <DetailsModal state={details} />
    </>
  );
}

const styles = StyleSheet.create({
  contents: { ...phoneWidth, paddingHorizontal: across.edge, paddingTop: down.near },
});
