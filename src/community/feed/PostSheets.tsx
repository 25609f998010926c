import { strings } from '@/foundation/strings';
import { HalvioPlusOfferModal } from '@/membership/offer';
import { type CommunityPost } from '@/server/community';
import { useHalvioPlusSubscription } from '@/server/membership';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { useMemberStep } from '../member-step';
import { useConnectionCheck } from '../use-connection-check';
import { type PostCardActions } from './CommunityPostCard';
import { EmojiesModal } from './EmojiesModal';

/**
 * What the cards of a screen open: all emojis, and what a member's mark means.
 *
 *   const { card, sheets } = usePostSheets();
 *   <CommunityPostCard item={post} {...card} />
 *   <PostSheets {...sheets} />
 */
export function usePostSheets() {
  const emojis = useSheet<CommunityPost>();
  const offer = useSheet();
  const problem = useSheet();
  const { displayNoInternetModal, noInternet } = useConnectionCheck();
  // Without a connection a reaction would show for a moment and then go without a word.
  const asMember = useMemberStep((step: () => void) => {
    if (!displayNoInternetModal()) step();
  });
  return {
    card: {
      showEmojiesModal: (post: CommunityPost) => emojis.open(post),
      showHalvioPlusModal: () => offer.open(),
      asMember,
      onConsultantFailure: () => problem.open(),
    } satisfies PostCardActions,
    sheets: { emojis, offer, problem, noInternet },
  };
}

type PostSheetsProps = ReturnType<typeof usePostSheets>['sheets'];

export function PostSheets({ emojis, offer, problem, noInternet }: PostSheetsProps) {
  const { isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  return (
    <>
      <EmojiesModal state={emojis} />
      <HalvioPlusOfferModal state={offer} isHalvioPlusSubscribed={isHalvioPlusSubscribed} />
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
      <NoInternetModal {...noInternet} />
    </>
  );
}
