import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { insuranceEvents } from '@/foundation/analytics/events/insurance';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { failureIcon, linkingBanner } from '../icons';
import { SupportedInsurers } from '../insurers';
import { ChoicesModal } from './ChoicesModal';
import { PolicyHolderForm } from './PolicyHolderForm';
import { TermsModal } from './TermsModal';
import { useIsLinking, useLinking } from './use-linking';

interface AddInsuranceModalProps {
  /** Of `useSheet`. */
  state: SheetState & { visible: boolean };
  /** Receives how far the sheet is open, for the page behind it. */
  translateYModal?: SharedValue<number>;
}

/** Links the patient's policy: what it is for, two answers for the insurer, and how it ended. */
export const AddInsuranceModal = (props: AddInsuranceModalProps) =>
  props.state.visible ? <OpenedModal {...props} /> : null;

function OpenedModal({ state, translateYModal }: AddInsuranceModalProps) {
  // A patient who closed the sheet while the insurer was being asked goes on waiting when it is opened again.
  const isLinking = useIsLinking();
  const [page, setPage] = useState(isLinking ? 1 : 0);
  return (
    <Sheet
      isTall
      state={state}
      title={strings.linkInsurance}
      hidesTitle={page === 2}
      animatedValue={translateYModal}
    >
      <Content page={page} setPage={setPage} onClose={state.onClose} />
    </Sheet>
  );
}

interface ContentProps {
  page: number;
  setPage: (page: number) => void;
  onClose: () => void;
}

function Content({ page, setPage, onClose }: ContentProps) {
  const [selectedSystemType, setSelectedSystemType] = useState(1);
  const [outcome, setOutcome] = useState<{ isSuccess: boolean; errorMessage?: string }>();
  const finish = (isSuccess: boolean, errorMessage?: string) => {
    report(isSuccess ? insuranceEvents.successShown : insuranceEvents.failureShown);
    setOutcome({ isSuccess, errorMessage });
    setPage(2);
  };
  return (
    <PageRow index={page}>
      <Page isActive={page === 0} takesFocus>
        <FirstPage
          onBack={onClose}
          onAdd={(systemType) => {
            setSelectedSystemType(systemType);
            setPage(1);
          }}
        />
      </Page>
      <Page isActive={page === 1} takesFocus>
        <OptionsPage selectedSystemType={selectedSystemType} onBack={() => setPage(0)} onAdd={finish} />
      </Page>
      <Page isActive={page === 2} takesFocus>
        {outcome ? <SecondPage {...outcome} goBack={() => setPage(0)} goNext={onClose} /> : null}
      </Page>
    </PageRow>
  );
}

/** The one kind of policy that can be looked up so far. */
const SYSTEM_TYPE = 1;

interface FirstPageProps {
  onBack: () => void;
  onAdd: (systemType: number) => void;
}

function FirstPage({ onBack, onAdd }: FirstPageProps) {
  const terms = useSheet();
  const goOn = () => onAdd(SYSTEM_TYPE);
  return (
    <>
      <ScrollView contentContainerStyle={styles.contents}>
        <View style={styles.banner}>
          <AppIcon icon={linkingBanner} width={width(382)} height={width(220)} />
        </View>
        <View style={styles.words}>
          <AppText look="subject" accessibilityRole="header">
            {strings.linkInsuranceHeading}
          </AppText>
          <AppText look="text" variant="Black02">
            {strings.linkInsuranceHow}
          </AppText>
        </View>
        <View style={styles.words}>
          <AppText look="text" strong>
            {strings.supportedInsurers}
          </AppText>
          <SupportedInsurers />
        </View>
        <AppText look="note" variant="Black02" accessibilityRole="link" onPress={() => terms.open()}>
          {strings.formatString(strings.linkInsuranceTerms, {
            terms: (
              <AppText key="terms" look="note" variant="BlueBase" style={styles.link}>
                {strings.termsAndConditions4}
              </AppText>
            ),
          })}
        </AppText>
      </ScrollView>
      <Footer quiet={strings.close} onQuiet={onBack}>
        <ActionButton btnText={strings.continue} onPress={goOn} btnStyle={styles.main} />
      </Footer>
      <TermsModal
        state={terms}
        onAgree={() => {
          terms.close();
          goOn();
        }}
      />
    </>
  );
}

