import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type AppointmentConsultant, useAppDispatch } from '@/foundation/store';
import { APPOINTMENT_TAGS, setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { countLabel, sessionLength } from '@/foundation/text';
import { usePackages } from '@/server/consultants';
import { programItem, useProgramRecord } from '@/server/programs';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { ProgramCard } from '@/shared/program-card/ProgramCard';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { OfferButtons } from './OfferButtons';
import { PlanDetails, TreatmentPlanBanner } from './TreatmentPlanBanner';

/** What a consultant has recommended in the chat. */
export type PlanMessage = {
  treatmentPlan?: {
    appointmentsCount?: number;
    appointmentsDuration?: number;
    additionalDetails?: string;
    treatmentDetails?: string;
    treatmentPlanGoal?: string;
    programId?: string;
  };
  /** Of a plan on offer, or of the program's plan. */
  treatmentPlanId?: string;
  treatmentPlanIdEndDate?: string;
};

interface TreatmentPlanDetailsModalProps {
  /** Of `useSheet<PlanMessage>`; it opens with the message. */
  state: SheetState<PlanMessage>;
  /** Of the chat's appointment. */
  consultant: AppointmentConsultant | null | undefined;
  /** For whom that appointment was; empty for the patient. */
  familyMember?: string;
  /** Receives how far the sheet is open, for the page behind it. */
  translateYModal?: ReportHolder;
}

type FormProps = Pick<TreatmentPlanDetailsModalProps, 'consultant' | 'familyMember'> & {
  message: PlanMessage;
  onClose: () => void;
};

/** A recommendation in full: the patient accepts it, or leaves it for later. */
export const TreatmentPlanDetailsModal = (props: TreatmentPlanDetailsModalProps) => (
  <Sheet
    state={props.state}
    title={strings.treatmentPlanDetails}
    isTall
    animatedValue={props.translateYModal}
  >
    {(message) => {
      const { consultant, familyMember } = props;
      const form = { message, consultant, familyMember, onClose: props.state.onClose };
      if (message.treatmentPlan?.programId) return <Program {...form} />;
      return message.treatmentPlanId ? <PlanOnOffer {...form} /> : <Recommendation {...form} />;
    }}
  </Sheet>
);

/** Sessions at a lower price, as long as the offer stands. */
function PlanOnOffer({ message, consultant, familyMember, onClose }: FormProps) {
  const { treatmentPlan = {}, treatmentPlanId = '', treatmentPlanIdEndDate } = message;
  const packages = usePackages(Boolean(treatmentPlanIdEndDate));
  if (packages.isLoading) return <AppLoading />;
  if (treatmentPlanIdEndDate && !packages.data) {
    return <LoadProblem isOffline={packages.isPaused} onRetry={() => void packages.refetch()} />;
  }
  const { appointmentsCount, appointmentsDuration = 0, ...written } = treatmentPlan;
  return (
    <TreatmentPlanBanner
      isModal
      familyMember={familyMember}
      packages={(packages.data ?? []).filter((one) => one.numberOfAppointments === Number(appointmentsCount))}
      data={{
        consultantTreatmentPlan: {
          ...written,
          _id: treatmentPlanId,
          consultant: { _id: consultant?._id ?? '', cost: consultant?.cost ?? '' },
          appointmentsDuration: Number(appointmentsDuration),
          endDate: treatmentPlanIdEndDate,
        },
      }}
      onLaterPressed={onClose}
    />
  );
}

function Program({ message, familyMember, onClose }: FormProps) {
  const programId = message.treatmentPlan?.programId;
  const program = useProgramRecord(programId);
  const navigation = useRootNavigation();
  const tag = useTag();
  const { data } = program;
  const accept = () => {
    tag();
    onClose();
    navigation.navigate('program-consultants', {
      programId,
      programDuration: data?.duration,
      program: data,
      programTreatmentPlanId: message.treatmentPlanId,
      familyMember,
    });
  };
  if (!data) {
    const retry = () => void program.refetch();
    return program.isError || program.isPaused ? (
      <LoadProblem isOffline={program.isPaused} onRetry={retry} />
    ) : (
      <AppLoading />
    );
  }
  return (
    <Form onLater={onClose} onAccept={accept}>
      <ProgramCard
        item={programItem(data)}
        programTreatmentPlanId={message.treatmentPlanId}
        familyMember={familyMember}
      />
    </Form>
  );
}

/** A number of sessions of a certain length, with which the booking sheet then begins. */
function Recommendation({ message, consultant, familyMember, onClose }: FormProps) {
  const { appointmentsCount, appointmentsDuration, ...written } = message.treatmentPlan ?? {};
  const isArabic = useRtl();
  const problem = useSheet();
  const profile = useOpenProfile({
    consultantId: consultant?._id ?? '',
    appointmentsCount,
    appointmentsDuration,
    familyMember,
    onPress: onClose,
    setShowErrorModal: () => problem.open(),
  });
  const tag = useTag();
  const accept = () => {
    tag();
    if (!consultant?._id) return problem.open();
    void profile.open();
  };
  return (
    <Form onLater={onClose} onAccept={accept} isLoading={profile.isOpening}>
      <PlanDetails
        plan={written}
        before={[
          [strings.appointmentsCount, getCountLabel(appointmentsCount, isArabic)],
          [strings.appointmentsDuration, sessionLength(appointmentsDuration)],
        ]}
      />
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </Form>
  );
}

/** The booking that follows says where it came from. */
function useTag() {
  const dispatch = useAppDispatch();
  return () => dispatch(setAppointmentTag({ appointmentTag: APPOINTMENT_TAGS.TREATMENT_PLAN }));
}

interface FrameProps {
  onLater: () => void;
  onAccept: () => void;
  isLoading?: boolean;
  children: ReactNode;
}

const Form = ({ onLater, onAccept, isLoading, children }: FrameProps) => (
  <View style={styles.form}>
    <ScrollView {...hiddenFromRecordings} contentContainerStyle={styles.contents}>
      {children}
    </ScrollView>
    <OfferButtons
      laterLabel={strings.notNow}
      continueLabel={strings.accept}
      isLoading={isLoading}
      onLaterPressed={onLater}
      onContinue={onAccept}
    />
  </View>
);

const styles = StyleSheet.create({
  form: { flex: 1 },
  contents: { paddingHorizontal: across.edge, paddingVertical: down.close, gap: down.edge },
});

const sessions = { one: 'موعد واحد', two: 'موعدان', few: 'مواعيد', many: 'موعد' };

/** The number of recommended sessions in words; empty for none. */
function getCountLabel(count: number | undefined, isArabic: boolean) {
  if (!count) return '';
  return isArabic ? countLabel(count, sessions) : `${count} appointment${count === 1 ? '' : 's'}`;
}
