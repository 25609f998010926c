import { StyleSheet } from 'react-native';
import { type ConsultantCardItem } from '@/consultants/search';
import { width } from '@/foundation/sizing';
import { useNoLoginUser } from '@/server/account';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { availabilityIcon } from '@/ui-kit/icons/schedule';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface FreeTimeProps {
  item: ConsultantCardItem;
}

/** The next free time. A patient who can't book finds the reminder in its place, a guest the reason. */
export function FreeTime({ item }: FreeTimeProps) {
  if (item.showNotify) return <NoTime text={item.nearestIdleTime} />;
  return (
    <Row alignItems="center" variant="Blue03" style={styles.pill}>
      <AppIcon icon={availabilityIcon} size={16} variant="BlueBase" variantType="stroke" />
      <AppText size={12} weight="500" variant="BlueBase">
        {item.nearestIdleTime.trim()}
      </AppText>
    </Row>
  );
}

function NoTime({ text }: { text: string }) {
  const isGuest = useNoLoginUser();
  return isGuest ? (
    <AppText size={12} variant="GrayBase">
      {text}
    </AppText>
  ) : null;
}

const styles = StyleSheet.create({
  pill: { height: width(32), borderRadius: 32, paddingHorizontal: width(12), gap: width(6) },
});
