import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { communityEvents } from '@/foundation/analytics/events/community';
import { notePatient, useTimer } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { across, down, tall } from '@/foundation/look';
import { useAppDispatch } from '@/foundation/store';
import { onUserHasAcceptedTerms, useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { refreshFeed, useCommunityUser, useCreatePost } from '@/server/community';
import { isUncertain } from '@/server/failures';
import { queryClient } from '@/server/query';
import { failureTeller } from '@/shared/tell-failure';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { useConnectionCheck } from '../use-connection-check';
import { InputPage } from './InputPage';
import { OptionsPage } from './OptionsPage';
import { ReportUserContent } from './ReportUserContent';
import { RulesPage } from './RulesPage';
import { SelectTopicsPage } from './SelectTopicsPage';
import { useAgreement } from './use-agreement';
import { noPost, usePostDraft } from './use-post-draft';

interface CreatePostModalProps {
  /** Of `useSheet`. */
  state: SheetState;
  /** Receives how far the sheet is open. */
  animatedValue?: ReportHolder;
}

/** Where a member writes a post. What was begun is still there when the sheet opens again. */
export function CreatePostModal({ state, animatedValue }: CreatePostModalProps) {
  const sheet = useOpenedSheet(state);
  const { reported } = useCommunitySelector();
  if (!sheet) return null;
  if (!reported) return <Writing {...{ sheet, animatedValue }} />;
  return (
    <Sheet state={sheet} animatedValue={animatedValue} title={strings.report_person_title} hidesTitle>
      <ReportUserContent />
    </Sheet>
  );
}

type WritingPage = 'rules' | 'purpose' | 'text' | 'topics';

/** Milliseconds in which one sees what was chosen. */
const SEEN = 700;

function Writing({ sheet: opened, animatedValue }: { sheet: SheetState; animatedValue?: ReportHolder }) {
  const { userHasAcceptedTerms } = useCommunitySelector();
  const { data: member } = useCommunityUser();
  const hasAccepted = userHasAcceptedTerms || Boolean(member?.hasAcceptedTerms);
  const dispatch = useAppDispatch();
  const [draft, change, currentDraft] = usePostDraft();
  // As they are when the sheet opens: a late word of the server would turn the page under the writing hand.
  const [pages] = useState<WritingPage[]>(() => [
    ...(hasAccepted || draft.hasAgreed ? [] : (['rules'] as const)),
    'purpose',
    'text',
    'topics',
  ]);
  // A patient who has begun to write sees that nothing is lost.
  const [page, setPage] = useState<WritingPage>(draft.text ? 'text' : pages[0]!);
  const at = pages.indexOf(page);
  const turn = useTimer();
  const problem = useSheet<string>();
  const { displayNoInternetModal, noInternet } = useConnectionCheck();
  const { mutateAsync: create } = useCreatePost();
  const isPosting = useLocked('community post');
  const tellAgreement = useAgreement();
  const sheet = {
    ...opened,
    onClose() {
      opened.onClose();
      if (currentDraft().hasAgreed && !hasAccepted) tellAgreement();
    },
  };

  const goTo = (next: WritingPage) => {
    turn.stop();
    setPage(next);
  };
  const back = () => {
    if (at) goTo(pages[at - 1]!);
    else sheet.onClose();
  };

  const publish = async () => {
    const { text, topic, hashtags, purpose = 'OTHER' } = currentDraft();
    const written = text.trim();
    if (!written || !topic || displayNoInternetModal()) return;
    const isSamePatient = notePatient();
    const fail = failureTeller(strings.postNotSent, problem.open);
    const readPosts = () => {
      refreshFeed();
      void queryClient.invalidateQueries({ queryKey: ['my-posts'] });
    };
    try {
      const agreed = hasAccepted ? undefined : { hasAcceptedTerms: true as const };
      await create({ text: written, topic, hashtags, purpose, ...agreed });
    } catch (failure) {
      // It may stand there, so the patient can look before sending it again.
      if (isUncertain(failure)) readPosts();
      return fail(failure);
    }
    if (!isSamePatient()) return;
    report(communityEvents.storyAdded);
    change(noPost);
    dispatch(onUserHasAcceptedTerms({ userHasAcceptedTerms: true }));
    readPosts();
    sheet.onClose();
  };

  const contents = {
    rules: (
      <RulesPage
        onAgree={() => {
          change({ hasAgreed: true });
          goTo('purpose');
        }}
      />
    ),
    purpose: (
      <OptionsPage
        purpose={draft.purpose}
        onChoose={(purpose) => {
          change({ purpose });
          turn.start(() => setPage('text'), SEEN);
        }}
      />
    ),
    text: <InputPage isFocused={page === 'text'} onTopicPress={() => goTo('topics')} />,
    topics: (
      <SelectTopicsPage
        topic={draft.topic}
        onChoose={(topic) => {
          change({ topic });
          turn.start(() => setPage('text'), SEEN);
        }}
      />
    ),
  };
  const isReady = Boolean(draft.text.trim() && draft.topic);
  return (
    <>
      <Sheet
        isTall
        isBusy={isPosting}
        state={sheet}
        title={strings.createPost}
        hidesTitle={page !== 'text'}
        onBack={back}
        end={
          page === 'text' ? (
            <ActionButton
              btnText={strings.post}
              enabled={isReady && !isPosting}
              onPress={() => void locked('community post', publish)}
              btnStyle={styles.post}
            />
          ) : undefined
        }
        animatedValue={animatedValue}
      >
        <PageRow index={at}>
          {pages.map((one) => (
            <Page key={one} isActive={one === page} takesFocus={one !== 'text'}>
              <View style={styles.page}>{contents[one]}</View>
            </Page>
          ))}
        </PageRow>
      </Sheet>
      <ErrorWindow state={problem} />
      <NoInternetModal {...noInternet} />
    </>
  );
}

const styles = StyleSheet.create({
  post: { height: tall.chip, paddingHorizontal: across.edge },
  page: { flex: 1, paddingHorizontal: across.edge, paddingTop: down.close },
});
