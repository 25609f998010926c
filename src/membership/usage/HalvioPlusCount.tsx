import dayjs, { type ConfigType } from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { useNow } from '@/foundation/clock';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { useNoLoginUser } from '@/server/account';
import { freeWithPlus, useHalvioPlusSubscription } from '@/server/membership';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/**
 * The first day of the next month, when a member's free courses and groups begin again, if the membership
 * lasts.
 */
export function renewalOf(end: ConfigType, now: ConfigType) {
  const next = dayjs(now).add(1, 'month');
  return next.isAfter(dayjs(end)) ? undefined : next.startOf('month');
}

/** How many free courses or support groups a member has used in this month, and how many are left. */
export function HalvioPlusCount({ isCourses = false }: { isCourses?: boolean }) {
  const isGuest = useNoLoginUser();
  const { data, isHalvioPlusSubscribed, isError, isLoading } = useHalvioPlusSubscription();
  const rtl = useRtl();
  const now = useNow();
  const used = isCourses ? data?.coursesCount : data?.groupsCount;
  if (isGuest || !isHalvioPlusSubscribed || isError || isLoading || used === undefined) return null;

  const { courses, groups } = freeWithPlus(data);
  const renewal = renewalOf(data?.patientHalvioPlusEndDate, now);
  const comma = rtl ? '،' : ',';
  return (
    <VariantView variant="Support-3/03" style={[styles.box, isCourses && styles.aboveCourses]}>
      {renewal ? (
        <>
          <VariantView variant="Support-3/Base" style={styles.strip} />
          <VariantView
            variant="Support-3/Base"
            style={[styles.badge, rtl ? styles.badgeOnLeft : styles.badgeOnRight]}
          >
            <AppText look="tiny" strong variant="WhiteBase">
              {`${strings.renewsIn} ${formatDate(renewal, 'DD MMM YYYY')}`}
            </AppText>
          </VariantView>
        </>
      ) : null}
      <View style={[styles.text, renewal && styles.belowBadge]}>
        <AppText look="note" strong>
          {`${isCourses ? strings.freeCourses : strings.groupsTherapy2} `}
          <AppText look="note">
            {`${strings.used} ${used} ${comma} ${strings.left} ${isCourses ? courses : groups}`}
          </AppText>
        </AppText>
      </View>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: corner.box, overflow: 'hidden' },
  aboveCourses: { marginBottom: down.close },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: height(4) },
  badge: { position: 'absolute', top: 0, paddingHorizontal: across.close, paddingVertical: down.tight },
  badgeOnLeft: { left: 0, borderBottomRightRadius: 10 },
  badgeOnRight: { right: 0, borderBottomLeftRadius: 10 },
  text: { paddingHorizontal: across.edge, paddingVertical: down.apart },
  belowBadge: { paddingTop: height(36) },
});
