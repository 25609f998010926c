import { ScrollView, StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useNow } from '@/foundation/clock';
import { useLang } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { timeAgo } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { useMemberOffer } from '@/server/membership';
import {
  useGetMoodRecommendedConsultants,
  useGetMoodRecommendedPrograms,
  type useMyMood,
} from '@/server/mood';
import { type ProgramCardItem } from '@/server/programs';
import { finishItems } from '@/shared/consultant-card/card-item';
import { ConsultantCard } from '@/shared/consultant-card/ConsultantCard';
import { PictureCard } from '@/shared/PictureCard';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';

type TodaysMood = NonNullable<ReturnType<typeof useMyMood>['data']>;

interface MoodRecommendationModalProps {
  /** Opened with today's mood. */
  state: ReturnType<typeof useSheet<TodaysMood>>;
  /** Receives how far the sheet is open. */
  translateYModal: SharedValue<number>;
}

/** What may help with today's mood: a few words, specialists and programs. */
export const MoodRecommendationModal = ({ state, translateYModal }: MoodRecommendationModalProps) => (
  <Sheet isTall state={state} title={strings.moodRecommendations} animatedValue={translateYModal}>
    {({ mood }) => <Recommendations mood={mood} close={state.close} />}
  </Sheet>
);

const DAY = 86_400_000;
const MOST_PROGRAMS = 5;

interface RecommendationsProps {
  mood: TodaysMood['mood'];
  close: (afterwards?: () => void) => void;
}

function Recommendations({ mood, close }: RecommendationsProps) {
  const { minDaysToAppear: days, recommendationText, subCategories } = mood;
  const now = useNow();
  const consultants = useGetMoodRecommendedConsultants(subCategories[0]);
  const programs = useGetMoodRecommendedPrograms(subCategories[0]);
  const cards = finishItems(consultants.data ?? [], useLang(), useMemberOffer());
  const problem = useSheet();
  return (
    <ScrollView {...hiddenFromRecordings} contentContainerStyle={styles.contents}>
      <View style={styles.words}>
        {days > 0 ? (
          <AppText look="subject" accessibilityRole="header">
            {`${strings.sameFeelingForNumDays} ${timeAgo(now - days * DAY, now)}`}
          </AppText>
        ) : null}
        <AppText look="text" variant="Black02">
          {localText(recommendationText)}
        </AppText>
      </View>
      <AppText look="body" strong accessibilityRole="header" style={styles.aside}>
        {strings.recommended}
      </AppText>
      {consultants.isLoading && programs.isLoading ? <AppLoading /> : null}
      <View style={styles.aside}>
        {cards.map((item) => (
          <ConsultantCard
            key={item._id}
            item={item}
            onPress={close}
            setShowErrorModal={() => problem.open()}
          />
        ))}
        {consultants.data?.length === 0 ? <ListNote isLow icon={emptyIcon} title={strings.noResult} /> : null}
      </View>
      {programs.data?.length ? (
        <>
          <AppText look="body" strong accessibilityRole="header" style={styles.aside}>
            {strings.treatmentPrograms}
          </AppText>
          <SidewaysRow contentContainerStyle={styles.row}>
            {programs.data.slice(0, MOST_PROGRAMS).map((program) => (
              <ProgramCard
                key={program._id}
                program={program}
                onPress={() => close(() => navigate('program-details', { programId: program._id }))}
              />
            ))}
          </SidewaysRow>
        </>
      ) : null}
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </ScrollView>
  );
}

const ProgramCard = ({ program, onPress }: { program: ProgramCardItem; onPress: () => void }) => (
  <PictureCard
    size="program"
    image={program.image}
    blurhash={program.blurhash}
    onPress={onPress}
    foot={
      <AppText look="note" strong variant="WhiteBase">
        {strings.joinNow}
      </AppText>
    }
  >
    <AppText look="body" strong variant="WhiteBase" numberOfLines={4}>
      {program.name}
    </AppText>
    {program.mileStonesLabel ? (
      <AppText look="tiny" variant="WhiteBase">
        {program.mileStonesLabel}
      </AppText>
    ) : null}
  </PictureCard>
);

const styles = StyleSheet.create({
  contents: { gap: down.edge, paddingTop: down.close, paddingBottom: down.apart },
  words: { gap: down.close, paddingHorizontal: across.edge },
  aside: { paddingHorizontal: across.edge },
  row: { gap: across.edge, paddingHorizontal: across.edge },
});
