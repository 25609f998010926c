import { StyleSheet, View } from 'react-native';
import { fontSize, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { hasFlagPictures } from './flag-pictures';

/** A flag is a pair of letters that the system draws as one picture. */
const flagOf = (cca2: string) =>
  String.fromCodePoint(...[...cca2].map((letter) => letter.charCodeAt(0) + 0x1f1a5));

/** A country's flag, or a small plate with its two letters where the system has no flags. */
export function CountryFlag({ cca2 }: { cca2: string }) {
  const colors = useColors();
  if (hasFlagPictures()) {
    return (
      <AppText aria-hidden size={24} textAlign="center" style={styles.flag}>
        {flagOf(cca2)}
      </AppText>
    );
  }
  return (
    <View aria-hidden style={[styles.plate, { backgroundColor: colors.Blue03 }]}>
      <AppText look="tiny" strong variant="BlueBase" textAlign="center">
        {cca2}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  flag: { width: width(32), lineHeight: fontSize(32) },
  plate: { width: width(32), height: width(22), borderRadius: 4, justifyContent: 'center' },
});
