import { ScrollView, StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { InEmergency } from './InEmergency';

/** What holds in the community. Nothing is sent before the sheet closes. */
export function RulesPage({ onAgree }: { onAgree: () => void }) {
  const { bottom } = useCustomInsets();
  return (
    <>
      <ScrollView style={styles.whole} contentContainerStyle={styles.rules}>
        <AppText look="text">{strings.communityRulesTitle}</AppText>
        <Rules
          title={strings.goodToDo}
          color={GREEN}
          lines={[strings.goodToDo1, strings.goodToDo2, strings.goodToDo3, strings.goodToDo4]}
        />
        <Rules
          title={strings.notGoodToDo}
          color={RED}
          lines={[strings.notGoodToDo1, strings.notGoodToDo2, strings.notGoodToDo3, strings.notGoodToDo4]}
        />
        <InEmergency />
      </ScrollView>
      <View style={[styles.button, { paddingBottom: bottom + down.edge }]}>
        <ActionButton btnText={strings.readAndAgree} onPress={onAgree} />
      </View>
    </>
  );
}

/** Darker than the palette's, which can't be read on white. */
const GREEN = '#0B7A45';
const RED = '#C41515';

interface RulesProps {
  title: string;
  color: string;
  lines: string[];
}

const Rules = ({ title, color, lines }: RulesProps) => (
  <View style={styles.group}>
    <AppText accessibilityRole="header" look="body" strong style={{ color }}>
      {title}
    </AppText>
    {lines.map((line) => (
      <Row key={line}>
        <AppText look="text">{' • '}</AppText>
        <AppText look="text" style={styles.line}>
          {line}
        </AppText>
      </Row>
    ))}
  </View>
);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  rules: { gap: down.edge, paddingBottom: down.edge },
  group: { gap: down.close },
  line: { flex: 1 },
  button: { paddingTop: down.edge },
});
