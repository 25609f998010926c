import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { hiddenFromRecordings, report, sessionRecorder } from '@/foundation/analytics';
import { insuranceEvents } from '@/foundation/analytics/events/insurance';
import { useTimer } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { across, corner, down, tall } from '@/foundation/look';
import { useRemoveScreen, useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { height, phoneWidth } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { writeErrorText } from '@/server/failures';
import { type InsuranceData, type InsuranceSymptomRecord } from '@/server/insurance';
import { useDraft } from '@/shared/drafts';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { LabelledField } from '@/ui-kit/inputs/LabelledField';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { useInsuredPerson } from '../insured-person';
import { VerifyIdModalV2 } from '../VerifyIdModalV2';
import { useNewAnswer } from './insurer-answers';
import { SelectSympotsPickerBottomSheet } from './SelectSympotsPickerBottomSheet';
import { useAskInsurer } from './use-ask-insurer';

const units = ['days', 'weeks', 'months'] as const;

type Complaint = {
  chiefComplain: string;
  insuranceSymptom?: InsuranceSymptomRecord;
  /** As it was typed. */
  durationOfIllness: string;
  durationOfIllnessUnit: (typeof units)[number];
};

const unwritten: Complaint = {
  chiefComplain: '',
  insuranceSymptom: undefined,
  durationOfIllness: '',
  durationOfIllnessUnit: 'days',
};

/** What is wrong with each answer. */
const errorsOf = ({ chiefComplain, insuranceSymptom, durationOfIllness }: Complaint) => ({
  chiefComplain: chiefComplain.trim() ? undefined : strings.required,
  // The insurer knows symptoms by their codes alone.
  insuranceSymptom: insuranceSymptom?.code ? undefined : strings.required,
  durationOfIllness: durationOfIllness
    ? /^[0-9]+$/.test(durationOfIllness)
      ? undefined
      : strings.shouldBenumber
    : strings.required,
});

/** Milliseconds: the button has come to rest when the sheet rises. */
const PAUSE = 500;

/** What an insurer has to know before it pays for a session: a new one, or one that is booked already. */
export default function ChiefComplainScreen() {
  const { appointmentId } = useRouteParams<'ChiefComplain'>();
  return <ComplaintForm key={appointmentId} />;
}

function ComplaintForm() {
  const { appointmentId } = useRouteParams<'ChiefComplain'>();
  const sessionCard = useOngoingAppointmentHeight();
  const [complaint, change] = useDraft(`complaint ${appointmentId ?? 'of a new session'}`, unwritten);
  const [isChecked, setIsChecked] = useState(false);
  const person = useInsuredPerson();
  const identity = useSheet();
  const symptoms = useSheet();
  const problem = useSheet<string>();
  const telling = useTimer();
  const { send, isSending } = useSending(() => change(unwritten));
  useEffect(() => report(insuranceEvents.complaintOpened), []);

  const errors = errorsOf(complaint);
  const shown: Partial<typeof errors> = isChecked ? errors : {};
  const submit = async () => {
    setIsChecked(true);
    if (isSending || Object.values(errors).some(Boolean)) return;
    Keyboard.dismiss();
    if (!person?.birth) return identity.open();
    const insuranceSymptom = complaint.insuranceSymptom?.record;
    const message = await send({ ...complaint, insuranceSymptom, ...person.birth });
    if (message) telling.start(() => problem.open(message), PAUSE);
  };
  // Nothing can be changed while it is being sent.
  const edit = (changes: Partial<Complaint>) => {
    if (!isSending) change(changes);
  };

  return (
    <AppScreenContainer>
      <AppHeader title={strings.insuranceRequest} />
      <AppKeyboardAvoiding
        scrollViewProps={{
          contentContainerStyle: [styles.contents, { paddingBottom: down.edge + sessionCard }],
        }}
        childAfterScrolling={
          <View style={styles.foot}>
            <ActionButton
              btnText={strings.send}
              isLoading={isSending || !person}
              onPress={() => void submit()}
            />
          </View>
        }
      >
        <LabelledField
          {...hiddenFromRecordings}
          multiline
          Field={TextInput}
          label={strings.ChiefComplain}
          placeholder={strings.writeChiefComplain}
          value={complaint.chiefComplain}
          onChangeText={(chiefComplain) => edit({ chiefComplain })}
          error={shown.chiefComplain}
          containerStyle={styles.field}
          inputStyle={styles.complaint}
        />
        <View {...hiddenFromRecordings}>
          <Title>{strings.Symptoms}</Title>
          <Touchable
            activeOpacity={0.7}
            aria-label={`${nameOf(complaint) ?? strings.selectFromList}, ${strings.Symptoms}`}
            aria-haspopup="dialog"
            onPress={() => {
              Keyboard.dismiss();
              if (!isSending) symptoms.open();
            }}
          >
            <Choice isEmpty={!complaint.insuranceSymptom}>
              {nameOf(complaint) ?? strings.selectFromList}
            </Choice>
          </Touchable>
          {shown.insuranceSymptom ? (
            <AppText role="alert" look="text" variant="redBackground" style={styles.error}>
              {shown.insuranceSymptom}
            </AppText>
          ) : null}
        </View>
        <View>
          <Title>{strings.illnessDuration}</Title>
          <Row style={styles.duration}>
            <View style={styles.half}>
              <AppInput
                {...hiddenFromRecordings}
                accessibilityLabel={strings.illnessDuration}
                keyboardType="number-pad"
                placeholder="3"
                value={complaint.durationOfIllness}
                onChangeText={(typed) => edit({ durationOfIllness: typed.trim() })}
                error={shown.durationOfIllness}
                containerStyle={styles.field}
                style={styles.number}
              />
            </View>
            <Menu
              label={`${strings[complaint.durationOfIllnessUnit]}, ${strings.illnessDuration}`}
              button={<Choice>{strings[complaint.durationOfIllnessUnit]}</Choice>}
              style={styles.half}
            >
              {units.map((unit) => (
                <MenuItem
                  key={unit}
                  label={strings[unit]}
                  isChosen={unit === complaint.durationOfIllnessUnit}
                  onPress={() => edit({ durationOfIllnessUnit: unit })}
                />
              ))}
            </Menu>
          </Row>
        </View>
      </AppKeyboardAvoiding>
      <SelectSympotsPickerBottomSheet
        state={symptoms}
        selectedItem={complaint.insuranceSymptom}
        onConfirm={(insuranceSymptom) => {
          report(insuranceEvents.symptomChosen, {
            id: insuranceSymptom._id,
            itemCode: insuranceSymptom.code,
          });
          edit({ insuranceSymptom });
          symptoms.close();
        }}
      />
      {identity.visible ? (
        <SheetPart state={identity}>
          <VerifyIdModalV2 {...identity} />
        </SheetPart>
      ) : null}
      <ErrorWindow state={problem} />
    </AppScreenContainer>
  );
}

const nameOf = ({ insuranceSymptom }: Complaint) => insuranceSymptom && localText(insuranceSymptom.name);

/** One at a time, however often it is pressed. */
const LEADING = 'insured session';

/** Asks the insurer about a booked session, or leads a new one on to checkout. Gives the sentence why it can't. */
function useSending(forget: () => void) {
  const params = useRouteParams<'ChiefComplain'>();
  const { appointmentId = '', isJustPaid, onSuccessCallBack, medicalService, goToPaymentScreen } = params;
  const insurer = useAskInsurer(appointmentId);
  const removeScreen = useRemoveScreen();
  const isLeading = useLocked(LEADING);
  const isAnswered = Boolean(useNewAnswer(appointmentId));
  const isSold = useRef(false);
  const forgetSold = useRef(forget);
  // A patient who comes back from checkout hasn't paid and goes on with the same words; the next session has
  // its own.
  useWhenInFront(() => void (isSold.current = false));
  useEffect(() => () => void (isSold.current && forgetSold.current()), []);

  // A patient who left while it was being sent, and has opened the form again, is done here too.
  const leave = useEffectEvent(removeScreen);
  useEffect(() => {
    if (isAnswered) leave();
  }, [isAnswered]);

  const leadToCheckout = (answers: InsuranceData) =>
    locked(LEADING, async () => {
      if (!medicalService || !goToPaymentScreen) return strings.someThingWentWrong;
      const message = await goToPaymentScreen(medicalService, answers);
      isSold.current ||= !message;
      return message;
    });

  async function askInsurer(answers: InsuranceData) {
    try {
      await insurer.send({
        answers,
        isJustPaid,
        onSent(answer) {
          forget();
          onSuccessCallBack?.(answer);
          removeScreen();
          sessionRecorder.shutdown();
        },
      });
      return undefined;
    } catch (failure) {
      return writeErrorText(failure);
    }
  }

  return { send: appointmentId ? askInsurer : leadToCheckout, isSending: isLeading || insurer.isSending };
}

const Title = ({ children }: { children: string }) => (
  <AppText look="text" strong style={styles.title}>
    {children}
  </AppText>
);

/** Looks like a field, and opens a list. */
const Choice = ({ children, isEmpty = false }: { children: ReactNode; isEmpty?: boolean }) => (
  <Row alignItems="center" variant="greyBorder2" style={styles.choice}>
    <AppText look="body" variant={isEmpty ? 'Black02' : 'BlackBase'} style={styles.chosen}>
      {children}
    </AppText>
    <AppIcon icon={chevronDownIcon} size={16} />
  </Row>
);

const styles = StyleSheet.create({
  contents: { ...phoneWidth, padding: across.edge, gap: down.apart },
  field: { marginBottom: 0 },
  complaint: { minHeight: height(108), textAlignVertical: 'top' },
  title: { marginBottom: down.near },
  choice: {
    minHeight: tall.row,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    gap: across.close,
    borderRadius: corner.field,
  },
  chosen: { flex: 1 },
  error: { marginTop: down.close },
  duration: { gap: across.near, alignItems: 'flex-start' },
  half: { flex: 1 },
  number: { minHeight: tall.row, marginTop: 0, paddingVertical: 0 },
  foot: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
