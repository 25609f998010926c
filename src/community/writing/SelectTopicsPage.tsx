import { ScrollView, StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { useTopics } from '@/server/community';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';

interface SelectTopicsPageProps {
  /** The id of the chosen one. */
  topic: string | undefined;
  /** Leads back to the text. */
  onChoose: (topic: string) => void;
}

/** What the post is about. */
export function SelectTopicsPage({ topic, onChoose }: SelectTopicsPageProps) {
  const { data: topics, isError, isPaused, refetch } = useTopics();
  if (!topics) {
    if (!isError && !isPaused) return <AppLoading />;
    return <LoadProblem isOffline={isPaused} onRetry={() => void refetch()} />;
  }
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <AppText accessibilityRole="header" look="subject">
        {strings.selectTopicTitle}
      </AppText>
      <View accessibilityRole="radiogroup" aria-label={strings.selectTopicTitle} style={styles.topics}>
        {topics.map(({ _id, icon, name }) => (
          <ChoiceCard
            key={_id}
            label={localText(name)}
            isChosen={_id === topic}
            icon={<AppText look="body">{icon}</AppText>}
            onPress={() => onChoose(_id)}
          />
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: down.apart, paddingBottom: down.apart },
  topics: { gap: down.near },
});
