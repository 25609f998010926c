import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { countLabel } from '@/foundation/text';
import { type ShownCourse } from '@/server/courses';
import { Discount, Fact, Joined } from '@/shared/card-facts';
import { Amount } from '@/shared/price/Amount';
import { usersIcon } from '@/shared/program-card/icons';
import { gray, outline } from '@/ui-kit/icons/draw';
import { film } from '@/ui-kit/icons/shapes';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

export const videosIcon = outline(film, { color: gray });

interface CourseCardProps {
  item: ShownCourse;
  /** For a row in which all cards have the same height. */
  isHorizontal?: boolean;
  /** The place in a list. */
  index?: number;
}

/** A recorded course in a list. */
export function CourseCard({ item, isHorizontal = false, index = 0 }: CourseCardProps) {
  const { _id, title, imageUrl, imageBlurhash, hasJoined } = item;
  const end = useRtl() ? { left: across.close } : { right: across.close };
  const place = isHorizontal ? styles.inRow : { marginTop: height(index ? 16 : 6) };
  return (
    <Touchable activeOpacity={0.7} onPress={() => navigate('course-details', { _id })} style={place}>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
        <ImageWithBlurhash
          imageUri={imageUrl ?? undefined}
          blurhash={imageBlurhash}
          resizeMode="cover"
          imageStyle={styles.picture}
        />
        <View style={styles.texts}>
          <Row alignItems="center" style={styles.line}>
            <AppText look="subject" numberOfLines={isHorizontal ? 1 : undefined} style={styles.fill}>
              {title}
            </AppText>
            {hasJoined ? <Joined size={16} /> : null}
          </Row>
          <Row alignItems="center" justifyContent="space-between" style={styles.line}>
            <Author item={item} />
            {hasJoined ? null : <Price item={item} />}
          </Row>
          <Row alignItems="center" justifyContent="space-between" style={styles.line}>
            <Facts item={item} />
            <VariantView variant="BlueBase" style={styles.button}>
              <AppText look="note" strong variant="WhiteBase">
                {hasJoined ? strings.browse : strings.joinNow}
              </AppText>
            </VariantView>
          </Row>
        </View>
        <Discount price={item.price} oldPrice={item.oldPrice} place={end} />
      </VariantView>
    </Touchable>
  );
}

type Part = Pick<CourseCardProps, 'item'>;

function Author({ item: { consultants } }: Part) {
  const [author] = consultants;
  if (!author) return <View />;
  return (
    <Row alignItems="center" style={[styles.author, styles.fill]}>
      <ImageWithBlurhash
        imageUri={author.imageUrl ?? undefined}
        blurhash={author.imageBlurHash}
        resizeMode="cover"
        imageStyle={styles.face}
      />
      <AppText look="text" numberOfLines={1} style={styles.fill}>
        {author.name}
      </AppText>
    </Row>
  );
}

const Price = ({ item: { price, oldPrice } }: Part) => (
  <Row alignItems="center" style={styles.author}>
    <Amount variant="BlueBase">{price}</Amount>
    {oldPrice ? (
      <Amount look="text" variant="GrayBase" isFormer>
        {oldPrice}
      </Amount>
    ) : null}
  </Row>
);

const forms = {
  ar: { one: 'مسجل واحد', two: 'مسجلان', few: 'مسجلين', many: 'مسجل' },
  en: { one: '1 joined', two: '2 joined', few: 'joined', many: 'joined' },
};

/** How many have joined a course; nothing if nobody has. */
export const getCountLabel = (count: number, isArabic: boolean) =>
  count ? countLabel(count, forms[isArabic ? 'ar' : 'en']) : '';

function Facts({ item: { videoCounts, subscriptionsCount } }: Part) {
  const members = getCountLabel(subscriptionsCount, useRtl());
  return (
    <Row alignItems="center" style={[styles.facts, styles.fill]}>
      <Fact icon={videosIcon} text={countLabel(videoCounts, strings.videos)} />
      {members ? <Fact icon={usersIcon} text={members} /> : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  inRow: { height: height(370) },
  card: { flexGrow: 1, borderWidth: 1, borderRadius: corner.box },
  picture: { height: height(199), borderTopLeftRadius: corner.box - 1, borderTopRightRadius: corner.box - 1 },
  texts: { flexGrow: 1, justifyContent: 'space-between', gap: down.close, padding: across.near },
  line: { gap: across.close },
  fill: { flexShrink: 1 },
  author: { gap: across.close },
  face: { width: width(20), height: width(20), borderRadius: corner.round },
  facts: { flexWrap: 'wrap', columnGap: across.near },
  button: {
    minHeight: tall.chip,
    justifyContent: 'center',
    paddingHorizontal: across.near,
    borderRadius: corner.box,
  },
});
