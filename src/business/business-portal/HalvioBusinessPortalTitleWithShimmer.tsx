import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** The heading of a section that may turn out to have nothing to show. */
export const HalvioBusinessPortalTitleWithShimmer = ({
  title,
  isLoading,
}: {
  title: string;
  isLoading: boolean;
}) => (
  <Row style={styles.band}>
    {isLoading ? (
      <AppShimmerPlaceholder width={width(120)} height={height(26)} style={styles.bar} />
    ) : (
      <AppText accessibilityRole="header" look="body" strong>
        {title}
      </AppText>
    )}
  </Row>
);

const styles = StyleSheet.create({
  band: { marginTop: down.far, marginBottom: down.edge, marginHorizontal: across.edge },
  bar: { borderRadius: corner.box },
});
