import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { checkMarkIcon, clockIcon } from './icons';

/** One thing that a membership gives. */
export const BenefitRow = ({ icon = checkMarkIcon, children }: { icon?: string; children: string }) => (
  <Row alignItems="center" style={styles.row}>
    <AppIcon icon={icon} size={20} />
    <AppText look="text" style={styles.text}>
      {children}
    </AppText>
  </Row>
);

/** The gold plan's sessions have a length of their own. */
export const FreeSessionsNote = () => (
  <Row alignItems="center" variant="Gray03" style={styles.note}>
    <AppIcon icon={clockIcon} size={20} />
    <AppText look="tiny" weight="500" variant="Black02" style={styles.text}>
      {strings.freeSessionsDurationsNote}
    </AppText>
  </Row>
);

const styles = StyleSheet.create({
  row: { gap: across.near },
  text: { flexShrink: 1 },
  note: { gap: across.close, padding: down.near, borderRadius: corner.box },
});
