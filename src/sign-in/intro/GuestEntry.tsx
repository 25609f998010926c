/*
 * Offers a way in without an account, if the remote switch guestMode allows it. A press clears the
 * snack bars, marks the person as a guest in the store, and sets up the server client afterwards.
 */
import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across } from '@/foundation/look';
import { useAppDispatch } from '@/foundation/store';
import { hideSnakBars } from '@/foundation/store/slices/snack-bar-status';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { getBoolean } from '@/platform/remote-config';
import { configureAxios } from '@/server/client';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/**
 * Drawn pointing left, which is forwards in Arabic. For left-to-right languages it is mirrored.
 */
const arrow = outline('M20 12H4.25M10.5 5.5L4 12l6.5 6.5', { color: '#000000' });

/** Lets people look around without an account, unless that is switched off from afar. */
export function GuestEntry() {
  const rtl = useRtl();
  const dispatch = useAppDispatch();
  if (!getBoolean('guestMode')) return null;

  // The store is changed at once, so the guest mark is in place when the client is configured half
  // a second later. The timer isn't tied to this component and also runs if the entry has gone by
  // then.
  const enter = () => {
    dispatch(hideSnakBars());
    dispatch(setNoLoginUser(true));
    setTimeout(() => configureAxios(), 500);
  };
  return (
    <Touchable activeOpacity={0.6} hitSlop={{ top: 12, bottom: 10 }} onPress={enter}>
      <Row alignItems="center" justifyContent="center" style={styles.row}>
        <AppText look="body" strong style={styles.text}>
          {strings.MaybeLater}
        </AppText>
        <AppIcon icon={arrow} style={rtl ? undefined : styles.toRight} />
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { gap: across.close },
  text: { color: '#000' },
  toRight: { transform: [{ scaleX: -1 }] },
});
