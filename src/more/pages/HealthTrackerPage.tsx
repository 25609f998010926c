import { report } from '@/foundation/analytics';
import { moreEvents } from '@/foundation/analytics/events/more';
import { useIsInSaudiArabia } from '@/foundation/here';
import { across } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { useMedicalTestCount } from '@/server/medical';
import { medicalReportSVG } from '@/ui-kit/icons';
import { medicalPrescriptionsSvg, medicalTestsSvg, mentalHealthMeasuresSvg } from '@/ui-kit/icons/medical';
import { MenuRow } from '@/ui-kit/rows/MenuRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { InfoWindow } from '@/ui-kit/sheets/InfoWindow';
import { CollapsibleAnimatedScrollView } from '../frame/CollapsibleAnimatedScrollView';
import { programsIcon } from '../icons';
import { InsuranceTile } from './InsuranceTile';
import { useAdultsOnly } from './use-adults-only';
import { useReportedFigures } from './use-reported-figures';

/** What belongs to the patient's health. */
export const HealthTrackerPage = ({ index }: { index: number }) => (
  <CollapsibleAnimatedScrollView index={index}>
    <MoreTabHealthTrack />
  </CollapsibleAnimatedScrollView>
);

function MoreTabHealthTrack() {
  const { navigate } = useRootNavigation();
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const isSaudi = useIsInSaudiArabia();
  const { data: settings } = useAppSettings();
  const { prescriptions } = useReportedFigures();
  const { data: pendingTests } = useMedicalTestCount(Boolean(isConnected) && isSaudi);
  const adults = useAdultsOnly();
  return (
    <>
      <MenuRow
        checkInternet={false}
        firstSvg={mentalHealthMeasuresSvg}
        firstText={strings.measuresOfMentalHealth}
        btnAction={() => {
          report(moreEvents.measuresPressed);
          navigate('myExercises');
        }}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={medicalPrescriptionsSvg}
        firstText={strings.medicalPrescriptions}
        textSideValue={prescriptions}
        textSideContainerStyle={{ marginHorizontal: across.close }}
        btnAction={() =>
          void adults.open(() => {
            report(moreEvents.prescriptionsPressed);
            navigate('MedicationPrescriptions');
          })
        }
      />
      <RowSeparator />
      <InsuranceTile />
      {isSaudi && settings?.enableZiridu ? (
        <>
          <MenuRow
            firstSvg={medicalTestsSvg}
            firstText={strings.medicalTests}
            textSideValue={pendingTests}
            btnAction={() => void adults.open(() => navigate('MedicalTests'))}
          />
          <RowSeparator />
        </>
      ) : null}
      <MenuRow
        firstSvg={medicalReportSVG}
        firstText={strings.medical_report}
        btnAction={() => navigate('medical-reports')}
      />
      <RowSeparator />
      <MenuRow
        checkInternet={false}
        firstSvg={programsIcon}
        firstText={strings.myPrograms2}
        btnAction={() => navigate('my-programs')}
      />
      <InfoWindow state={adults.refusal} message={strings.isLessThan18ForPrescreption} />
    </>
  );
}
