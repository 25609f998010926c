import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAppActive } from '@/foundation/app-active';
import { across, corner, down, lift } from '@/foundation/look';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type SessionRecord } from '@/server/appointments';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { noteSeen, stopAwaiting, wordsOfOff } from './awaited';
import { OffTitle } from './CalledOff';
import { DontWait } from './DontWait';
import { openSessionDetails } from './open';

/**
 * Takes the place of a session for which the patient has waited in vain, until they close it, have had its page in
 * front of them, or have seen it and book another.
 */
export function VainWait({ session }: { session: SessionRecord }) {
  const { title, reason, money } = wordsOfOff(session);
  const isActive = useAppActive();
  useWhenInFront(() => {
    if (isActive) noteSeen(session._id);
  }, [isActive, session._id]);
  return (
    <VariantView variant="WhiteBase" style={styles.frame}>
      <Row {...hiddenFromRecordings} style={styles.contents}>
        <View style={styles.texts}>
          <OffTitle look="body" strong>
            {title}
          </OffTitle>
          {/* Insurers write at length, and the number below must stay in sight. The page has all of it. */}
          {reason ? (
            <AppText look="note" numberOfLines={3}>
              {reason}
            </AppText>
          ) : null}
          <AppText look="note" variant="Black02">
            {money}
          </AppText>
          <DontWait />
          <Touchable activeOpacity={0.7} hitSlop={down.near} onPress={() => openSessionDetails(session)}>
            <AppText look="note" strong variant="BlueBase">
              {strings.seeMoreDetails}
            </AppText>
          </Touchable>
        </View>
        <AppPressableIcon type="close" onPress={() => stopAwaiting(session._id)} />
      </Row>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  frame: { borderTopLeftRadius: corner.sheet, borderTopRightRadius: corner.sheet, ...lift.menu },
  contents: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge, gap: across.near },
  texts: { flex: 1, gap: down.near },
});
