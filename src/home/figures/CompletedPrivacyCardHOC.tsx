/*
 * Shows the totals of the service as a column of rolling numbers, fed by a realtime node. What the
 * listener receives is converted, put in the store and read back from there by a selector, so the
 * last figures remain when an empty value comes or the component goes away. The start flag is only
 * passed on to the figures.
 */
import { View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { envConfig } from '@/foundation/env-config';
import { phoneWidth } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { onValue } from '@/platform/realtime';
import { asNumber, asRecord } from '@/server/app-types';
import { useFirebaseListener } from '@/server/realtime';
import { CompletedPrivacyRealTimePart } from './CompletedPrivacyRealTimePart';

/** Keeps the service's figures as the servers count them. */
function useFigures() {
  const dispatch = useAppDispatch();
  // The inner arrow hands back what onValue returns. With braces and no return, the hook would
  // never get it.
  useFirebaseListener(() =>
    onValue(envConfig.consultantRealTimeNode, (value) => {
      // An empty value is passed over, so it can't wipe figures that are already shown.
      if (!value) return;
      const node = asRecord(value);
      // A node with 1,234 minutes is stored as 2,468. The ratio and the count of ratings are
      // stored undoubled.
      const payload = {
        // The servers count a session once, and two people spent their time on it.
        totalAppointmentsDuration: asNumber(node.totalAppointmentsDuration) * 2,
        totalFreeAppointmentsDuration: asNumber(node.totalFreeAppointmentsDuration) * 2,
        satisfactionRatio: asNumber(node.satisfactionRatio),
        ratesCount: asNumber(node.ratesCount),
      };
      dispatch({ type: 'set-statistics-numbers', payload });
    }),
  );
  return useAppSelector((state) => state.statisticsNumbers);
}

/** What the service has done so far, in up to four figures. One that isn't known is left out. */
export function CompletedPrivacyCardHOC({ startAnimation }: { startAnimation: SharedValue<boolean> }) {
  const figures = useFigures();
  const { totalAppointmentsDuration, totalFreeAppointmentsDuration, satisfactionRatio, ratesCount } = figures;
  // The first figure needs a line below it when either the second or the third is shown, so
  // missing free minutes don't take the line away.
  const hasMore = Boolean(totalFreeAppointmentsDuration || satisfactionRatio);
  // The place in this list sets the delay, and figures that are left out still count: satisfaction
  // is third and waits 200 × 3 = 600 even without free minutes before it. Titles serve as keys, so
  // no two may be alike.
  const parts = [
    {
      title: strings.minutesOfConsultation,
      consultantNumber: totalAppointmentsDuration,
      haveBorder: hasMore,
    },
    {
      title: strings.minutesOfFreeAppointments,
      details: strings.communityServiceProvided,
      consultantNumber: totalFreeAppointmentsDuration,
      haveBorder: Boolean(satisfactionRatio),
    },
    {
      title: strings.service_satisfaction_rate,
      consultantNumber: satisfactionRatio,
      percentage: true,
      haveBorder: Boolean(ratesCount),
    },
    { title: strings.service_rates_count, consultantNumber: ratesCount },
  ];
  return (
    <View style={phoneWidth}>
      {parts.map((part, place) =>
        part.consultantNumber ? (
          <CompletedPrivacyRealTimePart
            key={part.title}
            {...part}
            delay={200 * (place + 1)}
            startAnimation={startAnimation}
          />
        ) : null,
      )}
    </View>
  );
}
