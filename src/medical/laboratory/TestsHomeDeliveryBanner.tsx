/*
 * Draws a strip about home visits by the laboratory, or nothing. The country, the `enableZiridu`
 * setting and the place where the strip stands decide between three results: nothing, a plain
 * strip, or one that can be pressed. `Strip` holds the looks alone, so that the exported component
 * can return it bare or wrap it.
 */
import { useRoute } from '@react-navigation/native';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsInSaudiArabia } from '@/foundation/here';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { WindowContext } from '@/ui-kit/sheets/window-context';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { deliveryVanIcon } from './icons';

/**
 * Says that the laboratory comes to the patient's home, which it does in Saudi Arabia only. In a chat it leads to the
 * laboratory's packages.
 */
export function TestsHomeDeliveryBanner() {
  const { data: settings } = useAppSettings();
  const isInReach = useIsInSaudiArabia();
  const isInChat = useRoute().name === 'chat-screen';
  // A sheet over the chat stands on the same route.
  const isInSheet = use(WindowContext) !== undefined;
  // Settings that haven't arrived count as switched off, so the strip appears late rather than
  // showing first and then vanishing. The hooks stand above this return because they must run at
  // every render.
  if (!isInReach || !settings?.enableZiridu) return null;
  // The list of packages shows this strip too, and a press there would lead to the screen that the
  // patient is already on.
  if (!isInChat || isInSheet) return <Strip />;
  return (
    <Touchable activeOpacity={0.8} onPress={() => navigate('ziriduMedicalTestPackage')}>
      <Strip />
    </Touchable>
  );
}

/**
 * The dots are positioned absolutely, so they take no room in the row and the words get all the
 * width that the tile leaves.
 */
const Strip = () => (
  <Row alignItems="center" style={styles.strip}>
    <View style={styles.dots}>
      {[0, 1, 2].map((at) => (
        <View key={at} style={styles.dot} />
      ))}
    </View>
    <View style={styles.tile}>
      <AppIcon icon={deliveryVanIcon} size={24} />
    </View>
    <AppText look="tiny" style={styles.words}>
      {strings.testsHomeDeliveryMessage}
    </AppText>
  </Row>
);

const styles = StyleSheet.create({
  strip: {
    minHeight: TOUCH,
    gap: across.edge,
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
    backgroundColor: '#E6ECF9',
  },
  tile: {
    width: width(35),
    height: width(35),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.box,
    backgroundColor: 'white',
  },
  words: { flex: 1 },
  dots: { position: 'absolute', right: across.tight, top: down.tight, gap: 3 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: 'white' },
});
