import { StyleSheet, View } from 'react-native';
import { envConfig } from '@/foundation/env-config';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { openLink } from '@/platform/links';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { joinedFaces, joinIcon } from '../icons';

/** For specialists among those who open the menu: leads to their own page, outside of the app. */
export function JoinAsConsultant() {
  const { BlueBase, Gray02, Gray03, WhiteBase } = useColors();
  return (
    <View style={[styles.card, { borderColor: Gray03, backgroundColor: Gray02 }]}>
      <Row alignItems="center" style={styles.top}>
        <SvgMarkup xml={joinIcon} width={width(24)} height={width(24)} />
        <AppText look="text" strong style={styles.grows}>
          {strings.joinAsConsultant}
        </AppText>
        <View aria-hidden style={styles.faces}>
          {joinedFaces.map((face, at) => (
            <View key={face} style={[styles.face, { borderColor: WhiteBase }, at > 0 && styles.overlapping]}>
              <SvgMarkup xml={face} width={width(34)} height={width(34)} />
            </View>
          ))}
        </View>
      </Row>
      <View style={[styles.line, { backgroundColor: Gray03 }]} />
      <Row alignItems="center" style={styles.bottom}>
        <AppText look="note" variant="Black02" style={styles.grows}>
          {strings.joinAsConsultantMessage}
        </AppText>
        <Touchable
          role="link"
          hitSlop={16}
          onPress={() => void openLink(`${envConfig.WEBSITE}joinhalvio/`)}
          style={[styles.button, { backgroundColor: BlueBase }]}
        >
          <AppText look="note" strong variant="WhiteBase" textAlign="center">
            {strings.joinNow}
          </AppText>
        </Touchable>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: down.apart, marginHorizontal: across.edge, borderWidth: 1, borderRadius: corner.sheet },
  top: { padding: across.edge, gap: across.close },
  bottom: { padding: across.edge, gap: across.near },
  grows: { flex: 1 },
  faces: { flexDirection: 'row' },
  face: { borderWidth: 1, borderRadius: corner.round },
  overlapping: { marginLeft: -width(16) },
  line: { height: 1 },
  button: {
    minWidth: width(88),
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: across.near,
    borderRadius: corner.box,
  },
});
