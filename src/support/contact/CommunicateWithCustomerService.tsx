import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInLeft, FadeInRight, FadeOut, useReducedMotion } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { presentSupport } from '@/foundation/support-messenger';
import { useColors } from '@/foundation/theme';
import { sendFullStorySessionUrlToIntercom } from '@/server/session';
import { selectedChatSvg } from '@/ui-kit/icons';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { agents } from './icons';

/** The card that leads to customer service, for guests too. */
export function CommunicateWithCustomerService() {
  const { Blue03 } = useColors();
  const isFocused = useIsFocused();
  const open = () => {
    void presentSupport();
    sendFullStorySessionUrlToIntercom();
  };
  return (
    <Touchable activeOpacity={0.95} onPress={open} style={[styles.card, { backgroundColor: Blue03 }]}>
      <Row alignItems="center" style={styles.row}>
        <CustomerServiceDetails />
        <View style={styles.avatar}>{isFocused ? <CustomerAvatar /> : null}</View>
      </Row>
    </Touchable>
  );
}

function CustomerServiceDetails() {
  return (
    <View style={styles.words}>
      <Row alignItems="center" style={styles.title}>
        <SvgMarkup xml={selectedChatSvg} width={width(20)} height={width(20)} />
        <AppText look="body" strong style={styles.grows}>
          {strings.communicateCustomerServiceTitle}
        </AppText>
      </Row>
      <AppText look="note" variant="Black02">
        {strings.communicateCustomerServiceDetails}
      </AppText>
    </View>
  );
}

/** Milliseconds from one face to the other. */
const TURN = 1500;

/** Shows two people in turn. Patients who asked for stillness only see the first. */
function CustomerAvatar() {
  const still = useReducedMotion();
  const rtl = useRtl();
  const { BlueBase, WhiteBase } = useColors();
  const [face, setFace] = useState(0);
  useEffect(() => {
    if (still) return;
    const timer = setInterval(() => setFace((now) => 1 - now), TURN);
    return () => clearInterval(timer);
  }, [still]);
  const entering = (face === 0) === rtl ? FadeInRight : FadeInLeft;
  return (
    <>
      <View style={[styles.ring, { borderColor: WhiteBase }]} />
      <Animated.View
        key={face}
        entering={still ? undefined : entering.duration(500)}
        exiting={still ? undefined : FadeOut.duration(700)}
        style={styles.face}
      >
        <SvgMarkup xml={agents[face]!} width={width(120)} height={width(150)} />
      </Animated.View>
      <View style={[styles.bubble, { backgroundColor: BlueBase }]}>
        <AppText look="tiny" strong variant="WhiteBase">
          {strings.talkNow}
        </AppText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: width(176), marginHorizontal: across.edge, borderRadius: corner.sheet, ...clipped },
  row: { flexGrow: 1, paddingHorizontal: across.edge, gap: across.close },
  words: { flex: 1, gap: down.close, paddingVertical: down.edge },
  title: { gap: across.close },
  grows: { flex: 1 },
  avatar: { width: width(132), alignSelf: 'stretch', alignItems: 'center', justifyContent: 'flex-end' },
  ring: {
    position: 'absolute',
    bottom: height(28),
    width: width(112),
    height: width(126),
    borderWidth: 8,
    borderRadius: width(56),
  },
  face: { position: 'absolute', bottom: 0 },
  bubble: {
    position: 'absolute',
    bottom: height(16),
    paddingHorizontal: across.near,
    paddingVertical: down.tight,
    borderRadius: corner.round,
  },
});
