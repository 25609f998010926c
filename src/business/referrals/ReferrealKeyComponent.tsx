import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { referralEvents } from '@/foundation/analytics/events/business';
import { rememberPlace } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { locked } from '@/foundation/locked';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { getMyReferralLink } from '@/server/patient';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { useSharing } from '@/ui-kit/rows/CopyButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { leaves } from './icons';

/** Friends of either language know the service by this name. */
const INTRODUCTION = 'تطبيق هالفيو للجلسات النفسية والأسرية : ';

/** The link may not have come yet, or its request may have failed. */
async function ownLink() {
  const known = store.getState().myReferralKey.link;
  if (known) return known;
  const reply = await getMyReferralLink();
  return reply ? reply.referralKey : '';
}

/** A card from which patients share their own link to the app. */
export function ReferrealKeyComponent() {
  const rtl = useRtl();
  const { white, lightGreyBorder } = useColors();
  const atStart = { alignSelf: rtl ? 'flex-end' : 'flex-start' } as const;
  const [isCopied, share] = useSharing();
  const problem = useSheet();
  const press = () => {
    report(referralEvents.linkShared);
    void locked('referral link', async () => {
      const isStillHere = rememberPlace();
      const link = await ownLink();
      if (!isStillHere()) return;
      if (link) await share({ title: 'App link', text: `${INTRODUCTION}\n ${link}` });
      else problem.open();
    });
  };
  return (
    <View style={[styles.card, { backgroundColor: white, borderColor: lightGreyBorder }]}>
      <View aria-hidden style={[styles.leaves, rtl ? styles.left : styles.right]}>
        <SvgMarkup xml={leaves} width="100%" height="100%" />
      </View>
      <AppText accessibilityRole="header" look="body" strong>
        {strings.Change_someone_life}
      </AppText>
      <AppText look="note" variant="Black02" numberOfLines={2} style={[styles.text, atStart]}>
        {strings.Invite_friend}
      </AppText>
      <ActionButton
        btnText={isCopied ? strings.copiedSuccess : strings.shareNow}
        onPress={press}
        btnStyle={[styles.button, atStart]}
        textBtnStyle={styles.buttonText}
      />
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '90%',
    alignSelf: 'center',
    gap: down.close,
    marginTop: height(30),
    padding: across.edge,
    borderWidth: 1,
    borderRadius: corner.box,
    overflow: 'hidden',
  },
  leaves: { position: 'absolute', bottom: 0, width: '60%', aspectRatio: 210 / 140 },
  left: { left: 0 },
  right: { right: 0, transform: [{ scaleX: -1 }] },
  text: { maxWidth: '70%' },
  button: { minWidth: width(100), height: height(32) },
  buttonText: { fontSize: 13 },
});
