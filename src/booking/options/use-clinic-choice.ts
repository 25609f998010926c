import { useRef, useState } from 'react';
import { report } from '@/foundation/analytics';
import { bookingOptionEvents } from '@/foundation/analytics/events/booking';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { envConfig } from '@/foundation/env-config';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { resetAppointmentTag, setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { setMainClinic, setSubClinic } from '@/foundation/store/slices/current-clinic';
import { useNoLoginUser } from '@/server/account';
import { type MainClinicRecord, type SubClinicRecord } from '@/server/consultants';
import { chooseVariant, inTurn } from '@/server/experiments';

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
    const wasHere = navigation.isFocused();
    const node = envConfig.SESSIONS_FLOW;
    const flow = isGuest ? undefined : await chooseVariant({ field: 'sessionsFlowType', node, after });
    isOpening.current = false;
    setBusyId(undefined);
    // Whoever has gone on to something else meanwhile stays there.
    if (wasHere && !navigation.isFocused()) return;
    begin(flow);
    const isPlain = !flow || flow === 'FLOW_A';
    navigation.navigate('new-consultants-screen', isPlain ? { ...params, hideTabs } : params);
  };
  return { busyId, open };
}

const hosts = {
  home: {
    after: inTurn('FLOW_A', 'FLOW_B'),
    pressed: bookingOptionEvents.clinicPressed,
    tellFlow: (flow: string) => report(bookingOptionEvents.flowGiven, { flow }),
  },
  'main-clinic': {
    after: inTurn('FLOW_A', 'FLOW_B', 'FLOW_C'),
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
        // Whatever the patient began before, a session now or one for two, isn't what this booking is.
        dispatch(resetAppointmentTag());
        dispatch(setSubClinic({ subClinic: _id, mainClinic: mainClinicId }));
      },
    });
  };
  return { busyId, onClinicSelected };
}
