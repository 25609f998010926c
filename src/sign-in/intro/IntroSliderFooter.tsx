/*
 * Draws the controls that stay over the pages: the dots, one button, and below it the way in for
 * guests. The parent owns the page index and both actions, and the footer only chooses between
 * them by whether the last page is in view. It also starts the remote configuration, which
 * GuestEntry reads. Guests need two permissions, enableGuestMode from the account settings and
 * guestMode from the remote configuration.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, tall } from '@/foundation/look';
import { designHeight, height, phoneWidth, screenHeight, width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { fetchAndActivate, getBoolean, setDefaults } from '@/platform/remote-config';
import { useAppSettings } from '@/server/account';
import { configureAxios } from '@/server/client';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { Entering } from './Entering';
import { riseIn } from './motion';

/**
 * Scaled to the screen like the motions of the pages, so the footer rises in proportion.
 */
const footerMotion = riseIn((230 * screenHeight) / designHeight, 650);

interface IntroSliderFooterProps {
  /** The place of the page in view, counted from the left. */
  activeIndex: number;
  /**
   * Called on all pages but the last, where handelNextStep takes over the same button.
   */
  handelNextPress: () => void;
  handelNextStep: () => void;
}

export function IntroSliderFooter({ activeIndex, handelNextPress, handelNextStep }: IntroSliderFooterProps) {
  const colors = useColors();
  // The index counts from the left, but Arabic is read from the right. Index 0 is therefore the
  // last page in Arabic and the first in English.
  const isLast = activeIndex === (useRtl() ? 0 : 2);
  const { data: settings } = useAppSettings();
  useEffect(() => {
    // The default comes before the fetch, so guestMode counts as true until a fetched value
    // replaces it.
    setDefaults({ guestMode: 'true' });
    void fetchAndActivate();
  }, []);

  // The box for guests keeps its height when it is empty, so the button doesn't move when the
  // entry appears. While the settings are still loading, there is no entry.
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

/** One dot for each page, from the left. */
function IntroDots({ activeIndex }: { activeIndex: number }) {
  const colors = useColors();
  // The active dot takes 16 and the others 8, so the row is equally wide on all three pages.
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

const arrow = outline('M20 12H4.25M10.5 5.5L4 12l6.5 6.5', { color: '#000000' });

/** Lets people look around without an account, unless that is switched off remotely. */
function GuestEntry() {
  const rtl = useRtl();
  const dispatch = useAppDispatch();
  // Read at each render. The hooks stand above this return so that their order doesn't depend on
  // the switch.
  if (!getBoolean('guestMode')) return null;

  // Marking the guest may take this footer off the screen. The timer isn't cleared then, so the
  // client is still configured, half a second after the store has changed.
  const enter = () => {
    dispatch(setNoLoginUser(true));
    setTimeout(() => configureAxios(), 500);
  };
  return (
    <Touchable activeOpacity={0.6} hitSlop={{ top: 12, bottom: 10 }} onPress={enter}>
      <Row alignItems="center" justifyContent="center" style={styles.entryRow}>
        <AppText look="body" strong style={styles.text}>
          {strings.MaybeLater}
        </AppText>
        <AppIcon icon={arrow} style={rtl ? undefined : styles.toRight} />
      </Row>
    </Touchable>
  );
}

/**
 * The footer lies over the pages. With box-none its empty parts let touches through to them, while
 * the button and the entry still react.
 */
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
  entryRow: { gap: across.close },
  text: { color: '#000' },
  toRight: { transform: [{ scaleX: -1 }] },
});
