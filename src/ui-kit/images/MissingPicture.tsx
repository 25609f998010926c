import { StyleSheet, View } from 'react-native';
import { useColors } from '@/foundation/theme';
import { box, circle, outline } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';

const landscape = outline(
  `${box(2.75, 3.75, 18.5, 16.5, 3.25)}${circle(8.25, 9, 1.5)}M3.5 17.75l4.4-3.6a2 2 0 0 1 2.5 0l1.35 1.1M11 15.75l3.35-3.5a2 2 0 0 1 2.85 0l4 4`,
);

/** Replaces a picture that is missing, or couldn't be loaded. */
export function MissingPicture() {
  const colors = useColors();
  return (
    <View style={[StyleSheet.absoluteFill, styles.frame, { backgroundColor: colors.Gray02 }]}>
      <View style={styles.sign}>
        <SvgMarkup xml={landscape} width="100%" height="100%" stroke={colors.lighterGrey} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  sign: { width: '40%', maxWidth: 32, aspectRatio: 1 },
});
