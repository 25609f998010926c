import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { asText } from '@/server/app-types';
import { QuestionPages } from '@/shared/questions/QuestionPages';
import { useNextStep } from '@/shared/questions/use-next-step';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Introduction } from '../answers/Introduction';
import { ProfileGate } from '../answers/ProfileGate';
import { QuestionFooter } from '../answers/QuestionFooter';
import { useAnswers } from '../answers/use-answers';
import { useAnswersProblem } from '../answers/use-save-problem';
import { askedPages, FIRST_PAGE, SUCCESS_PAGE } from './asked-pages';
import { FamilyMembersComponent } from './FamilyMembersComponent';
import { getPages } from './get-pages';
import { QuestionsPage } from './QuestionsPage';
import { type CaseStudyPage, type UpdateSelectedValues } from './types';
import { type CaseStudy, recordedAnswer, useCaseStudy, useSaveCaseStudy } from './use-case-study';

/** The case study as a screen of its own. */
export default function CaseStudyScreen() {
  const navigation = useRootNavigation();
  const { memberId } = useRouteParams<'case-study'>();
  usePageTitle(strings.caseStudy);
  return (
    <AppScreenContainer>
      <AboveKeyboard>
        <CaseStudyContent key={memberId} memberId={memberId} onClose={() => navigation.goBack()} />
      </AboveKeyboard>
    </AppScreenContainer>
  );
}

interface CaseStudyContentProps {
  /** Whom the questions are about; the patient if it is missing. It must not change while they are open. */
  memberId?: string | null;
  /** The questions stand in a sheet, which closes by itself on the phone's back key. */
  isSheet?: boolean;
  onClose: () => void;
}

/** The questions about a person's situation and family, page by page. */
export function CaseStudyContent({ memberId, isSheet = false, onClose }: CaseStudyContentProps) {
  const [about] = useState(memberId || null);
  const header = (
    <Header title={strings.caseStudy} onBack={isSheet ? undefined : onClose} onClose={onClose} />
  );
  return (
    <ProfileGate stored={useCaseStudy(about)} header={header}>
      {(study) => <Pager {...{ study, isSheet, onClose }} memberId={about} />}
    </ProfileGate>
  );
}

interface PagerProps {
  study: CaseStudy;
  memberId: string | null;
  isSheet: boolean;
  onClose: () => void;
}

const FIRST: CaseStudyPage = { id: FIRST_PAGE, questions: [] };
const SUCCESS: CaseStudyPage = { id: SUCCESS_PAGE, questions: [] };

