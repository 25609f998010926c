import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { recordAction, report } from '@/foundation/analytics';
import { bookingOptionEvents } from '@/foundation/analytics/events/booking';
import { envConfig } from '@/foundation/env-config';
import { store, useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { useAppSettings, useNoLoginUser } from '@/server/account';
import { chooseVariant, inTurn } from '@/server/experiments';
import { savePatient } from '@/server/patient';

/** Variants of an experiment that is over. */
const ENDED = ['FLOW_A', 'FLOW_B'];

/** All patients get the same one now. */
function chooseGenderFlow() {
  const given = store.getState().auth.user?.user.instantFlow;
  if (given && !ENDED.includes(given)) return given;
  const instantFlow = 'FLOW_WITHOUT_GENDER';
  savePatient({ instantFlow }).catch(() => {});
  return instantFlow;
}

interface InstantWay {
  isOffline: boolean;
  onOffline: () => void;
  open: () => void;
}

/** The way to a session that begins now. */
export function useInstantPress({ isOffline, onOffline, open }: InstantWay) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isGuest = useNoLoginUser();
  const { data: settings } = useAppSettings();
  const isOpening = useRef(false);
  const [isBusy, setIsBusy] = useState(false);

  const onInstantPress = async () => {
    if (isGuest) return open();
    if (isOpening.current) return;
    if (isOffline) return onOffline();
    isOpening.current = true;
    setIsBusy(true);
    await chooseVariant({
      field: 'bookingInstantFlow',
      node: envConfig.BOOKNG_INSTANT_FLOW,
      after: inTurn('FLOW_WITH_DURATION', 'FLOW_WITHOUT_DURATION'),
    });
    isOpening.current = false;
    setIsBusy(false);
    // The patient may have gone on to something else meanwhile.
    if (!navigation.isFocused()) return;

    const genderFlow = chooseGenderFlow();
    dispatch(setAppointmentTag({ appointmentTag: 'INSTANT' }));
    open();
    report(bookingOptionEvents.instantPressed, { genderFlow });
    const patient = store.getState().auth.user?.user;
    if (settings?.enableFullStory && patient) {
      void recordAction(patient, () => report(bookingOptionEvents.instantPressRecorded, { genderFlow }));
    }
  };
  return { isBusy, onInstantPress };
}
