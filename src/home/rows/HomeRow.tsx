import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface HomeRowProps {
  title: string;
  /** Opens the whole list, where there is more than the row holds. */
  onSeeAll?: () => void;
  children: ReactNode;
}

/** A titled row of cards that scrolls sideways. */
export const HomeRow = ({ title, onSeeAll, children }: HomeRowProps) => (
  <View style={styles.section}>
    <Row alignItems="center" justifyContent="space-between" style={styles.head}>
      <HomeSectionTitle text={title} />
      {onSeeAll ? (
        <Touchable
          activeOpacity={0.7}
          hitSlop={12}
          aria-label={`${strings.seeAll2}: ${title}`}
          onPress={onSeeAll}
        >
          <AppText look="note" variant="BlueBase">
            {strings.seeAll2}
          </AppText>
        </Touchable>
      ) : null}
    </Row>
    <SidewaysRow contentContainerStyle={styles.cards}>{children}</SidewaysRow>
  </View>
);

/** Names a part of the home page. */
const HomeSectionTitle = ({ text }: { text: string }) => (
  <AppText accessibilityRole="header" look="text" weight="600">
    {text}
  </AppText>
);

const styles = StyleSheet.create({
  section: { gap: down.edge },
  head: { paddingHorizontal: across.edge },
  cards: { gap: across.edge, paddingHorizontal: across.edge },
});
