import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blue, circle, dot, outline, ring } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const targetIcon = outline(`${ring}${circle(12, 12, 5)}${dot(12, 12)}`, { color: blue });

interface GoalItemProps {
  item: { title: string; subTitle?: string };
}

/** What a program, a course or an event helps with. */
export const GoalItem = ({ item: { title, subTitle } }: GoalItemProps) => (
  <Row alignItems="center" style={styles.goal}>
    <Row variant="Blue03" alignItems="center" justifyContent="center" style={styles.disc}>
      <AppIcon icon={targetIcon} />
    </Row>
    <View style={styles.texts}>
      <AppText look="text" strong>
        {title}
      </AppText>
      {subTitle ? (
        <AppText look="note" variant="Black02">
          {subTitle}
        </AppText>
      ) : null}
    </View>
  </Row>
);

const styles = StyleSheet.create({
  goal: { gap: across.near, marginTop: down.far },
  disc: { width: width(40), height: width(40), borderRadius: width(20) },
  texts: { flex: 1, gap: down.tight },
});
