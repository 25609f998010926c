import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down, lift } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type SessionRecord } from '@/server/appointments';
import { wordsOfCalledOff } from '@/shared/sessions/called-off';
import { openSessionDetails } from '@/shared/sessions/open';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface CalledOffSessionProps {
  session: SessionRecord;
  onRead: () => void;
}

/** Takes the place of a session that the patient was waiting for. A tap leads to its page, which says what to do now. */
export function CalledOffSession({ session, onRead }: CalledOffSessionProps) {
  const { title, reason } = wordsOfCalledOff(session);
  const open = () => {
    openSessionDetails(session);
    onRead();
  };
  return (
    <VariantView variant="WhiteBase" style={styles.frame}>
      <Row {...hiddenFromRecordings} alignItems="center" style={styles.contents}>
        <Touchable activeOpacity={0.7} onPress={open} style={styles.press}>
          <View role="alert" style={styles.texts}>
            <AppText look="body" strong>
              {title}
            </AppText>
            {reason ? (
              <AppText look="note" variant="Black02">
                {reason}
              </AppText>
            ) : null}
            <AppText look="note" strong variant="BlueBase">
              {strings.seeMoreDetails}
            </AppText>
          </View>
        </Touchable>
        <AppPressableIcon type="close" onPress={onRead} />
      </Row>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  frame: { borderTopLeftRadius: corner.sheet, borderTopRightRadius: corner.sheet, ...lift.menu },
  contents: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge, gap: across.near },
  press: { flex: 1 },
  texts: { gap: down.tight },
});
