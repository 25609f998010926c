import '@/foundation/strings/feature-texts';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { CalendarModal } from '@/consultants/day-filter/CalendarModal';
import { HeaderCalendar as ClinicDays } from '@/consultants/clinic-list/ClinicHeader';
import { HeaderCalendar } from '@/consultants/day-filter/HeaderCalendar';
import { windowOfDay, type TimeRange } from '@/consultants/day-filter/time-windows';
import { noSortChoice, readNamed, type TimeWindow } from '@/server/consultants';
import { FiltersList } from '@/consultants/filter-bar/FiltersList';
import { LoadingFilters } from '@/consultants/filter-bar/LoadingFilters';
import { RamadanGoldenWarrantyBanner } from '@/consultants/list/RamadanGoldenWarrantyBanner';
import { SortModal } from '@/consultants/sheets/SortModal';
import { HalvioPlusConsultantsFilterModal } from '@/consultants/sheets/ViewByModal';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { dayKey } from '@/shared/calendar/days';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { setCalendarLocale } from '@/foundation/calendar';
import { loadFonts } from '@/platform/fonts';
import { configureAxios } from '@/server/client';
import { queryClient } from '@/server/query';

const query = new URLSearchParams(location.search);
const language = query.get('lang') === 'en' ? 'en' : 'ar';
const opened = query.get('open');
void loadFonts();
strings.setLanguage(language);
setCalendarLocale(language);
store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
configureAxios();
store.dispatch({ type: 'set-selected-items', itemType: 'gender', value: 'female' });
store.dispatch({ type: 'set-selected-items', itemType: 'budget', value: [50, 100] });

const nothing = () => {};

const feelings = (
  language === 'en'
    ? ['Anxiety', 'Depression', 'Sleep', 'Panic attacks', 'Marriage', 'Grief', 'Burnout']
    : ['القلق', 'الاكتئاب', 'النوم', 'نوبات الهلع', 'الزواج', 'الفقد', 'الإرهاق']
).map((name) => readNamed({ _id: name, name }));

/** `?open=sort` shows a sheet at once. */
function useSheet(name: string) {
  const sheet = useModalState();
  const [wasOpened, setWasOpened] = useState(false);
  if (opened === name && !wasOpened) {
    setWasOpened(true);
    sheet.onShow();
  }
  return sheet;
}

function Bar() {
  const sort = useSheet('sort');
  const view = useSheet('view');
  const [sortBy, setSortBy] = useState(noSortChoice);
  const [isPlus, setIsPlus] = useState(true);
  return (
    <View>
      <FiltersList data={feelings} handlePresentModalPress={sort.onShow} setSubcategory={nothing} />
      <LoadingFilters />
      <RamadanGoldenWarrantyBanner />
      {sort.visible ? (
        <SheetWindow onRequestClose={sort.onClose}>
          <SortModal
            show={sort.show}
            setShow={sort.onClose}
            onCloseAnimationFinished={sort.onCloseAnimationFinished}
            sortBy={{ ...sortBy, cost: 'ASC' }}
            setSortBy={setSortBy}
          />
        </SheetWindow>
      ) : null}
      <HalvioPlusConsultantsFilterModal
        halvioPlusConsultantsModal={view}
        isHalvioPlusConsultants={isPlus}
        setIsHalvioPlusConsultants={setIsPlus}
      />
    </View>
  );
}

function Days() {
  const [main, setMain] = useState<TimeWindow>([]);
  const [clinic, setClinic] = useState<TimeWindow>(() => windowOfDay(dayKey(new Date())));
  const [selectedDay, setSelectedDay] = useState(() => dayKey(new Date()));
  const [timeRange, setTimeRange] = useState<TimeRange>([0, 30]);
  return (
    <View style={styles.page}>
      <HeaderCalendar selectedTimeSlots={main} setSelectedTimeSlots={setMain} />
      <View style={styles.clinic}>
        <ClinicDays selectedTimeSlots={clinic} setSelectedTimeSlots={setClinic} setCalendarModal={nothing} />
      </View>
      <Bar />
      {opened === 'calendar' ? (
        <CalendarModal
          state={{ show: true, visible: true, onClose: nothing, onCloseAnimationFinished: nothing }}
          onSearch={nothing}
          onClear={nothing}
          selectedDay={selectedDay}
          setSelectedDay={setSelectedDay}
          timeRange={timeRange}
          setTimeRange={setTimeRange}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', gap: 16, backgroundColor: 'white' },
  clinic: { padding: 16, backgroundColor: '#2970FF' },
});

registerRootComponent(() => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>
      <Days />
    </QueryClientProvider>
  </Provider>
));
