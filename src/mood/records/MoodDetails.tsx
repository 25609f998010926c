import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { rememberPlace, useTimer } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { serverNow } from '@/foundation/server-time';
import { phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { FadeIn } from '@/platform/motion';
import { localText } from '@/server/app-types';
import { writeErrorText } from '@/server/failures';
import { type MoodRecord, useAddMoodRecord, useGetMoodRecords, useMoods } from '@/server/mood';
import { addDays, startOfDay, useToday } from '@/shared/calendar/days';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { FaceRow } from '../pieces/FaceRow';
import { editIcon } from '../pieces/icons';
import { promptForGender } from '../sheet/prompts';
import { EditMoodModal } from './EditMoodModal';

/** So many moods can be added on one day. */
const MOST = 3;
/** Lets the sheet slide out before its screen goes too. */
const SLIDE = 600;

/** Adds a mood, then asks for its reason. The moods of today can be changed here too. */
export default function MoodDetails() {
  const navigation = useRootNavigation();
  const { top, bottom } = useCustomInsets();
  const today = useToday();
  const query = useGetMoodRecords(startOfDay(today).getTime(), addDays(today, 1).getTime() - 1);
  const translateYEditModal = useSharedValue(0);
  const sheet = useSheet<MoodRecord>();
  const timer = useTimer();
  useEffect(() => () => void promptForGender(), []);

  const leaveSoon = () =>
    timer.start(() => {
      if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
    }, SLIDE);

  const { data, isPaused, isError } = query;
  return (
    <RecedingPage behind={translateYEditModal} style={{ paddingTop: top, paddingBottom: bottom }}>
      <AppStatusBar barStyle="dark-content" />
      <AppHeader title={strings.addNewMood} hideBorder />
      {data ? (
        <ScrollView contentContainerStyle={styles.page} {...hiddenFromRecordings}>
          <PreviousMoods query={query} onEditPress={sheet.open} />
          {data.length < MOST ? (
            <ChooseMood onAdded={sheet.open} />
          ) : (
            <AppText look="text" variant="Black02" textAlign="center" style={styles.enough}>
              {strings.enoughMoodsToday}
            </AppText>
          )}
        </ScrollView>
      ) : isPaused || isError ? (
        <LoadProblem isOffline={isPaused} onRetry={() => void query.refetch()} />
      ) : (
        <AppLoading />
      )}
      <EditMoodModal state={sheet} translateYModal={translateYEditModal} onSuccess={leaveSoon} />
    </RecedingPage>
  );
}

interface PreviousMoodsProps {
  query: ReturnType<typeof useGetMoodRecords>;
  onEditPress: (record: MoodRecord) => void;
}

/** What the patient has recorded today. */
function PreviousMoods({ query, onEditPress }: PreviousMoodsProps) {
  const { data = [], isFetching } = query;
  if (!data.length) return null;
  return (
    <View style={styles.previous}>
      <Row alignItems="center" style={styles.row}>
        <AppText accessibilityRole="header" look="text" strong>
          {strings.previousFeeling}
        </AppText>
        {isFetching ? <AppSpinner size={20} /> : null}
      </Row>
      {data.map((record) => {
        const name = localText(record.mood.name);
        const time = formatDate(record.date, 'DD MMM - hh:mm a');
        return (
          <FadeIn key={record._id} duration={300}>
            <Row alignItems="center" style={styles.row}>
              <ImageWithBlurhash
                imageUri={record.mood.imageUri}
                blurhash={record.mood.blurhash}
                imageStyle={styles.face}
              />
              <AppText look="text">{name}</AppText>
              <AppText look="note" variant="Black02" style={styles.time}>
                {time}
              </AppText>
              <AppPressableIcon
                icon={editIcon}
                onPress={() => onEditPress(record)}
                touchableProps={{ accessibilityLabel: `${strings.editMood}: ${name}, ${time}` }}
              />
            </Row>
          </FadeIn>
        );
      })}
    </View>
  );
}

/** The scale, and the button that records the mood in its middle. */
function ChooseMood({ onAdded }: { onAdded: (record: MoodRecord) => void }) {
  const { data: moods, isPaused, isError, refetch } = useMoods();
  const [index, setIndex] = useState(0);
  const addition = useAddMoodRecord();
  const problem = useSheet<string>();
  const sessionCard = useOngoingAppointmentHeight();
  if (!moods) {
    if (!isPaused && !isError) return <AppLoading />;
    return <LoadProblem isOffline={isPaused} onRetry={() => void refetch()} />;
  }

  const add = ({ _id: mood, nameObj }: (typeof moods)[number]) =>
    locked('new mood', async () => {
      const isStillHere = rememberPlace();
      try {
        const record = await addition.mutateAsync({ mood, nameObj, date: serverNow() });
        if (isStillHere()) onAdded(record);
      } catch (failure) {
        problem.open(writeErrorText(failure));
      }
    });
  const current = moods[index];
  return (
    <>
      {/* The card of a running session lies right above the button. */}
      <View
        style={[
          styles.choice,
          sessionCard ? [styles.closer, { paddingBottom: down.near + sessionCard }] : null,
        ]}
      >
        <AppText accessibilityRole="header" look="subject" textAlign="center">
          {strings.howDoYouFeel2}
        </AppText>
        <FaceRow moods={moods} index={index} onChoose={setIndex} />
      </View>
      <View style={styles.action}>
        <ActionButton
          btnText={strings.continue}
          isLoading={addition.isLoading}
          enabled={Boolean(current)}
          onPress={() => current && void add(current)}
        />
      </View>
      <ErrorWindow state={problem} />
    </>
  );
}

const FACE = width(24);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  previous: { ...phoneWidth, gap: down.near, paddingHorizontal: across.edge, paddingTop: down.apart },
  row: { gap: across.close },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
  time: { flex: 1 },
  choice: { flexGrow: 1, justifyContent: 'center', gap: down.far, paddingVertical: down.apart },
  closer: { gap: down.edge, paddingTop: down.near },
  action: { ...phoneWidth, padding: across.edge },
  enough: { ...phoneWidth, padding: across.edge, paddingTop: down.far },
});
