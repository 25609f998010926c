/*
 * Lists the appointments with files page by page, with placeholders, a note for an empty list and
 * a way to reload after a problem. One query result feeds the frame, the list and the reload
 * notice, so they all speak of the same state. Pressing a card filters the files of that
 * appointment and passes them on to 'files-screen', which therefore needs no request of its own.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { fileEvents } from '@/foundation/analytics/events/medical';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { type AppointmentFilesEntry, useGetAppointmentsWithFiles } from '@/server/medical';
import { CollectionScreen } from '@/ui-kit/collapsing/CollectionScreen';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { AppointmentFilesSvg } from '@/ui-kit/icons/files';
import { EmptyFilesIcon } from '@/ui-kit/icons/pictures';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { PlaceholderCards } from '@/ui-kit/lists/PlaceholderCards';
import { ReloadProblem } from '@/ui-kit/lists/ReloadProblem';
import { Touchable } from '@/ui-kit/view/Touchable';
import { SessionCard, SessionCardPlaceholder, sessionHint, sessionKind } from '../SessionCard';
import { filteredFiles } from './file-card';

/** The appointments in which documents were shared. */
export default function FilesScreen() {
  const appointments = useGetAppointmentsWithFiles();
  const { data } = appointments;
  // Reports again whenever the data changes, with the number of entries at that moment. Nothing is
  // sent while loading or for an empty list.
  useEffect(() => {
    if (data?.length) report(fileEvents.filesLoaded, { count: data.length });
  }, [data]);
  return (
    <View {...hiddenFromRecordings} style={styles.screen}>
      <CollectionScreen title={strings.myFiles} pages={appointments}>
        {(frame) => (
          <PagedList
            {...frame}
            pages={appointments}
            renderItem={renderFiles}
            placeholder={
              <PlaceholderCards count={7}>
                <SessionCardPlaceholder />
              </PlaceholderCards>
            }
            empty={<ListNote icon={EmptyFilesIcon} title={strings.noFiles} hint={strings.noFilesHint} />}
            inColumns
            hideIndicator
            onEndReachedThreshold={0.2}
            contentContainerStyle={styles.list}
          />
        )}
      </CollectionScreen>
      <ReloadProblem pages={appointments} />
    </View>
  );
}

/**
 * Stands outside the component so that it stays the same function from render to render, and the
 * list isn't given a new one each time.
 */
const renderFiles = ({ item }: { item: AppointmentFilesEntry }) => (
  <AppointmentFilesItem appointmentItem={item} />
);

function AppointmentFilesItem({ appointmentItem }: { appointmentItem: AppointmentFilesEntry }) {
  const rtl = useRtl();
  const { appointment, files } = appointmentItem;
  // An entry can outlive its appointment.
  if (!appointment) return null;
  // Filtering happens on the press, not for the card. An appointment with nothing but pictures is
  // still listed here, and opens a screen with the note for no documents.
  const open = () =>
    navigate('files-screen', {
      title: sessionKind(appointment),
      subtitle: sessionHint(appointment),
      files: filteredFiles(files),
    });
  // The arrow points the way reading goes: left in a right-to-left language, otherwise right.
  return (
    <Touchable activeOpacity={0.7} onPress={open} style={styles.card}>
      <SessionCard
        icon={AppointmentFilesSvg}
        session={appointment}
        end={<AppIcon icon={rtl ? arrowLeft : arrowRight} />}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingHorizontal: across.edge },
  card: { flexGrow: 1, marginBottom: down.near },
});
