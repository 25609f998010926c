import { type ReactNode, useState } from 'react';
import Animated, { Keyframe } from 'react-native-reanimated';
import { useAfter } from '@/foundation/here';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { formatCompactNumber } from '@/foundation/text';
import { type CommunityPost, toggleReaction } from '@/server/community';
import { addReactionIcon } from '@/ui-kit/icons/community';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { usePostLook } from './post-look';

interface EmojiesSectionProps {
  item: CommunityPost;
  showEmojiesModal: (post: CommunityPost) => void;
  /** Does something that others see. A patient who isn't a member is first asked to become one. */
  asMember: (step: () => void) => void;
}

/** How many reactions show at first. */
const FIRST = 8;

/** How members have reacted. Pressing a reaction gives it too, or takes it back. */
export function EmojiesSection({ item, showEmojiesModal, asMember }: EmojiesSectionProps) {
  const look = usePostLook();
  const { reported } = useCommunitySelector();
  const [isExpanded, setIsExpanded] = useState(false);
  const [since] = useState(Date.now);
  const given = item.reactions.filter(({ count }) => count > 0);
  const rest = given.length - FIRST;
  const veil = reported && look.veiled;

  return (
    <PlainView style={look.reactions}>
      {(isExpanded ? given : given.slice(0, FIRST)).map(({ reaction, count, isUsed }) => (
        <Touchable
          key={reaction.codePointAt(0)}
          aria-selected={isUsed}
          disabled={reported}
          activeOpacity={0.7}
          onPress={() => asMember(() => toggleReaction(item, reaction))}
          style={[look.chip, isUsed && !reported && look.used, veil]}
        >
          <Emoji reaction={reaction} rowSince={since} />
          <PlainText style={look.count}>{formatCompactNumber(count)}</PlainText>
        </Touchable>
      ))}
      {rest > 0 ? (
        <Touchable
          aria-expanded={isExpanded}
          disabled={reported}
          onPress={() => setIsExpanded(!isExpanded)}
          style={[look.chip, veil]}
        >
          <PlainText style={look.more}>
            {strings.formatString(isExpanded ? strings.fewerReactions : strings.moreReactions, {
              count: rest,
            })}
          </PlainText>
        </Touchable>
      ) : null}
      <Touchable
        aria-label={strings.addReaction}
        disabled={reported}
        activeOpacity={0.7}
        onPress={() => asMember(() => showEmojiesModal(item))}
        style={[look.chip, veil]}
      >
        <RowIcon icon={addReactionIcon} size={22} />
      </Touchable>
    </PlainView>
  );
}

/** Milliseconds that an emoji leaps. */
const LEAP = 1000;
/** Milliseconds after which a reaction that comes is news, and no longer a part of the post that is being read. */
const SETTLED = 3000;

const resting = { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] };
const pop = new Keyframe({
  0: resting,
  50: { opacity: 0.5, transform: [{ translateY: -10 }, { scale: 1.2 }] },
  100: resting,
}).duration(LEAP);

/** It leaps up when somebody has just given it. All others are plain, since there are hundreds of them. */
function Emoji({ reaction, rowSince }: { reaction: string; rowSince: number }) {
  const look = usePostLook();
  const [isNew, setIsNew] = useState(() => Date.now() - rowSince > SETTLED);
  const emoji = <PlainText style={look.reaction}>{reaction}</PlainText>;
  return isNew ? <Leap onOver={() => setIsNew(false)}>{emoji}</Leap> : emoji;
}

/** A browser leaves what has leapt without any room in its row, so the emoji is drawn plainly again afterwards. */
function Leap({ onOver, children }: { onOver: () => void; children: ReactNode }) {
  useAfter(LEAP, onOver);
  return <Animated.View entering={pop}>{children}</Animated.View>;
}
