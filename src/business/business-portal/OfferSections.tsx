import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { PageSection } from '@/shared/title-page/PageSection';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { offerIcon } from './icons';

/** What an employee gets. */
export const HalvioBusinessPortalOurServices = () => (
  <PageSection title={strings.our_services}>
    {strings.halvio_business_portal_services.map((title) => (
      <Row key={title} alignItems="center" style={styles.service}>
        <VariantView variant="Gray02" style={styles.circle}>
          <AppIcon icon={offerIcon} size={16} />
        </VariantView>
        <AppText look="text" style={styles.text}>
          {title}
        </AppText>
      </Row>
    ))}
  </PageSection>
);

/** Reasons to take the offer, three beside each other. */
export const HalvioBusinessPortalWhyHalvio = () => (
  <PageSection title={strings.why_halvio_business}>
    <Row style={styles.tiles}>
      {strings.why_halvio_business_contents.map(({ icon, title }) => (
        <VariantView key={title} borderVariant="Gray03" style={styles.tile}>
          <AppText aria-hidden size={22}>
            {icon}
          </AppText>
          <AppText look="note" textAlign="center">
            {title}
          </AppText>
        </VariantView>
      ))}
    </Row>
  </PageSection>
);

const styles = StyleSheet.create({
  service: { gap: across.near },
  circle: {
    width: width(32),
    height: width(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  text: { flex: 1 },
  tiles: { flexWrap: 'wrap', gap: across.near },
  tile: {
    flexGrow: 1,
    flexBasis: '30%',
    minHeight: height(96),
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: down.tight,
    paddingHorizontal: across.close,
    paddingVertical: down.close,
    borderWidth: 1,
    borderRadius: corner.box,
  },
});
