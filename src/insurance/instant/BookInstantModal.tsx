import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import {
  type InsuranceMedicalService,
  type InsurancePolicyRecord,
  useInsuranceEligibility,
  useMedicalServices,
} from '@/server/insurance';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { goToCheckout } from '../go-to-checkout';
import { TermsModal } from '../link/TermsModal';
import { DoctorTypeModal } from './DoctorTypeModal';

interface BookInstantModalProps {
  /** Opened with the policy that is to pay, once its insurer has confirmed the cover. */
  state: ReturnType<typeof useSheet<InsurancePolicyRecord>>;
}

/** Begins a session with whoever is free now, for which the insurer pays: a question, the service, the complaint. */
export const BookInstantModal = ({ state }: BookInstantModalProps) =>
  state.visible ? <OpenedModal state={state} policy={state.value} /> : null;

function OpenedModal({ state, policy }: BookInstantModalProps & { policy: InsurancePolicyRecord }) {
  const eligibility = useInsuranceEligibility(policy._id, false);
  // They are there by the time the patient has read the question.
  const medicalServices = useMedicalServices(policy.insurancePlan.payerNphiesId);
  const terms = useSheet();
  const services = useSheet();

  const goOn = (medicalService: InsuranceMedicalService) => {
    const cover = eligibility.data;
    services.close();
    state.close(() =>
      navigate('ChiefComplain', {
        medicalService,
        goToPaymentScreen: (service, answers) =>
          goToCheckout({ cchi: policy._id, eligibility: cover, service, answers }),
      }),
    );
  };
  return (
    <>
      <Sheet
        hidesTitle
        state={state}
        title={strings.instantAppointment}
        action={
          <ButtonPair
            first={{ btnText: strings.close, onPress: state.onClose }}
            second={{ kind: 'main', btnText: strings.confirm, onPress: () => services.open() }}
          />
        }
      >
        <AppText look="headline" textAlign="center" style={styles.question}>
          {strings.sureBookInstant}
        </AppText>
        <AppText
          look="note"
          variant="Black02"
          textAlign="center"
          accessibilityRole="link"
          onPress={() => terms.open()}
        >
          {strings.byClickingConfirm}{' '}
          <AppText look="note" variant="BlueBase" style={styles.link}>
            {strings.termsAndConditions4.toLowerCase()}
          </AppText>{' '}
          {strings.byClickingConfirm2}
        </AppText>
      </Sheet>
      <TermsModal
        state={terms}
        onAgree={() => {
          terms.close();
          services.open();
        }}
      />
      <DoctorTypeModal
        state={services}
        eligibility={eligibility}
        medicalServices={medicalServices}
        onConfirm={goOn}
      />
    </>
  );
}

const styles = StyleSheet.create({
  question: { paddingVertical: down.far },
  link: { textDecorationLine: 'underline' },
});
