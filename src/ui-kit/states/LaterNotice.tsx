import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';

export function LaterNotice() {
  return (
    <View style={styles.column}>
      <SvgMarkup xml={sprout} width={width(160)} height={width(160)} />
      <AppText look="subject" textAlign="center">
        {strings.comingSoon}
      </AppText>
      <AppText look="text" variant="Black02" textAlign="center">
        {strings.comingSoonDesc}
      </AppText>
    </View>
  );
}

/** A young plant in a pot: something that is still growing. */
const sprout = `<svg width="160" height="160" viewBox="0 0 160 160">
  <circle cx="80" cy="80" r="72" fill="#E9EDFE"/>
  <path d="M36 118a52 12 0 0 0 88 0z" fill="#C4D0FC"/>
  <path d="M80 98V64" fill="none" stroke="#13C16D" stroke-width="4" stroke-linecap="round"/>
  <path d="M80 74c-2-16-13-24-29-23 1 16 12 25 29 23z" fill="#13C16D"/>
  <path d="M80 66c1-19 12-29 31-29 0 19-12 31-31 29z" fill="#6EDBA7"/>
  <path d="M57 96h46l-5 25a5 5 0 0 1-5 4H67a5 5 0 0 1-5-4z" fill="#486DF6"/>
  <rect x="53" y="90" width="54" height="11" rx="4" fill="#91A7FA"/>
</svg>`;

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.near,
    paddingHorizontal: width(40),
    paddingBottom: height(64),
  },
});
