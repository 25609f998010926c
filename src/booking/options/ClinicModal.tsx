import { useState } from 'react';
import { report } from '@/foundation/analytics';
import { bookingOptionEvents } from '@/foundation/analytics/events/booking';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { setMainClinic, setSubClinic } from '@/foundation/store/slices/current-clinic';
import { strings } from '@/foundation/strings';
import { type MainClinicRecord, type SubClinicRecord } from '@/server/consultants';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { PrimaryClinicHOC, SecondaryClinicHOC } from './ClinicList';
import { listOfMainClinic, listOfSubClinic } from './use-clinic-choice';

type FilterParams = ReactNavigation.RootParamList['consultants-filter-screen'];

interface ClinicModalProps {
  sheet: ReturnType<typeof useSheet>;
}

/** Leads from a clinic, and one of its parts where it has any, to the filter for its consultants. */
export const ClinicModal = ({ sheet }: ClinicModalProps) =>
  sheet.visible ? <OpenedClinicModal sheet={sheet} /> : null;

function OpenedClinicModal({ sheet }: ClinicModalProps) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const [page, setPage] = useState(0);
  // Stays while its page slides out.
  const [mainClinic, setMain] = useState<MainClinicRecord>();

  const follow = (params: FilterParams, keep: () => void) =>
    sheet.close(() => {
      dispatch(setAppointmentTag({ appointmentTag: 'NORMAL_SCHEDULED' }));
      keep();
      navigation.navigate('consultants-filter-screen', params);
      report(bookingOptionEvents.clinicChosenInSheet);
    });

  const chooseMain = (clinic: MainClinicRecord) => {
    if (clinic.subClinicCount) {
      setMain(clinic);
      setPage(1);
      return;
    }
    const { _id } = clinic;
    follow(listOfMainClinic(clinic), () =>
      dispatch(setMainClinic({ mainClinic: _id, mainClinicData: clinic })),
    );
  };
  const chooseSub = (clinic: SubClinicRecord) =>
    follow(listOfSubClinic(clinic), () =>
      dispatch(setSubClinic({ subClinic: clinic._id, mainClinic: mainClinic?._id ?? '' })),
    );

  return (
    <Sheet
      state={sheet}
      title={strings.ScheduledAppointment}
      isTall
      onBack={page ? () => setPage(0) : undefined}
    >
      <PageRow index={page}>
        <Page isActive={page === 0} takesFocus>
          <PrimaryClinicHOC gestureHandler onClinicSelected={chooseMain} />
        </Page>
        <Page isActive={page === 1} takesFocus>
          {mainClinic ? (
            <SecondaryClinicHOC
              key={mainClinic._id}
              gestureHandler
              mainClinicId={mainClinic._id}
              subClinicCount={mainClinic.subClinicCount}
              onClinicSelected={chooseSub}
            />
          ) : null}
        </Page>
      </PageRow>
    </Sheet>
  );
}
