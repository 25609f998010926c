import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, useIsBigScreen } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { HalvioPlusSubscriptionContainer } from '@/membership';
import { type SessionRecord, useMyAppointments } from '@/server/appointments';
import { extendResult } from '@/server/query';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { EmptyComponent } from '@/ui-kit/states/EmptyComponent';
import { AppointmentItem } from '../card/AppointmentItem';
import { MyAppointmentsLoading } from './MyAppointmentsLoading';

/** Room for the bar of tabs, which floats over the end of the list. */
const BAR = 88;

const renderItem = ({ item }: { item: SessionRecord }) => <AppointmentItem item={item} />;

/** The sessions that are still to come or running, or those that are over. */
export function MyAppointmentHoc({ open }: { open: boolean }) {
  const appointments = useMyAppointments({ open });
  const { isBigScreen } = useIsBigScreen();
  const ongoingAppointmentHeight = useOngoingAppointmentHeight();
  const problem = useSheet();
  // Without a word the patient would take what was read before for what is so now.
  const refresh = async () => {
    const { isError } = await appointments.refetch();
    if (isError) problem.open();
  };
  return (
    <>
      <HalvioPlusSubscriptionContainer withBorderRadius />
      <PagedList
        inColumns
        hideIndicator
        room={BAR}
        pages={extendResult(appointments, { refresh })}
        renderItem={renderItem}
        lineStyle={styles.line}
        placeholder={<MyAppointmentsLoading />}
        empty={
          <EmptyComponent
            allApointmentsEmpty
            descrption={strings.noAppointment}
            onPress={() => navigate('main-clinic')}
          />
        }
        footer={
          <View style={styles.footer}>
            {appointments.isFetchingNextPage ? <MyAppointmentsLoading number={isBigScreen ? 2 : 1} /> : null}
          </View>
        }
        endingStyle={{ paddingBottom: ongoingAppointmentHeight }}
        contentContainerStyle={styles.list}
      />
      {problem.visible ? <ErrorWindow {...problem} message={strings.someThingWentWrong} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge, paddingTop: down.edge },
  line: { marginBottom: down.edge },
  footer: { minHeight: height(BAR), paddingBottom: height(BAR) },
});