function Pager({ study, memberId, isSheet, onClose }: PagerProps) {
  const { member, relations } = study;
  const [known, setKnown] = useState(study.values);
  const [definitions] = useState(() => getPages(member));
  const [isDone, setIsDone] = useState(false);
  const draft = useAnswers(`case study of ${memberId ?? 'the patient'}`, study.values);
  const problem = useAnswersProblem();
  const { isSaving, save } = useSaveCaseStudy(memberId);

  const selectedValues = { ...known, ...draft.answers };
  const asksBasics = Boolean(member && !member.hasBasicPatientProfileData);
  const pages = [FIRST, ...askedPages(definitions, selectedValues, asksBasics), SUCCESS];
  const last = pages.length - 1;
  const index = isDone
    ? last
    : Math.max(
        0,
        pages.findIndex(({ id }) => id === draft.page),
      );
  const page = pages[index]!;

  const show = (to: number) => {
    if (!isSaving && !isDone) draft.notePage(pages[to]!.id);
  };
  const step = useNextStep(() => show(index + 1));
  const turnTo = (to: number) => {
    step.cancel();
    show(to);
  };

  const updateSelectedValues: UpdateSelectedValues = (value, kind, key) => {
    if (isSaving) return;
    const current = { ...known, ...draft.given() }[key];
    draft.note({ [key]: recordedAnswer(current, value, kind) });
  };

  const finish = async () => {
    const answers = draft.given();
    const answersOver = draft.send();
    try {
      await save((stored) => answersOver(study.read(stored)));
    } catch (failure) {
      return problem.tell(failure);
    }
    if (problem.isGone()) return;
    setKnown({ ...known, ...answers });
    setIsDone(true);
    draft.drop();
  };
  const goOn = () => {
    if (isSaving) return;
    const { pageKey, isLastPage } = page;
    if (pageKey && !asText(selectedValues[pageKey]).trim()) return problem.say(strings.mustWriteAnswer);
    vibrate();
    if (isLastPage) void finish();
    else turnTo(index + 1);
  };

  const leave = () => {
    // The patient can leave even if a request never ends: the answers stay until they are stored.
    if (isSaving || !Object.keys(draft.given()).length) return onClose();
    showAlert(strings.exit, strings.doYoWantClose, [
      { text: strings.no, style: 'cancel' },
      {
        text: strings.yes,
        style: 'destructive',
        onPress: () => {
          draft.drop();
          onClose();
        },
      },
    ]);
  };
  useBackKey(!isSheet, leave);
  const turnBack = index ? () => turnTo(index - 1) : isSheet ? undefined : onClose;
  const back = isSaving ? onClose : turnBack;

  const drawPage = (shown: CaseStudyPage) => {
    if (shown === FIRST) return <Introduction title={strings.importanceOfCaseStudy} />;
    // The animation plays once, so the page isn't drawn before it can be seen.
    if (shown === SUCCESS) return isDone ? <SuccessPage onClose={onClose} /> : null;
    if (shown.questionKey) {
      return (
        <FamilyMembersComponent
          item={shown}
          {...{ relations, selectedValues, updateSelectedValues }}
          entered={draft.relative}
          setEntered={draft.noteRelative}
        />
      );
    }
    return (
      <QuestionsPage
        data={shown}
        {...{ selectedValues, updateSelectedValues }}
        isGoingOn={step.isPlanned}
        setPage={(goesOn) => (goesOn ? step.plan() : step.cancel())}
      />
    );
  };

  return (
    <>
      <Header
        title={member ? strings.aboutMember(member.name) : strings.caseStudy}
        onBack={isDone ? undefined : back}
        onClose={leave}
      />
      <QuestionPages pages={pages} idOf={({ id }) => id} index={index}>
        {drawPage}
      </QuestionPages>
      {isDone ? null : (
        <QuestionFooter
          progress={index / (last - 1)}
          label={page.isLastPage ? strings.saveAnswers : index ? strings.next : strings.start}
          isBusy={isSaving}
          onPress={goOn}
        />
      )}
      {problem.window}
    </>
  );
}

interface HeaderProps {
  /** Whom the questions are about. */
  title: string;
  /** Missing where there is no way back. */
  onBack?: () => void;
  onClose: () => void;
}

/** Back, whom it is about, and the way out. */
const Header = ({ title, onBack, onClose }: HeaderProps) => (
  <Row alignItems="center" justifyContent="space-between" style={styles.header}>
    <View style={styles.end}>{onBack ? <BackComponent onPress={onBack} /> : null}</View>
    <AppText
      accessibilityRole="header"
      aria-level={1}
      look="body"
      strong
      textAlign="center"
      numberOfLines={1}
      style={styles.title}
    >
      {title}
    </AppText>
    <View style={styles.end}>
      <AppPressableIcon type="close" onPress={onClose} />
    </View>
  </Row>
);

/** The answers are saved. */
const SuccessPage = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.page}>
    <SuccessNews
      title={strings.patientQusetiondSuccessfully}
      text={strings.patientQusetiondthanks}
      variant="GrayBase"
    />
    <ActionButton btnText={strings.done2} onPress={onClose} />
  </View>
);

const styles = StyleSheet.create({
  header: { paddingVertical: down.near, paddingHorizontal: across.edge, gap: across.close },
  end: { width: width(24), alignItems: 'center' },
  title: { flex: 1 },
  page: { flexGrow: 1, justifyContent: 'center', gap: down.far },
});
