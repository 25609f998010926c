import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, tall } from '@/foundation/look';
import { designHeight, height, phoneWidth, screenHeight, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { fetchAndActivate, setDefaults } from '@/platform/remote-config';
import { useAppSettings } from '@/server/account';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { Entering } from './Entering';
import { GuestEntry } from './GuestEntry';
import { riseIn } from './motion';

const footerMotion = riseIn((230 * screenHeight) / designHeight, 650);

interface IntroSliderFooterProps {
  /** The position of the page in view, from the left. */
  activeIndex: number;
  handelNextPress: () => void;
  handelNextStep: () => void;
}

export function IntroSliderFooter({ activeIndex, handelNextPress, handelNextStep }: IntroSliderFooterProps) {
  const colors = useColors();
  const isLast = activeIndex === (useRtl() ? 0 : 2);
  const { data: settings } = useAppSettings();
  useEffect(() => {
    setDefaults({ guestMode: 'true' });
    void fetchAndActivate();
  }, []);

  return (
    <Entering motion={footerMotion} style={styles.footer}>
      <IntroDots activeIndex={activeIndex} />
      <Touchable
        activeOpacity={0.75}
        onPress={isLast ? handelNextStep : handelNextPress}
        style={[
          styles.button,
          isLast
            ? [styles.logIn, { backgroundColor: colors.darkBackgroundColor }]
            : [styles.next, { borderColor: colors.Gray03 }],
        ]}
      >
        <AppText look="body" strong textAlign="center" variant={isLast ? 'white' : 'BlueBase'}>
          {isLast ? strings.logIn : strings.next}
        </AppText>
      </Touchable>
      <View style={styles.guest}>{isLast && settings?.enableGuestMode ? <GuestEntry /> : null}</View>
    </Entering>
  );
}

/** One dot for each position, from the left. */
function IntroDots({ activeIndex }: { activeIndex: number }) {
  const colors = useColors();
  return (
    <View aria-hidden style={styles.row}>
      {[0, 1, 2].map((position) => (
        <View
          key={position}
          style={[
            styles.dot,
            position === activeIndex
              ? { width: width(16), backgroundColor: colors.darkBackgroundColor }
              : { backgroundColor: colors.lighterBlueBackground },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    bottom: height(16),
    ...phoneWidth,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  button: { height: tall.button, borderRadius: corner.box, justifyContent: 'center' },
  next: { width: '90%', borderWidth: 1 },
  logIn: { alignSelf: 'stretch', marginHorizontal: across.edge },
  guest: { height: height(50), justifyContent: 'flex-end' },
  row: { flexDirection: 'row', marginTop: height(40), marginBottom: height(20), pointerEvents: 'none' },
  dot: { width: width(8), height: width(8), borderRadius: width(8), marginHorizontal: across.tight },
});
