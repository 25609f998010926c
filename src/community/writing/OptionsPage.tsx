import { ScrollView, StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type PostPurpose } from '@/server/community';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { AppText } from '@/ui-kit/text/AppText';

const purposes: PostPurpose[] = ['STORY', 'HELP', 'THOUGHT', 'ADVICE', 'OTHER'];

interface OptionsPageProps {
  purpose: PostPurpose | undefined;
  /** Leads on to the text. */
  onChoose: (purpose: PostPurpose) => void;
}

/** What the post is for. */
export const OptionsPage = ({ purpose, onChoose }: OptionsPageProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    <AppText accessibilityRole="header" look="subject">
      {strings.whatFor}
    </AppText>
    <View accessibilityRole="radiogroup" aria-label={strings.whatFor} style={styles.options}>
      {purposes.map((one) => (
        <ChoiceCard key={one} label={strings[one]} isChosen={one === purpose} onPress={() => onChoose(one)} />
      ))}
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { gap: down.apart, paddingBottom: down.apart },
  options: { gap: down.near },
});
