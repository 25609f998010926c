import { type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLang } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { type MoodRecord, type ShownRecord, useGetMoodReasons, type useGetMoodRecords } from '@/server/mood';
import { TABS_ROOM } from '@/shared/list-tabs/ListTabs';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useMoodHistoryContext } from '../contexts';
import { editIcon } from '../pieces/icons';
import { useMoodWords } from '../pieces/use-mood-words';
import { EditMoodModal } from './EditMoodModal';

interface HistoryListProps {
  /** The records of one day. */
  query: ReturnType<typeof useGetMoodRecords>;
  /** Scrolls with the records. */
  header: ReactElement;
}

/** The moods of a day as a line of time. */
export function HistoryList({ query, header }: HistoryListProps) {
  const { translateYEditModal } = useMoodHistoryContext();
  const sheet = useSheet<MoodRecord>();
  const last = (query.data?.length ?? 0) - 1;
  return (
    <>
      <PagedList
        pages={query}
        renderItem={({ item, index }) => (
          <RecordRow record={item} isLast={index === last} onEdit={() => sheet.open(item)} />
        )}
        ListHeaderComponent={header}
        placeholder={[1, 2, 3].map((key) => (
          <LoadingItem key={key} />
        ))}
        empty={
          <AppText look="text" variant="Black02" textAlign="center" style={styles.empty}>
            {strings.dayWithoutMood}
          </AppText>
        }
        footer={<View style={styles.room} />}
        room={TABS_ROOM}
        contentContainerStyle={styles.list}
      />
      <EditMoodModal state={sheet} translateYModal={translateYEditModal} />
    </>
  );
}

interface RecordRowProps {
  record: ShownRecord;
  isLast: boolean;
  onEdit: () => void;
}

function RecordRow({ record, isLast, onEdit }: RecordRowProps) {
  const name = localText(record.mood.name);
  const time = formatDate(record.date, 'hh:mm a');
  return (
    <Row style={styles.row}>
      <View style={styles.line}>
        {isLast ? null : <VariantView variant="Blue03" style={styles.way} />}
        <VariantView variant="WhiteBase" borderVariant="Blue01" style={styles.ring}>
          <VariantView variant="BlueBase" style={styles.dot} />
        </VariantView>
      </View>
      <AppText look="tiny" style={styles.time}>
        {time}
      </AppText>
      <View style={styles.words}>
        <Row alignItems="center" style={styles.mood}>
          <ImageWithBlurhash
            imageUri={record.mood.imageUri}
            blurhash={record.mood.blurhash}
            imageStyle={styles.face}
          />
          <AppText look="text" strong style={styles.name}>
            {name}
          </AppText>
        </Row>
        <Told record={record} />
      </View>
      <AppPressableIcon
        icon={editIcon}
        onPress={onEdit}
        touchableProps={{ accessibilityLabel: `${strings.editMood}: ${name}, ${time}` }}
      />
    </Row>
  );
}

/** What the patient has told about the mood. Words that wait in the edit sheet are marked as not saved. */
function Told({ record }: { record: ShownRecord }) {
  const { note, reason, isWaiting } = useMoodWords(record._id, record);
  return (
    <>
      {isWaiting && reason !== record.reason ? <ReasonName id={reason} /> : null}
      {note ? (
        <AppText look="note" variant="Black02">
          {note}
        </AppText>
      ) : null}
      {isWaiting ? (
        <AppText look="tiny" strong>
          {strings.moodNotSavedYet}
        </AppText>
      ) : null}
    </>
  );
}

function ReasonName({ id }: { id: string | undefined }) {
  const { data } = useGetMoodReasons(useLang());
  const name = data?.moodReasons.find(({ _id }) => _id === id)?.name;
  return name ? (
    <AppText look="note" variant="Black02">
      {name}
    </AppText>
  ) : null;
}

const bar = (barWidth: number, barHeight: number) => (
  <AppShimmerPlaceholder width={width(barWidth)} height={height(barHeight)} style={styles.bar} />
);

/** Stands for a record that is on its way. */
const LoadingItem = () => (
  <Row aria-busy style={styles.row}>
    <View style={styles.line}>
      <AppShimmerPlaceholder width={RING} height={RING} style={styles.round} />
    </View>
    {bar(51, 18)}
    <View style={styles.words}>
      <Row alignItems="center" style={styles.mood}>
        <AppShimmerPlaceholder width={FACE} height={FACE} style={styles.round} />
        {bar(32, 23)}
      </Row>
      <Row>{bar(200, 20)}</Row>
    </View>
    {bar(24, 24)}
  </Row>
);

const RING = width(16);
const FACE = width(24);

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge, paddingTop: down.edge },
  room: { height: height(80) },
  empty: { paddingVertical: down.far },
  row: { gap: across.close, minHeight: height(64), paddingBottom: down.edge },
  line: { width: RING, alignItems: 'center', paddingTop: height(4) },
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: width(8), height: width(8), borderRadius: width(4) },
  /** From one dot to the next, through the space between the rows. */
  way: { position: 'absolute', top: height(12), bottom: -down.edge - height(12), width: 2 },
  time: { width: width(60), lineHeight: FACE },
  words: { flex: 1, gap: down.tight },
  mood: { gap: across.close },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
  name: { flexShrink: 1 },
  bar: { borderRadius: corner.field },
  round: { borderRadius: corner.round },
});