interface OptionsPageProps {
  selectedSystemType: number;
  onBack: () => void;
  onAdd: (isSuccess: boolean, message?: string) => void;
}

function OptionsPage({ selectedSystemType, onBack, onAdd }: OptionsPageProps) {
  const linking = useLinking({ selectedSystemType, onAdd });
  const { holder, change, isComplete, submit, choices, isLoading } = linking;
  return (
    <>
      <ScrollView contentContainerStyle={styles.contents}>
        <PolicyHolderForm holder={holder} change={change} />
      </ScrollView>
      <Footer quiet={strings.back} onQuiet={onBack}>
        <ActionButton
          btnText={strings.add}
          enabled={isComplete}
          isLoading={isLoading}
          onPress={() => submit()}
          btnStyle={styles.main}
        />
      </Footer>
      {choices.visible ? <ChoicesModal state={choices} isLoading={isLoading} submit={submit} /> : null}
    </>
  );
}

interface SecondPageProps {
  isSuccess: boolean;
  errorMessage?: string;
  goBack: () => void;
  goNext: () => void;
}

function SecondPage({ isSuccess, errorMessage, goBack, goNext }: SecondPageProps) {
  const [title, text] = isSuccess
    ? [strings.verificationSuccessfully, strings.successfullyAddedInsurance]
    : [strings.verificationFailure, errorMessage ?? strings.verificationFailureMessage];
  return (
    <>
      <ScrollView contentContainerStyle={styles.result}>
        {isSuccess ? <SuccessLottie /> : <AppIcon icon={failureIcon} size={108} />}
        <AppText look="headline" textAlign="center" accessibilityRole="header">
          {title}
        </AppText>
        <AppText
          {...hiddenFromRecordings}
          look="text"
          variant="Black02"
          textAlign="center"
          role="status"
          aria-live="polite"
          style={styles.reason}
        >
          {text}
        </AppText>
      </ScrollView>
      <View style={styles.footer}>
        <ActionButton
          btnText={isSuccess ? strings.continue : strings.verifyAgain}
          onPress={isSuccess ? goNext : goBack}
          btnStyle={styles.main}
        />
      </View>
    </>
  );
}

interface FooterProps {
  /** The way back, in words. */
  quiet: string;
  onQuiet: () => void;
  children: ReactNode;
}

const Footer = ({ quiet, onQuiet, children }: FooterProps) => (
  <VariantView borderVariant="Gray03" style={[styles.footer, styles.border]}>
    <Row alignItems="center" justifyContent="space-between" style={styles.buttons}>
      <Touchable activeOpacity={0.7} onPress={onQuiet} style={styles.quiet}>
        <AppText look="text" variant="Black02">
          {quiet}
        </AppText>
      </Touchable>
      {children}
    </Row>
  </VariantView>
);

const styles = StyleSheet.create({
  contents: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  banner: { alignSelf: 'center', borderRadius: corner.box, ...clipped },
  words: { gap: down.close },
  link: { textDecorationLine: 'underline' },
  result: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.close,
    paddingHorizontal: across.edge,
  },
  reason: { maxWidth: 322 },
  footer: { paddingHorizontal: across.edge, paddingVertical: down.edge },
  border: { borderTopWidth: 1 },
  buttons: { gap: across.edge },
  quiet: { minHeight: TOUCH, minWidth: TOUCH, justifyContent: 'center' },
  main: { flexGrow: 1, maxWidth: '100%' },
});
