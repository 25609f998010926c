import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

const sizes = {
  program: {
    card: { width: width(180), height: height(260) },
    strip: { height: height(56), backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  },
  event: {
    card: { width: width(320), height: height(300) },
    strip: { height: height(86), backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  },
};

interface CardProps {
  size: keyof typeof sizes;
}

interface PictureCardProps extends CardProps {
  image?: string | null;
  blurhash: string;
  /** Lies on the picture. */
  children: ReactNode;
  /** Stands in the strip below, before the arrow. */
  foot: ReactNode;
  onPress: () => void;
}

/** A picture that leads on, with white texts on it. */
export const PictureCard = ({ size, image, blurhash, children, foot, onPress }: PictureCardProps) => (
  <Touchable activeOpacity={1} onPress={onPress} style={[styles.card, sizes[size].card]}>
    <ImageWithBlurhash
      imageUri={image ?? undefined}
      blurhash={blurhash}
      resizeMode="cover"
      imageStyle={styles.picture}
    />
    <View style={[styles.texts, styles.veil]}>{children}</View>
    <Row alignItems="center" justifyContent="space-between" style={[styles.strip, sizes[size].strip]}>
      {foot}
      <Arrow />
    </Row>
  </Touchable>
);

const Arrow = () => (
  <AppIcon icon={useRtl() ? arrowLeft : arrowRight} variant="WhiteBase" variantType="stroke" />
);

/** The last card of a row that shows only a part of its list. */
export const SeeMoreCard = ({ size, onPress }: CardProps & { onPress: () => void }) => (
  <Touchable activeOpacity={0.9} onPress={onPress}>
    <VariantView variant="BlueBase" style={[styles.card, styles.more, sizes[size].card]}>
      <AppText look="text" strong variant="WhiteBase">
        {strings.seeAll2}
      </AppText>
    </VariantView>
  </Touchable>
);

const bar = (barWidth: number, barHeight: number) => (
  <Row>
    <AppShimmerPlaceholder width={width(barWidth)} height={height(barHeight)} style={styles.bar} />
  </Row>
);

const PictureCardShimmer = ({ size }: CardProps) => (
  <VariantView aria-busy borderVariant="Gray03" style={[styles.card, styles.outline, sizes[size].card]}>
    <View style={styles.texts}>
      {bar(100, 24)}
      {bar(60, 18)}
    </View>
    <View style={[styles.foot, { height: sizes[size].strip.height }]}>{bar(50, 18)}</View>
  </VariantView>
);

/** Outlines for as many cards as are in sight. */
export const ComingCards = ({ size }: CardProps) => (
  <>
    <PictureCardShimmer size={size} />
    <PictureCardShimmer size={size} />
  </>
);

const styles = StyleSheet.create({
  card: { borderRadius: corner.box, overflow: 'hidden' },
  picture: { ...StyleSheet.absoluteFill, borderRadius: corner.box },
  texts: { flex: 1, gap: down.near, padding: across.edge },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  strip: { gap: across.close, paddingHorizontal: across.edge },
  foot: { justifyContent: 'center', paddingHorizontal: across.edge },
  more: { alignItems: 'center', justifyContent: 'center' },
  outline: { borderWidth: 1 },
  bar: { borderRadius: corner.field },
});
