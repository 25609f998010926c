import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { NewMemberRelation, type RelationValue } from '@/business';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { vibrate } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { type GuardianRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useServerMutation } from '@/server/query';
import { OtherNumberField, saudiArabia, useFocusWhenActive } from '@/sign-in';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { useSaveProblem } from '../answers/use-save-problem';
import { checkMobile, saveGuardian } from './save-guardian';

interface EndorsementModalProps {
  /** The family member whom the session is for; empty for the patient. */
  familyMember: string;
  show: boolean;
  onClose: () => void;
  /** Receives how far the sheet is open, for the page behind it. */
  translateY?: ReportHolder;
}

/** Asks who the guardian is of the person whom the session is for. */
export function EndorsementModal({ familyMember, show, onClose, translateY }: EndorsementModalProps) {
  const state = useOpenedSheet({ show, onClose });
  // This stands outside the sheet, which the patient may close before a failure comes.
  const problem = useSaveProblem();
  const save = useServerMutation({
    mutationFn: (guardian: GuardianRecord) => saveGuardian(guardian, familyMember),
  });
  const next = (guardian: GuardianRecord) =>
    save.mutate(guardian, {
      onSuccess: onClose,
      onError: problem.tell,
    });
  return (
    <>
      {state ? <Content {...{ state, translateY, next }} isLoading={save.isLoading} /> : null}
      {problem.window}
    </>
  );
}

interface ContentProps {
  state: SheetState;
  translateY?: ReportHolder;
  isLoading: boolean;
  next: (guardian: GuardianRecord) => void;
}

function Content({ state, translateY, isLoading, next }: ContentProps) {
  const [page, setPage] = useState(0);
  const [pending, setPending] = useState<Pick<GuardianRecord, 'name' | 'relationship' | 'customRelation'>>();
  return (
    <Sheet
      isTall
      state={state}
      title={strings.personalAcknowledgment}
      onBack={page ? () => setPage(0) : state.onClose}
      animatedValue={translateY}
    >
      <PageRow index={page}>
        <Page isActive={page === 0}>
          <AddGuardianContent
            barIndex={1.5}
            next={({ Name, Relation, CustomeRelation }) => {
              setPending({
                name: Name,
                ...(Relation ? { relationship: Relation } : { customRelation: CustomeRelation }),
              });
              setPage(1);
            }}
          />
        </Page>
        <Page isActive={page === 1}>
          <AddDuardiantContaxt
            isActive={page === 1}
            barIndex={3}
            isLoading={isLoading}
            next={(guardianMobile, countryCode) =>
              pending && next({ ...pending, guardianMobile, countryCode })
            }
          />
        </Page>
      </PageRow>
    </Sheet>
  );
}

type GuardianForm = {
  Name: string;
  /** Empty until something was chosen. */
  Relation: RelationValue;
  /** Null as long as nothing was written. */
  CustomeRelation: string | null;
};

interface AddGuardianContentProps {
  next: (form: GuardianForm) => void;
  barIndex: number;
}

