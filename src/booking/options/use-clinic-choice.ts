import { useRef, useState } from 'react';
import { report } from '@/foundation/analytics';
import { bookingOptionEvents } from '@/foundation/analytics/events/booking';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { envConfig } from '@/foundation/env-config';
import { afterGoals } from '@/foundation/navigation';
import { useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { resetAppointmentTag, setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { setMainClinic, setSubClinic } from '@/foundation/store/slices/current-clinic';
import { setDeepLinkingClinicId, useStoredUtils } from '@/foundation/store/slices/utils';
import { useNoLoginUser } from '@/server/account';
import { getLinkedClinic, type MainClinicRecord, type SubClinicRecord } from '@/server/consultants';
import { chooseVariant, variantsInTurn } from '@/server/experiments';
import { mapAxiosError, NetworkError } from '@/server/failures';

/** A list of one kind of consultant has nothing to switch between. */
const hidesTabs = ({ consultantTypeIds }: { consultantTypeIds: string[] }) => consultantTypeIds.length <= 1;

export const listOfMainClinic = (clinic: MainClinicRecord) => ({
  mainClinics: clinic._id,
  consultantTypeIds: clinic.consultantTypeIds,
  subCategories: clinic.subCategories,
  clinicName: clinic.title,
  clinicColor: clinic.color,
});

export const listOfSubClinic = ({ _id, title, color, mainClinic }: SubClinicRecord) => ({
  subClinics: _id,
  consultantTypeIds: mainClinic.consultantTypeIds,
  subCategories: mainClinic.subCategories,
  clinicName: title,
  clinicColor: color,
});

interface Opening {
  params: ReturnType<typeof listOfSubClinic> | ReturnType<typeof listOfMainClinic>;
  hideTabs: boolean;
  /** Guests have no variant. */
  begin: (flow?: string) => void;
}

/** Opens the list of a clinic in the patient's variant of it: one clinic at a time. */
function useClinicList(after: (last: string | null) => string) {
  const navigation = useRootNavigation();
  const isGuest = useNoLoginUser();
  const isOpening = useRef(false);
  const [busyId, setBusyId] = useState<string>();

  const open = async (id: string, { params, hideTabs, begin }: Opening) => {
    if (isOpening.current) return;
    isOpening.current = true;
    setBusyId(id);
    const node = envConfig.SESSIONS_FLOW;
    const flow = isGuest ? undefined : await chooseVariant({ field: 'sessionsFlowType', node, after });
    isOpening.current = false;
    setBusyId(undefined);
    // The patient may have gone on to another screen meanwhile. A window that has opened by itself over this
    // one doesn't matter.
    if (!navigation.isFocused()) return;
    begin(flow);
    const isPlain = !flow || flow === 'FLOW_A';
    navigation.navigate('new-consultants-screen', isPlain ? { ...params, hideTabs } : params);
  };
  return { busyId, open };
}

const hosts = {
  home: {
    after: variantsInTurn('FLOW_A', 'FLOW_B'),
    pressed: bookingOptionEvents.clinicPressed,
    tellFlow: (flow: string) => report(bookingOptionEvents.flowGiven, { flow }),
  },
  'main-clinic': {
    after: variantsInTurn('FLOW_A', 'FLOW_B', 'FLOW_C'),
    pressed: matchingEvents.clinicPressed,
    tellFlow: (flow: string) => report(matchingEvents.flowGiven, { flow, isSubClinic: false }),
  },
};

/** A main clinic leads to its parts, or to its consultants when it has none. */
export function useMainClinicChoice(host: keyof typeof hosts) {
  const { after, pressed, tellFlow } = hosts[host];
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { busyId, open } = useClinicList(after);

  const openClinic = (clinic: MainClinicRecord, hideTabs = hidesTabs(clinic)) => {
    const { _id, title, subClinicCount } = clinic;
    report(pressed, { id: _id, name: title });
    if (subClinicCount) {
      navigation.navigate('sub-clinic', { mainClinicId: _id, clinicTitle: title, subClinicCount });
      return;
    }
    void open(_id, {
      params: listOfMainClinic(clinic),
      hideTabs,
      begin(flow) {
        if (flow) {
          report(bookingOptionEvents.clinicOpened);
          tellFlow(flow);
        }
        dispatch(setAppointmentTag({ appointmentTag: 'NORMAL_SCHEDULED' }));
        dispatch(setMainClinic({ mainClinic: _id, mainClinicData: clinic }));
      },
    });
  };
  // A second tap comes while the next screen is sliding in.
  const onClinicSelected = (clinic: MainClinicRecord) => {
    if (navigation.isFocused()) openClinic(clinic);
  };
  return { choice: { busyId, onClinicSelected }, openClinic };
}

export function useSubClinicChoice(mainClinicId: string) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { busyId, open } = useClinicList(hosts['main-clinic'].after);

  const onClinicSelected = (clinic: SubClinicRecord) => {
    if (!navigation.isFocused()) return;
    const { _id, title } = clinic;
    report(matchingEvents.subClinicPressed, { id: _id, name: title });
    void open(_id, {
      params: listOfSubClinic(clinic),
      hideTabs: hidesTabs(clinic),
      begin(flow) {
        if (flow) report(matchingEvents.flowGiven, { flow, isSubClinic: true });
        // A session now, or one for two, that the patient began to book before isn't this booking.
        dispatch(resetAppointmentTag());
        dispatch(setSubClinic({ subClinic: _id, mainClinic: mainClinicId }));
      },
    });
  };
  return { busyId, onClinicSelected };
}

/** A link may have been opened before the patient was signed in: its clinic waits in the store. */
export function useLinkedClinic(
  openClinic: ReturnType<typeof useMainClinicChoice>['openClinic'],
  onOffline: () => void,
) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { isDeepLinkingClinicId } = useStoredUtils();

  const open = async (id: string) => {
    dispatch(setDeepLinkingClinicId(''));
    let clinic: Awaited<ReturnType<typeof getLinkedClinic>> = {};
    let isOffline = false;
    try {
      clinic = await getLinkedClinic(id);
    } catch (failure) {
      // A clinic that is no more leaves the patient on the home screen.
      isOffline = mapAxiosError(failure) instanceof NetworkError;
    }
    await afterGoals();
    // The patient may have gone on to another screen meanwhile. A window that has opened by itself over this
    // one doesn't matter.
    if (!navigation.isFocused()) return;
    const { mainClinic, subClinic } = clinic;
    if (isOffline) onOffline();
    else if (mainClinic) openClinic(mainClinic, false);
    else if (subClinic) {
      navigation.navigate('new-consultants-screen', { ...listOfSubClinic(subClinic), hideTabs: false });
    }
  };
  // The home comes to the front first.
  useWhenInFront(() => {
    if (isDeepLinkingClinicId) void open(isDeepLinkingClinicId);
  }, [isDeepLinkingClinicId]);
}
