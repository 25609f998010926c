/*
 * Shows the files it was handed through the route, as a wrapping grid of cards or as a note when
 * there are none. It requests nothing itself: `FilesScreen` has already filtered the list and
 * worded the title and subtitle. Both the heading and the cards are kept out of session
 * recordings.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { FileItem } from '@/chat-messages/media';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { across, down } from '@/foundation/look';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { EmptyFilesIcon } from '@/ui-kit/icons/pictures';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** The documents of one appointment, the newest first. */
export default function FilesListScreen() {
  const { title, subtitle, files } = useRouteParams<'files-screen'>();
  const { bottom } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  // The bottom padding adds up the page's edge, the phone's inset and the height of the ongoing
  // session's card, so the last row can be scrolled clear of them. `toReversed` makes a copy,
  // which leaves the route's own array in its order; the newest come first only if that array runs
  // from old to new.
  return (
    <AppScreenContainer>
      <AppHeader title={title} titleComponent={<SessionTitle title={title} subtitle={subtitle} />} />
      <ScrollView
        {...hiddenFromRecordings}
        contentContainerStyle={[styles.page, { paddingBottom: down.edge + bottom + sessionCard }]}
      >
        {files.length ? (
          <Row style={styles.grid}>
            {files.toReversed().map((file) => (
              <FileItem key={file.id} item={file} />
            ))}
          </Row>
        ) : (
          <ListNote
            icon={EmptyFilesIcon}
            title={strings.noDocumentsHere}
            hint={strings.noDocumentsHereHint}
          />
        )}
      </ScrollView>
    </AppScreenContainer>
  );
}

const SessionTitle = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <View {...hiddenFromRecordings} style={styles.title}>
    <AppText look="text" strong textAlign="center" accessibilityRole="header" aria-level={1}>
      {title}
    </AppText>
    <AppText look="note" variant="Black02" textAlign="center">
      {subtitle}
    </AppText>
  </View>
);

/**
 * `flexGrow` lets a short or empty page fill the height. The padding here covers all four sides,
 * and the screen overrides the bottom one.
 */
const styles = StyleSheet.create({
  title: { flex: 1, marginHorizontal: across.near },
  page: { ...phoneWidth, flexGrow: 1, padding: across.edge },
  grid: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: across.edge },
});
