import { ScrollView, StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { across, corner, down } from '@/foundation/look';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { type ClinicOfList } from '@/shared/opened-list';

interface NoConsultantGuideCardProps {
  /** No consultant was found at all. */
  isEmpty: boolean;
  /** The one whose questions led here. */
  clinic: ClinicOfList | undefined;
  /** Starts over. */
  onPress: () => void;
}

/** Other ways to a consultant, after the suggested ones. */
export function NoConsultantGuideCard({ isEmpty, clinic, onPress }: NoConsultantGuideCardProps) {
  const { BlueBase, Gray03, BlackBase, WhiteBase } = useColors();
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const showAll = () => {
    if (!clinic) return replaceThis('new-consultants-screen', undefined);
    report(matchingEvents.allConsultantsPressed);
    // Most come from the clinic's list, which still lies below with whatever they had chosen there.
    navigation.popTo('new-consultants-screen', clinic, { merge: true });
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={[styles.card, { backgroundColor: WhiteBase, borderColor: Gray03 }]}>
        <AppText accessibilityRole="header" look="headline" weight="400" textAlign="center">
          {strings.noMatchConsultant}
        </AppText>
        {isEmpty ? (
          <AppText look="text" variant="GrayBase" textAlign="center" style={styles.hint}>
            {strings.nobodyFits}
          </AppText>
        ) : null}
        <View style={styles.buttons}>
          {clinic ? (
            <ActionButton btnText={strings.showAllConsultants} onPress={showAll} />
          ) : (
            <ActionButton
              btnText={strings.bookInstantSession2}
              onPress={() => navigation.navigate('instant-consultants-screen')}
            />
          )}
          <ActionButton
            kind="secondary"
            btnText={strings.startFrom0}
            onPress={onPress}
            textColor={clinic ? BlackBase : BlueBase}
            btnStyle={{ borderColor: clinic ? Gray03 : BlueBase }}
          />
          {clinic ? null : (
            <ActionButton
              kind="secondary"
              btnText={strings.showAllConsultants}
              onPress={showAll}
              btnStyle={styles.bare}
            />
          )}
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: across.edge },
  card: { borderWidth: 1, borderRadius: corner.box, padding: width(32) },
  hint: { marginTop: down.close },
  buttons: { marginTop: down.apart, gap: down.edge },
  // It belongs to the button above it.
  bare: { borderWidth: 0, marginTop: -down.close },
});
