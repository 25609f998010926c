import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { width } from '@/foundation/sizing';
import { pictureAddress } from '@/server/consultants';
import { FoldingBanner } from '@/shared/FoldingBanner';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';

interface OfferBannerProps {
  /** The picture of the consultant who makes the offer. */
  picture: string;
  blurhash: string;
  title: string;
  subtitle: string;
  /** Receives how much room the folded banner takes at the bottom of home. */
  treatmentPlanBannerHeight: SharedValue<number>;
  children: (fold: () => void) => ReactNode;
}

/** What a consultant has prepared, at the lower edge of home. */
export function OfferBanner({ picture, blurhash, title, subtitle, ...banner }: OfferBannerProps) {
  const rtl = useRtl();
  return (
    <FoldingBanner
      {...banner}
      label={`${title}. ${subtitle}`}
      start={
        <ImageWithBlurhash
          imageUri={pictureAddress(picture)}
          blurhash={blurhash}
          imageStyle={styles.picture}
        />
      }
      title={
        <>
          <AppText size={rtl ? 17 : 15} weight="500">
            {title}
          </AppText>
          <AppText look="note" variant="GrayBase">
            {subtitle}
          </AppText>
        </>
      }
    />
  );
}

const PICTURE = width(44);

const styles = StyleSheet.create({
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
});
