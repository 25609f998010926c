import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { IsIos } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName, useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { arrowLeft, arrowRight } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ElevationStyleLight } from '@/ui-kit/icons/elevation';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

export interface ClinicCardItem {
  title: string;
  description: string;
  /** Hexadecimal. */
  color: string;
  /** Markup; it goes before the picture at `icon`. */
  svgIcon?: string;
  icon?: string;
  subClinicCount?: number;
  tags?: { color: string; subCategory: { name: string } }[];
}

interface ClinicCardProps<Item> {
  item: Item;
  onClinicSelected: (item: Item) => void;
  /** The card was chosen, and the next screen is still loading. */
  isBusy?: boolean;
  customStyle?: StyleProp<ViewStyle>;
}

const MOST_TAGS = 5;

/** Android leaves the cards where they are. */
const motion = IsIos
  ? {
      entering: FadeIn.duration(500),
      exiting: FadeOut.duration(500),
      layout: LinearTransition.delay(200),
    }
  : {};

/** A clinic, or another way to a session that looks like one. */
export function ClinicCard<Item extends ClinicCardItem>(props: ClinicCardProps<Item>) {
  const { item, onClinicSelected, isBusy = false, customStyle } = props;
  const { title, description, subClinicCount, tags = [] } = item;
  return (
    <Animated.View {...motion} style={styles.whole}>
      <Touchable
        activeOpacity={0.8}
        style={styles.whole}
        aria-busy={isBusy}
        onPress={() => onClinicSelected(item)}
      >
        <VariantView variant="WhiteBase" borderVariant="Gray03" style={[styles.card, customStyle]}>
          <Row alignItems="center" style={styles.row}>
            <Tile item={item} />
            <View style={styles.texts}>
              <Row alignItems="center" style={styles.titleLine}>
                <AppText look="text" strong style={styles.title}>
                  {title}
                </AppText>
                {subClinicCount ? (
                  <Chip variant="GreenBase" background="Green02">
                    {strings.formatString(strings.subTypesCount, { val: String(subClinicCount) })}
                  </Chip>
                ) : null}
              </Row>
              <AppText look="note" variant="GrayBase">
                {description}
              </AppText>
              {tags.length ? <Tags tags={tags} /> : null}
            </View>
            <Chevron />
          </Row>
          {isBusy ? (
            <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.busy}>
              <AppSpinner variant="WhiteBase" />
            </Animated.View>
          ) : null}
        </VariantView>
      </Touchable>
    </Animated.View>
  );
}

const Tile = ({ item: { color, svgIcon, icon } }: { item: ClinicCardItem }) => (
  <View style={[styles.tile, { backgroundColor: color }]}>
    {svgIcon ? (
      <AppIcon icon={svgIcon} />
    ) : (
      <ImageWithBlurhash imageUri={icon} resizeMode="contain" imageStyle={styles.picture} />
    )}
  </View>
);

function Tags({ tags }: Required<Pick<ClinicCardItem, 'tags'>>) {
  const more = tags.length - MOST_TAGS;
  return (
    <Row style={styles.tags}>
      {tags.slice(0, MOST_TAGS).map(({ color, subCategory }, at) => (
        <Chip key={at} color={color} background={`${color}22`}>
          {subCategory.name}
        </Chip>
      ))}
      {more > 0 ? (
        <Chip color="#7B8292" background="#F2F3F4">
          {`+${more}`}
        </Chip>
      ) : null}
    </Row>
  );
}

interface ChipProps {
  variant?: ColorName;
  color?: string;
  /** A colour of the palette by its name, or any other. */
  background: string;
  children: string | string[];
}

function Chip({ variant, color, background, children }: ChipProps) {
  const colors = useColors();
  const backgroundColor = colors[background as ColorName] ?? background;
  return (
    <View style={[styles.chip, { backgroundColor }]}>
      <AppText look="badge" variant={variant} style={color ? { color } : undefined}>
        {children}
      </AppText>
    </View>
  );
}

const Chevron = () => <AppIcon icon={useRtl() ? arrowLeft : arrowRight} />;

interface ClinicCardSkeltonProps {
  /** The clinics that are loading have parts. */
  subTypesCount?: boolean;
  customStyle?: StyleProp<ViewStyle>;
}

export const ClinicCardSkelton = ({ subTypesCount = false, customStyle }: ClinicCardSkeltonProps) => (
  <Animated.View {...motion} aria-busy>
    <VariantView
      variant="WhiteBase"
      borderVariant="Gray03"
      style={[styles.card, ElevationStyleLight, customStyle]}
    >
      <Row alignItems="center" style={styles.row}>
        <AppShimmerPlaceholder width={width(40)} height={width(40)} style={styles.bar} />
        <View style={styles.texts}>
          <Row alignItems="center" style={styles.row}>
            <AppShimmerPlaceholder width="30%" height={height(15)} style={styles.bar} />
            {subTypesCount ? (
              <AppShimmerPlaceholder width={width(100)} height={height(16)} style={styles.round} />
            ) : null}
          </Row>
          <AppShimmerPlaceholder width="70%" height={height(13)} style={styles.bar} />
          <AppShimmerPlaceholder width="50%" height={height(13)} style={styles.bar} />
        </View>
        <Chevron />
      </Row>
    </VariantView>
  </Animated.View>
);

const styles = StyleSheet.create({
  /** Two cards in a line are equally high. */
  whole: { flexGrow: 1 },
  card: {
    flexGrow: 1,
    justifyContent: 'center',
    padding: across.edge,
    borderWidth: 1,
    borderRadius: corner.box,
    ...clipped,
  },
  row: { gap: across.edge },
  tile: {
    width: width(40),
    height: width(40),
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: width(24), height: width(24) },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 100, gap: down.tight },
  titleLine: { gap: across.close },
  title: { flex: 1 },
  tags: { flexWrap: 'wrap', gap: across.tight, marginTop: down.tight },
  chip: { borderRadius: corner.round, paddingHorizontal: across.close, paddingVertical: 2 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(10, 19, 38, 0.5)',
  },
  bar: { borderRadius: corner.box },
  round: { borderRadius: 20 },
});
