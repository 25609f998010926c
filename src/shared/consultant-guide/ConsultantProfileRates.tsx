import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { green, outline } from '@/ui-kit/icons/draw';
import { star } from '@/ui-kit/icons/shapes';
import { availabilityIcon } from '@/ui-kit/icons/schedule';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const greenRatingIcon = outline(star, { color: green });

interface InfoView {
  icon: string;
  title: string;
  value: string;
  /** The colours of the title and the value. */
  colors: [ColorName, ColorName];
}

const getInfoView = ({ icon, title, value, colors: [quiet, strong] }: InfoView) => (
  <View style={styles.cell}>
    <Row alignItems="center" style={styles.title}>
      <AppIcon icon={icon} size={20} />
      <AppText look="note" variant={quiet}>
        {title}
      </AppText>
    </Row>
    <AppText look="note" strong variant={strong}>
      {value}
    </AppText>
  </View>
);

/** When there is time, and how many have rated. */
export function ConsultantProfileRates({ item }: { item: ConsultantCardItem }) {
  return (
    <Row>
      {getInfoView({
        icon: availabilityIcon,
        title: strings.availability,
        value: item.nearestIdleTime,
        colors: ['GrayBase', 'BlackBase'],
      })}
      {getInfoView({
        icon: greenRatingIcon,
        title: strings.reviews,
        value: String(item.totalRates),
        colors: ['GreenBase', 'GreenBase'],
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, gap: down.tight },
  title: { gap: across.tight },
});
