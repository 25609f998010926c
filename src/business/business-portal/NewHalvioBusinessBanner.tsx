import { StyleSheet } from 'react-native';
import { report } from '@/foundation/analytics';
import { companyOfferEvents } from '@/foundation/analytics/events/business';
import { across, corner, down } from '@/foundation/look';
import { useAskAgain } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { CardPlace } from '@/home/rows/CardPlace';
import { FadeIn } from '@/platform/motion';
import { useAppSettings } from '@/server/account';
import { localText } from '@/server/app-types';
import { type CompanyRecord, useCompanies } from '@/server/business';
import { pictureAddress } from '@/server/consultants/picture-address';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { openBusiness } from '../open-business';

/** The offer for employees on the home, with some of the companies that take part. */
export default function NewHalvioBusinessBannerHOC() {
  const settings = useAppSettings();
  const companies = useCompanies();
  useAskAgain(companies);
  const open = () => {
    report(companyOfferEvents.bannerPressed);
    openBusiness();
  };
  if (settings.data && companies.data) {
    return (
      <CardPlace>
        <FadeIn duration={300}>
          <Touchable activeOpacity={0.85} onPress={open}>
            <NewHalvioBusinessBanner
              data={companies.data.slice(0, SHOWN)}
              title={localText(settings.data.halvioBusinessTitle)}
              subTitle={localText(settings.data.halvioBusinessBody).trim()}
            />
          </Touchable>
        </FadeIn>
      </CardPlace>
    );
  }
  const isMissing = [settings, companies].some(
    ({ data, isError, isPaused }) => !data && (isError || isPaused),
  );
  return isMissing ? null : (
    <CardPlace>
      <NewHalvioBusinessBannerShimmer />
    </CardPlace>
  );
}

/** Logos in the row. */
const SHOWN = 8;

interface BannerProps {
  data: CompanyRecord[];
  title: string;
  subTitle: string;
}

const NewHalvioBusinessBanner = ({ data, title, subTitle }: BannerProps) => (
  <VariantView variant="Blue03" style={styles.card}>
    {data.length ? (
      <Row aria-hidden style={styles.logos}>
        {data.map(({ _id, logo = '' }, at) => (
          <VariantView key={_id || at} variant="WhiteBase" borderVariant="Gray03" style={styles.logo}>
            <ImageWithBlurhash
              imageUri={pictureAddress(logo)}
              resizeMode="contain"
              skelton={<AppShimmerPlaceholder height="100%" />}
              imageStyle={styles.picture}
            />
          </VariantView>
        ))}
      </Row>
    ) : null}
    <AppText look="text" strong>
      {title}
    </AppText>
    <AppText look="note" variant="Black02">
      {subTitle}
    </AppText>
  </VariantView>
);

const NewHalvioBusinessBannerShimmer = () => (
  <VariantView aria-busy aria-label={strings.loadingNow} variant="Blue03" style={styles.card}>
    <Row style={styles.logos}>
      {Array.from({ length: SHOWN - 1 }, (_, at) => (
        <VariantView key={at} variant="WhiteBase" borderVariant="Gray03" style={styles.logo}>
          <AppShimmerPlaceholder height="100%" />
        </VariantView>
      ))}
    </Row>
    {[90, 200, 160].map((length) => (
      <Row key={length}>
        <AppShimmerPlaceholder width={width(length)} height={19} style={styles.bar} />
      </Row>
    ))}
  </VariantView>
);

/** How far neighbouring logos lie over each other. */
const OVERLAP = width(11);

const styles = StyleSheet.create({
  card: { gap: down.close, padding: across.apart, borderRadius: 10 },
  logos: { paddingHorizontal: OVERLAP / 2, marginBottom: down.close },
  logo: {
    width: width(48),
    height: width(48),
    marginHorizontal: -OVERLAP / 2,
    borderWidth: 1,
    borderRadius: corner.round,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  bar: { borderRadius: corner.box },
});
