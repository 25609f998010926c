import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { type ShownRecord } from '@/server/mood';
import { useMoodHistoryContext } from '../contexts';
import { MoodHead } from '../pieces/MoodHead';
import { ReasonTiles } from '../pieces/ReasonTiles';

/** One record as it was written, to be read only. */
export function DetailsModal({ state }: { state: SheetState<ShownRecord> }) {
  const { translateYDetailsModal } = useMoodHistoryContext();
  return (
    <Sheet isTall state={state} title={strings.moodDetails} animatedValue={translateYDetailsModal}>
      {({ mood, date, reason, description }) => (
        <ScrollView contentContainerStyle={styles.contents} {...hiddenFromRecordings}>
          <MoodHead
            address={mood.imageUri}
            blurhash={mood.blurhash}
            name={localText(mood.name)}
            date={formatDate(date, 'DD MMMM YYYY - hh:mm a')}
          />
          <View>
            <AppText accessibilityRole="header" look="text" strong textAlign="center">
              {strings.whatIsHappening}
            </AppText>
            <ReasonTiles value={reason} />
          </View>
          {description ? (
            <View style={styles.note}>
              <AppText accessibilityRole="header" look="text" strong>
                {strings.moodNote}
              </AppText>
              <AppText look="text">{description}</AppText>
            </View>
          ) : null}
        </ScrollView>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  contents: { padding: across.edge, gap: down.apart },
  note: { gap: down.close },
});
