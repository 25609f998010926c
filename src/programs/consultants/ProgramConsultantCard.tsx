/*
 * Draws one consultant as a radio button: the face and name, the ratings, a few lines of text and
 * a tab at the top with the nearest free time. Whether there is such a time decides the text of
 * the tab, the room above the contents and the offer of a reminder. The card keeps no state; the
 * list says whether it is chosen and receives the press.
 */
import { StyleSheet, View } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { getNearestIdleTime } from '@/server/consultants/nearest-slot';
import { NotifyMe } from '@/shared/consultant-card/NotifyMe';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { circle, dot, outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { ConsultantFace } from './ConsultantFace';
import { type ShownConsultant } from './shown-consultant';

interface ProgramConsultantCardProps {
  consultant: ShownConsultant;
  isChosen: boolean;
  /**
   * Called for the chosen card as well. What a second press means is up to the screen.
   */
  onPress: () => void;
}

/** A smile, beside the number of ratings. */
const ratesIcon = outline(
  `${circle(8, 8, 6.5)}${dot(5.75, 6.5)}${dot(10.25, 6.5)}M5.25 9.5a3.1 3.1 0 0 0 5.5 0`,
  {
    size: 16,
    grid: 16,
    weight: 1.3,
  },
);

/** One of the specialists from whom the patient chooses. */
export function ProgramConsultantCard({ consultant, isChosen, onPress }: ProgramConsultantCardProps) {
  const { WhiteBase, BlueBase, Gray02 } = useColors();
  const rtl = useRtl();
  // A count of 0 hides the ratings just as a missing one does. The conditions below end in null
  // because React Native can't draw a bare 0 or an empty string outside a text.
  const { name, aboutMe, totalRates, nearestIdleTime } = consultant;
  // Stays falsy if there is no nearest slot or no time in it, and then the slot isn't formatted at
  // all. The tab says that there is none, and NotifyMe is told to show itself.
  const time = nearestIdleTime?.time && getNearestIdleTime(nearestIdleTime, rtl);
  // The border and the tab share this colour and so look like one piece. The text on the tab has
  // to follow it: white on blue for the chosen card, otherwise blue with a time and dark without
  // one.
  const color = isChosen ? BlueBase : Gray02;
  // The tab and the reminder are placed at opposite sides of the top, and both change sides in a
  // right-to-left language. If only one of them did, they would lie on each other.
  return (
    <View style={[styles.card, { backgroundColor: WhiteBase, borderColor: color }]}>
      <Touchable
        {...recordedAs('Consultant_Clicked')}
        accessibilityRole="radio"
        aria-checked={isChosen}
        onPress={onPress}
        activeOpacity={0.8}
        style={[styles.contents, !time && styles.belowReminder]}
      >
        <Row alignItems="center" style={styles.person}>
          <ConsultantFace consultant={consultant} size={48} />
          <View style={styles.texts}>
            <AppText look="text" strong numberOfLines={2}>
              {name}
            </AppText>
            {totalRates ? (
              <Row alignItems="center" style={styles.ratings}>
                <AppText
                  look="note"
                  variant="Black02"
                  aria-label={`${totalRates} ${strings.ratings(totalRates)}`}
                >
                  {totalRates}
                </AppText>
                <AppIcon icon={ratesIcon} size={16} variant="BlackBase" variantType="stroke" />
              </Row>
            ) : null}
          </View>
        </Row>
        {aboutMe ? (
          <AppText look="note" variant="Black02" numberOfLines={3}>
            {aboutMe}
          </AppText>
        ) : null}
        {/* Stands last in the code, so that screen readers begin with the name. */}
        <View style={[styles.tab, rtl ? styles.atRight : styles.atLeft, { backgroundColor: color }]}>
          <AppText look="tiny" strong variant={isChosen ? 'WhiteBase' : time ? 'BlueBase' : 'Black02'}>
            {time ? `${strings.nearestAvailableTime}:  ${time}` : strings.none}
          </AppText>
        </View>
      </Touchable>
      <NotifyMe
        showNotify={!time}
        subscribed={consultant.subscribed}
        consultantId={consultant._id}
        style={[
          styles.reminder,
          rtl ? { left: across.edge } : { right: across.edge },
          { backgroundColor: BlueBase },
        ]}
        contentStyle={{ color: WhiteBase }}
      />
    </View>
  );
}

/**
 * The tab and the reminder are positioned absolutely and take up no room, so the padding at the
 * top keeps the contents clear of them. The reminder begins down.close below the top, and
 * belowReminder adds the height of a chip and the same gap again: a chip of 32 and a gap of 8
 * would make 48. It has to come after contents in the style array to replace that padding.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderTopWidth: width(4), borderRadius: corner.box, overflow: 'hidden' },
  contents: { padding: across.edge, paddingTop: down.far + down.close, gap: down.edge },
  belowReminder: { paddingTop: tall.chip + 2 * down.close },
  person: { gap: across.near },
  texts: { flex: 1, gap: down.tight },
  ratings: { gap: 2 },
  // The reminder is a control of its own, so it lies over the card and not in it.
  reminder: { position: 'absolute', top: down.close, minWidth: 0 },
  tab: { position: 'absolute', top: 0, paddingHorizontal: across.near, paddingVertical: 3 },
  atRight: { right: 0, borderBottomLeftRadius: corner.box },
  atLeft: { left: 0, borderBottomRightRadius: corner.box },
});
