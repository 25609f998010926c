import { type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MentalHealthCard } from '@/assessments/record-card';
import { useConsultants } from '@/consultants/search/use-consultants';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { getDaysLabel } from '@/foundation/text';
import { useProgramsV2 } from '@/server/programs';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { AppText } from '@/ui-kit/text/AppText';
import { type RecordedMood } from './left-mood';
import { MoodPageFrame } from './MoodPageFrame';
import {
  LoadingRecommendedConsultantCard,
  LoadingRecommendedProgramCard,
  RecommendedConsultantCard,
  RecommendedProgramCard,
} from './RecommendedCards';

const FEW = 3;

interface RecommendationPageProps {
  selectedMood: RecordedMood;
  /** Days on which this mood was recorded. */
  counter: number | undefined;
  /** Closes the mood sheet, and then does what was given. */
  onClose: (afterwards?: () => void) => void;
  /** Declines. */
  onPress: () => void;
}

/** Who and what can help with a mood that stays. */
export function RecommendationPage({ selectedMood, counter = 0, onClose, onPress }: RecommendationPageProps) {
  const { subCategories } = selectedMood;
  const consultants = useConsultants('', {}, { subcategory: subCategories, limit: FEW });
  const programs = useProgramsV2({ enabled: true, subcategories: subCategories, limit: FEW });
  const days = getDaysLabel(counter, useRtl(), true);
  return (
    <MoodPageFrame action={<ActionButton btnText={strings.notNow} onPress={onPress} />}>
      <View style={styles.words}>
        {days ? (
          <AppText look="subject" accessibilityRole="header">
            {`${strings.moodRecommendationMessage} ${days}.`}
          </AppText>
        ) : null}
        <AppText look="text" variant="Black02">
          {strings.moodRecommendationMessage2}
        </AppText>
      </View>
      <Section
        title={strings.recommendedConsultants}
        list={consultants}
        Placeholder={LoadingRecommendedConsultantCard}
      >
        {(consultant) => (
          <RecommendedConsultantCard key={consultant._id} item={consultant} onClose={onClose} />
        )}
      </Section>
      <Section title={strings.programs} list={programs} Placeholder={LoadingRecommendedProgramCard}>
        {(program) => <RecommendedProgramCard key={program._id} item={program} onClose={onClose} />}
      </Section>
      <MentalHealthCard onClose={onClose} />
    </MoodPageFrame>
  );
}

interface SectionProps<Item> {
  title: string;
  list: { data?: readonly Item[]; isFetching: boolean; isError: boolean };
  Placeholder: ComponentType;
  children: (item: Item) => ReactNode;
}

/** A row of a few cards. It is left out when there are none or they can't be loaded. */
function Section<Item>({ title, list, Placeholder, children }: SectionProps<Item>) {
  const { data, isFetching, isError } = list;
  if (isError || !(isFetching || data?.length)) return null;
  return (
    <View style={styles.section}>
      <AppText look="text" strong accessibilityRole="header">
        {title}
      </AppText>
      <View style={styles.row}>
        <SidewaysRow contentContainerStyle={styles.cards}>
          {isFetching
            ? Array.from({ length: FEW }, (_, at) => <Placeholder key={at} />)
            : data?.slice(0, FEW).map(children)}
        </SidewaysRow>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  words: { gap: down.close, paddingBottom: down.apart },
  section: { gap: down.near, paddingBottom: down.apart },
  // Cards run on to the edge of the sheet.
  row: { marginHorizontal: -across.edge },
  cards: { gap: across.edge, paddingHorizontal: across.edge },
});
