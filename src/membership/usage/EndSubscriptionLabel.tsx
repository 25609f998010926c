import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { useNow } from '@/foundation/clock';
import { useRtl } from '@/foundation/language';
import { across } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { getDaysLabel, getHoursLabel } from '@/foundation/text';
import { AppText } from '@/ui-kit/text/AppText';

/** In how many days, or hours on the last one, a membership ends. Nothing while that is far away, or when it is over. */
export function timeLeftOf(end: string, now: number, isArabic: boolean) {
  const days = dayjs(end).diff(now, 'day');
  const hours = dayjs(end).diff(now, 'hour');
  if (!(hours >= 1) || days > 3) return undefined;
  return hours > 23 ? getDaysLabel(days, isArabic, true) : getHoursLabel(hours, isArabic, true);
}

/** Warns a member that the membership is about to end. */
export function EndSubscriptionLabel({ patientHalvioPlusEndDate }: { patientHalvioPlusEndDate: string }) {
  const timeLeft = timeLeftOf(patientHalvioPlusEndDate, useNow(), useRtl());
  if (!timeLeft) return null;
  return (
    <>
      <View style={styles.dot} />
      <AppText look="badge" numberOfLines={1} style={styles.text}>
        {`${strings.expiresIn} ${timeLeft}`}
      </AppText>
    </>
  );
}

const styles = StyleSheet.create({
  dot: { width: 4, height: 4, borderRadius: 2, marginHorizontal: across.tight, backgroundColor: '#7B8292' },
  text: { flexShrink: 1, color: '#9F7100' },
});