/** Who the guardian is. */
function AddGuardianContent({ next, barIndex }: AddGuardianContentProps) {
  const [form, setForm] = useState<GuardianForm>({ Name: '', Relation: '', CustomeRelation: null });
  const [isNameLeft, setIsNameLeft] = useState(false);
  const [isChecked, setIsChecked] = useState(false);
  const sight = useFieldInSight();
  const hasName = Boolean(form.Name.trim());
  const hasRelation = form.Relation !== '';
  const goOn = () => {
    vibrate();
    setIsChecked(true);
    if (hasName && hasRelation) next(form);
  };
  return (
    <GuardianPage
      title={strings.guardianInfo}
      description={strings.guardianInfoDesc}
      barIndex={barIndex}
      onNext={goOn}
      sight={sight}
    >
      <AppInput
        label={strings.nameTitle}
        placeholder={strings.familyMemeberName}
        value={form.Name}
        onChangeText={(Name) => setForm((before) => ({ ...before, Name }))}
        onEndEditing={() => setIsNameLeft(true)}
        // A browser would fill in the patient's own name.
        autoComplete="off"
        error={(isNameLeft || isChecked) && !hasName ? strings.required : undefined}
        containerStyle={styles.name}
      />
      <View style={styles.relation}>
        <NewMemberRelation
          value={form.Relation}
          writeRelationText={form.CustomeRelation ?? ''}
          setValue={(field: keyof GuardianForm, value: RelationValue) =>
            setForm((before) => ({ ...before, [field]: value }))
          }
          ScrollRefToEnd={() => sight.scroller.current?.scrollToEnd()}
        />
        {isChecked && !hasRelation ? (
          <AppText role="alert" look="text" variant="redBackground">
            {strings.required}
          </AppText>
        ) : null}
      </View>
    </GuardianPage>
  );
}

interface AddDuardiantContaxtProps {
  isActive: boolean;
  next: (guardianMobile: string, countryCode: string) => void;
  isLoading: boolean;
  barIndex: number;
}

/** Where the guardian can be reached. */
function AddDuardiantContaxt({ isActive, next, isLoading, barIndex }: AddDuardiantContaxtProps) {
  const [country, setCountry] = useState(saudiArabia);
  const [number, setNumber] = useState('');
  const [error, setError] = useState('');
  const field = useRef<TextInput>(null);
  useFocusWhenActive(field, isActive);

  const [callingCode = ''] = country.callingCode;
  const goOn = () => {
    // The Enter key comes here too, even while the button can't be pressed.
    if (isLoading) return;
    vibrate();
    const checked = checkMobile(number, callingCode);
    setNumber(checked.mobile);
    setError(checked.error);
    if (!checked.error) next(checked.mobile, callingCode);
  };
  return (
    <GuardianPage
      title={strings.communicationsWithGuardian}
      barIndex={barIndex}
      isLoading={isLoading}
      onNext={goOn}
      sight={useFieldInSight()}
    >
      <View>
        <OtherNumberField
          ref={field}
          country={country}
          onCountry={setCountry}
          placeholder={strings.mobileNumber}
          number={number}
          onNumber={setNumber}
          error={error}
          onError={setError}
          onSubmit={goOn}
        />
      </View>
    </GuardianPage>
  );
}

interface GuardianPageProps {
  title: string;
  description?: string;
  /** How far the patient has come, of 3. */
  barIndex: number;
  isLoading?: boolean;
  onNext: () => void;
  sight: ReturnType<typeof useFieldInSight>;
  children: ReactNode;
}

/** A question of the guardian sheet. The way on stays in sight below it. */
function GuardianPage(props: GuardianPageProps) {
  const { title, description, barIndex, isLoading, onNext, sight, children } = props;
  return (
    <View style={styles.page}>
      <ScrollView
        ref={sight.scroller as never}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.page}
      >
        <View ref={sight.contents} {...hiddenFromRecordings} style={styles.form}>
          <View style={styles.heading}>
            <AppText accessibilityRole="header" look="subject">
              {title}
            </AppText>
            {description ? (
              <AppText look="text" variant="GrayBase">
                {description}
              </AppText>
            ) : null}
          </View>
          {children}
        </View>
      </ScrollView>
      <ProgressLine label={strings.personalAcknowledgment} progress={barIndex / 3} />
      <Row justifyContent="flex-end" style={styles.action}>
        <ActionButton
          btnText={strings.next}
          isLoading={isLoading}
          onPress={onNext}
          btnStyle={styles.button}
        />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  name: { marginBottom: 0 },
  relation: { gap: down.close },
  page: { flex: 1 },
  form: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  heading: { gap: down.tight },
  action: { paddingHorizontal: across.edge, paddingVertical: down.edge },
  button: { minWidth: width(160) },
});
