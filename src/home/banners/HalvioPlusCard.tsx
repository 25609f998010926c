import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { rotationStyle } from '@/foundation/constants';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useOpenPlus } from '@/membership/offer/use-open-plus';
import { useAppSettings } from '@/server/account';
import { pictureAddress } from '@/server/consultants/picture-address';
import { type BannerRecord } from '@/server/home';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { startArrowIcon } from '@/ui-kit/icons/start-arrow-icon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { BannerFrame } from './BannerFrame';
import { CardBackground } from './CardBackground';
import { halvioPlusBRC } from './pictures';

interface HalvioPlusCardProps {
  item: BannerRecord;
  /** While the carousel is dragged, a tap doesn't count. */
  isScrollingActive: SharedValue<boolean>;
}

/** Invites to the membership, whose page comes in several variants. */
export function HalvioPlusCard({ item, isScrollingActive }: HalvioPlusCardProps) {
  const language = useLang();
  const { data: settings } = useAppSettings();
  const title = strings.formatString(strings.halvioPlusCardTitle, {
    val: String(settings?.halvioPlusPercentage ?? ''),
    val2: settings?.halvioPlusExpirationLabel[language] ?? '',
  }) as string;
  const picture = settings?.halvioPlusBanners.ar && settings.halvioPlusBanners[language];

  const { isBusy, open } = useOpenPlus((page) => {
    report(homeEvents.plusBannerOpened, { ...item, flow: page.halvioPlusFlow });
    navigate('halvioPlus', page);
  });
  const press = () => {
    if (isBusy || isScrollingActive.get()) return;
    report(homeEvents.plusBannerPressed, item);
    open();
  };

  return (
    <BannerFrame label={`${title}. ${strings.subscribeToHalvioPlus}`} isBusy={isBusy} onPress={press}>
      {picture ? (
        <ImageWithBlurhash
          imageUri={pictureAddress(picture)}
          resizeMode="cover"
          imageStyle={StyleSheet.absoluteFill}
        />
      ) : (
        <>
          <CardBackground drawing={halvioPlusBRC} />
          <Offer title={title} />
        </>
      )}
    </BannerFrame>
  );
}

function Offer({ title }: { title: string }) {
  const rtl = useRtl();
  const { BlackBase } = useColors();
  return (
    <View style={[styles.texts, { alignItems: rtl ? 'flex-end' : 'flex-start' }]}>
      <AppText look="body" strong numberOfLines={1}>
        {title}
      </AppText>
      <AppText look="note" variant="GrayBase" numberOfLines={1} style={styles.hint}>
        {strings.halvioPlusCardHint}
      </AppText>
      <Row alignItems="center" variant="WhiteBase" style={styles.pill}>
        <AppText look="tiny" strong>
          {strings.subscribeToHalvioPlus}
        </AppText>
        <AppIcon icon={startArrowIcon(BlackBase)} size={12} style={rotationStyle(!rtl)} />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: across.edge },
  hint: { lineHeight: height(22), marginTop: down.tight, marginBottom: down.edge },
  pill: { height: width(32), gap: across.tight, paddingHorizontal: across.near, borderRadius: corner.round },
});
