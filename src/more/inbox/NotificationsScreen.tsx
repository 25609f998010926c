import { StyleSheet, View } from 'react-native';
import { useNow } from '@/foundation/clock';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { timeAgo } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { type NotificationRecord, useGetNotifications } from '@/server/support';
import { CollectionScreen } from '@/ui-kit/collapsing/CollectionScreen';
import { EmptyFilesIcon } from '@/ui-kit/icons/pictures';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { PlaceholderCards } from '@/ui-kit/lists/PlaceholderCards';
import { ReloadProblem } from '@/ui-kit/lists/ReloadProblem';
import { AppText } from '@/ui-kit/text/AppText';

/** The notices that the service has sent, whether or not they came as a push. */
export default function NotificationsScreen() {
  const notices = useGetNotifications();
  return (
    <>
      <CollectionScreen title={strings.notification} pages={notices}>
        {(frame) => (
          <PagedList
            {...frame}
            inColumns
            hideIndicator
            pages={notices}
            renderItem={({ item }) => <NotificationItem item={item} />}
            placeholder={
              <PlaceholderCards count={7}>
                <NotificationItem />
              </PlaceholderCards>
            }
            empty={<ListNote icon={EmptyFilesIcon} title={strings.noNotifications} />}
            onEndReachedThreshold={0.5}
            lineStyle={styles.line}
            contentContainerStyle={styles.list}
          />
        )}
      </CollectionScreen>
      <ReloadProblem pages={notices} />
    </>
  );
}

/** One notice, or its outline while there is none. */
function NotificationItem({ item }: { item?: NotificationRecord }) {
  const { Gray02, Gray03 } = useColors();
  const now = useNow();
  const bar = { backgroundColor: Gray02 };
  return (
    <View style={[styles.card, { borderColor: Gray03 }]}>
      {item ? (
        <>
          <AppText look="text" variant={item.is_seen ? 'Black02' : 'BlackBase'}>
            {localText(item.text)}
          </AppText>
          {item.date ? (
            <AppText look="note" variant="Black02">
              {timeAgo(item.date, now)}
            </AppText>
          ) : null}
        </>
      ) : (
        <>
          <View style={[styles.textBar, bar]} />
          <View style={[styles.timeBar, bar]} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge, paddingTop: down.edge },
  line: { marginBottom: down.near },
  card: {
    flexGrow: 1,
    gap: down.tight,
    padding: across.edge,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  textBar: { width: 170, height: 22, borderRadius: corner.field },
  timeBar: { width: 70, height: 16, borderRadius: corner.field },
});
