import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { buildEnvironment } from '@/foundation/env-config';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { across, corner, down, tall } from '@/foundation/look';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { storage } from '@/foundation/storage';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { showAlert } from '@/platform/alert';
import { useUserId } from '@/server/account';
import { endSession } from '@/server/session';
import { useGuestStep } from '@/shared/guest-step';
import { ChangeLanguageModal } from '@/ui-kit/language/ChangeLanguageModal';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

const askToLogOut = () =>
  showAlert(strings.logOut, strings.logoutWarning, [
    { text: strings.notNow, style: 'cancel' },
    {
      text: strings.logOut,
      style: 'destructive',
      onPress: () => void endSession({ reason: 'signed-out' }),
    },
  ]);

/** Holds what nobody can do without until the rest of the tab is built around it. */
export default function MoreTab() {
  const colors = useColors();
  const { top } = useCustomInsets();
  const userId = useUserId();
  const navigation = useRootNavigation();
  const [isChoosing, setIsChoosing] = useState(false);
  const pages = [
    { title: strings.wallet, open: useGuestStep(() => navigation.navigate('walletPage')) },
    { title: strings.invoices, open: useGuestStep(() => navigation.navigate('my-wallet')) },
    { title: strings.giftingAFriend, open: useGuestStep(() => navigation.navigate('giftedFromHalvio')) },
    { title: strings.myFavourite, open: useGuestStep(() => navigation.navigate('myFavourite')) },
  ];
  useEffect(() => {
    // The change of language has led back here; the next start begins at home.
    storage.set('navigateToMoreTab', 'false');
  }, []);
  return (
    <View style={[styles.tab, { paddingTop: top + down.far, backgroundColor: colors.WhiteBase }]}>
      <AppText accessibilityRole="header" look="title">
        {strings.menu}
      </AppText>
      <View style={[styles.rows, { borderColor: colors.Gray03 }]}>
        <Touchable aria-label={strings.selectLanguage} onPress={() => setIsChoosing(true)}>
          <Row alignItems="center" justifyContent="space-between" style={styles.row}>
            <AppText look="body">{strings.selectLanguage}</AppText>
            <AppText look="text" variant="GrayBase">
              {strings.getLanguage() === 'ar' ? strings.arabic : strings.english}
            </AppText>
          </Row>
        </Touchable>
        {pages.map(({ title, open }) => (
          <Touchable key={title} onPress={open} style={{ borderTopWidth: 1, borderTopColor: colors.Gray03 }}>
            <Row alignItems="center" style={styles.row}>
              <AppText look="body">{title}</AppText>
            </Row>
          </Touchable>
        ))}
        {userId ? (
          <Touchable onPress={askToLogOut} style={{ borderTopWidth: 1, borderTopColor: colors.Gray03 }}>
            <Row alignItems="center" style={styles.row}>
              <AppText look="body" variant="RedBase">
                {strings.logOut}
              </AppText>
            </Row>
          </Touchable>
        ) : null}
        {buildEnvironment === 'production' ? null : (
          <Touchable
            onPress={() => navigation.navigate('logger-screen')}
            style={{ borderTopWidth: 1, borderTopColor: colors.Gray03 }}
          >
            <Row alignItems="center" style={styles.row}>
              <AppText look="body">loggers</AppText>
            </Row>
          </Touchable>
        )}
      </View>
      <LaterNotice />
      <ChangeLanguageModal show={isChoosing} toggleShow={() => setIsChoosing(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { ...phoneWidth, flex: 1, paddingHorizontal: across.edge },
  rows: { marginTop: down.apart, borderWidth: 1, borderRadius: corner.sheet },
  row: { minHeight: tall.row, paddingHorizontal: across.edge },
});
