/*
 * Draws the icon set on one page: the markup strings in two grids, the larger pictures at their
 * own size, then the icon components and an image in four states. When the module loads, it
 * registers the currency font and builds a sorted list of the string exports. Small tests on the
 * markup text decide which group an entry belongs to and whether it needs a dark tile, and the
 * section filters the shared list with them.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { currencyIconFont } from '@/foundation/theme';
import * as iconSet from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { CustomIcon } from '@/ui-kit/icons/CustomIcon';
import { ExpandIcon } from '@/ui-kit/icons/ExpandIcon';
import { arabicSvg, englishSvg } from '@/ui-kit/icons/flags';
import { registerCustomIconType } from '@/ui-kit/icons/icon-registry';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ImageWrapper } from '@/ui-kit/images/ImageWrapper';

// Runs with the module, so the font is registered before a CustomIcon below is first drawn.
registerCustomIconType(currencyIconFont);

/**
 * The icon module may export more than markup, so anything that is not a string is dropped, and
 * the type guard lets the rest be used as strings. Sorting ignores case: DownArrowSvg comes
 * between birthDateIcon and emailInfoSvg.
 */
const markups = Object.entries(iconSet)
  .filter((entry): entry is [string, string] => typeof entry[1] === 'string')
  .sort(([a], [b]) => a.localeCompare(b, 'en', { sensitivity: 'base' }));
/**
 * Reads the first width="…" made of digits alone: width="24" gives 24. With a fraction, a unit or
 * no width there is no match, and the result is NaN. The end of a longer name such as stroke-width
 * matches too, so the width of the svg tag has to come first.
 */
const ownWidth = (xml: string) => Number(/width="(\d+)"/.exec(xml)?.[1]);
/**
 * 48 still counts as an icon and 49 is a picture. NaN compares as false, so markup without a
 * readable width lands among the icons.
 */
const isPicture = (xml: string) => ownWidth(xml) > 48;
/**
 * A plain text match, so attribute order, spacing and capitals must be exactly these. Such strokes
 * would vanish on the white section, hence the dark tile.
 */
const isWhite = (xml: string) => xml.includes('stroke="#FFFFFF" stroke-width="1.5" stroke-linecap');

/**
 * Encoding is required because the colours contain #, which would otherwise start a URL fragment
 * and cut the image short. As a data address it loads without the network.
 */
const portrait = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400"><rect width="400" height="400" fill="#C9D8F0"/><circle cx="200" cy="160" r="74" fill="#E8B896"/><path d="M126 150a74 74 0 0 1 148 0c-30-10-50-34-60-52-16 26-50 46-88 52z" fill="#3B2A20"/><path d="M60 400a140 130 0 0 1 280 0z" fill="#486DF6"/></svg>',
)}`;
/**
 * Given to three of the four images below; the last one goes without it to show the case with
 * neither picture nor hash.
 */
const blurhash = 'LEHV6nWB2yk8pyo0adR*.7kCMdnj';

function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.group}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.row}>{children}</View>
    </View>
  );
}

export function IconsSection() {
  // Drives the first ExpandIcon. The second is always open and its setter does nothing, so the
  // open look stays in view.
  const [isOpen, setIsOpen] = useState(false);
  // Both grids use the negated picture test and the third group the plain one, so an entry shows
  // up either in the two grids or among the pictures. Where isWhite is false the style is false,
  // which React Native ignores.
  return (
    <View style={styles.section}>
      <Group title="At 20, side by side">
        {markups
          .filter(([, xml]) => !isPicture(xml))
          .map(([name, xml]) => (
            <View key={name} style={isWhite(xml) && styles.dark}>
              <AppIcon icon={xml} size={20} />
            </View>
          ))}
      </Group>
      <Group title="Names">
        {markups
          .filter(([, xml]) => !isPicture(xml))
          .map(([name, xml]) => (
            <View key={name} style={styles.cell}>
              <View style={[styles.icon, isWhite(xml) && styles.dark]}>
                <AppIcon icon={xml} size={32} />
              </View>
              <Text style={styles.name} numberOfLines={2}>
                {name}
              </Text>
            </View>
          ))}
      </Group>
      <Group title="Pictures at their own size">
        {markups
          .filter(([, xml]) => isPicture(xml))
          .map(([name, xml]) => (
            <SvgMarkup key={name} xml={xml} />
          ))}
      </Group>
      <Group title="Components">
        <AppIcon icon={iconSet.notificationItemIcon} variant="BlueBase" variantType="stroke" />
        <AppPressableIcon icon={iconSet.sharePost} touchableProps={{ accessibilityLabel: 'Share' }} />
        <AppPressableIcon type="close" />
        <ExpandIcon isOpen={isOpen} setIsOpen={setIsOpen} />
        <ExpandIcon isOpen setIsOpen={() => undefined} />
        <SvgMarkup xml={arabicSvg} />
        <SvgMarkup xml={englishSvg} />
        <View style={styles.price}>
          <CustomIcon name="ryial" size={17} color="#486DF6" />
          <Text style={styles.amount}>262.5</Text>
        </View>
        <View style={styles.price}>
          <AppIcon icon={iconSet.sarIcon} size={15} variant="BlackBase" variantType="fill" />
          <Text style={styles.amount}>225</Text>
        </View>
      </Group>
      <Group title="Images: loaded, waiting, failed, none; the first opens">
        <ImageWrapper imageUri={portrait}>
          <ImageWithBlurhash imageUri={portrait} blurhash={blurhash} imageStyle={styles.photo} />
        </ImageWrapper>
        <ImageWithBlurhash blurhash={blurhash} imageStyle={styles.photo} />
        <ImageWithBlurhash imageUri="/missing.png" blurhash={blurhash} imageStyle={styles.photo} />
        <ImageWithBlurhash imageStyle={[styles.photo, styles.card]} />
      </Group>
    </View>
  );
}

/**
 * In the last image card comes after photo in the style array, so its radius of 8 replaces 40 and
 * the circle becomes a rounded square.
 */
const styles = StyleSheet.create({
  section: { gap: 24, padding: 16, backgroundColor: 'white' },
  group: { gap: 12 },
  title: { fontSize: 13, color: '#7B8292' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  cell: { width: 66, alignItems: 'center', gap: 4 },
  icon: { padding: 4, borderRadius: 8 },
  dark: { backgroundColor: '#486DF6', borderRadius: 6 },
  name: { fontSize: 8, height: 20, color: '#6C717D', textAlign: 'center' },
  price: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  amount: { fontSize: 17 },
  photo: { width: 80, height: 80, borderRadius: 40 },
  card: { borderRadius: 8 },
});
