/*
 * Draws a card that works as a single link: a crown, a line of text and an arrow, with a tap
 * anywhere opening the sibling app's address. Colours and the reading direction come from hooks,
 * while sizes are fixed at module load.
 */
import { StyleSheet, View } from 'react-native';
import { corner } from '@/foundation/look';
import { crownDisc } from '@/shared/consultant-card/card-icons';
import { tivraLink } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { openLink } from '@/platform/links';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/**
 * Made once outside the component, so each render passes the same icon.
 */
const crownBadge = crownDisc('#FEB603');

/** On a company's list: the sibling app that its employees may use too. */
export function TivraCard() {
  const colors = useColors();
  // The arrow must point onwards in the reading direction: left in a right-to-left language, right
  // otherwise.
  const rtl = useRtl();
  // The press handler discards the promise of openLink, so the card does not wait for the link to
  // open.
  return (
    <Touchable
      accessibilityRole="link"
      activeOpacity={0.7}
      onPress={() => void openLink(tivraLink)}
      style={[styles.card, { backgroundColor: colors.Gray02 }]}
    >
      <Row alignItems="center" style={styles.row}>
        <AppIcon icon={crownBadge} size={20} />
        <View style={styles.text}>
          <AppText look="text" size={14}>
            <AppText size={14} weight="600">
              {strings.tivraPremium}
            </AppText>
            {` ${strings.tivraPremiumV1}`}
          </AppText>
        </View>
        <AppIcon icon={rtl ? arrowLeft : arrowRight} size={24} />
      </Row>
    </Touchable>
  );
}

/**
 * The text takes the room between the two icons, which pushes the arrow to the far edge.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: width(16),
    marginVertical: height(12),
    padding: width(12),
    borderRadius: corner.box,
  },
  row: { gap: width(8) },
  text: { flex: 1 },
});
