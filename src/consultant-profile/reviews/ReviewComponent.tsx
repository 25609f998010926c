import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import {
  type ConsultantReview,
  consultantReviewsKey,
  switchLike,
  translateReview,
} from '@/server/consultants';
import { writeErrorText } from '@/server/failures';
import { useServerMutation } from '@/server/query';
import { useGuestStep } from '@/shared/guest-step';
import { useReviewLook } from '@/shared/reviews/review-look';
import { ReviewComment, ReviewHead } from '@/shared/reviews/ReviewParts';
import { TranslatedText } from '@/shared/TranslatedText';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { likeIcon } from './icons';

interface ReviewComponentProps {
  item: ConsultantReview;
  /** Has no line below. */
  isLastItem?: boolean;
  /** In the sheet with all reviews, where the date stands in place of the stars. */
  inModal?: boolean;
}

/** What one patient says of a consultant. */
export function ReviewComponent({ item, isLastItem = false, inModal = false }: ReviewComponentProps) {
  const look = useReviewLook();
  return (
    <PlainView style={[look.review, isLastItem ? null : look.line]}>
      <ReviewHead name={item.patientName} date={item.date} rate={inModal ? undefined : item.rate} />
      <TranslatedText
        text={item.details.trim()}
        translate={() => translateReview(item.details.trim())}
        styleOf={() => look.words}
      />
      <LikeButton review={item} />
      {item.adminReply ? <ReviewComment comment={item.adminReply} /> : null}
    </PlainView>
  );
}

/** Likes a review and says how many do. */
function LikeButton({ review }: { review: ConsultantReview }) {
  const { liked, likesCount } = review;
  const look = useReviewLook();
  const problem = useSheet<string>();
  const { mutate, isLoading } = useServerMutation({ mutationFn: switchLike });
  const [likes, setLikes] = useState(0);

  // What was wanted at the press: a patient who has signed in since may like the review already.
  const press = useGuestStep((isWanted: boolean) => {
    // A second request would take the place of the first one, and hide its failure.
    if (isLoading || liked === isWanted) return;
    if (isWanted) setLikes(likes + 1);
    mutate(review, { onError: (failure) => problem.open(writeErrorText(failure)) });
  }, consultantReviewsKey());

  const color = liked ? 'BlueBase' : 'GrayBase';
  return (
    <>
      <Touchable
        onPress={() => press(!liked)}
        activeOpacity={0.7}
        hitSlop={across.close}
        aria-label={`${strings.like} ${likesCount}`}
        aria-selected={liked}
        style={[styles.button, look.atStart]}
      >
        <PlainView style={look.control}>
          <PlainView style={styles.icon}>
            {likes > 0 && liked ? <Burst key={likes} /> : null}
            <RowIcon icon={likeIcon} size={20} color={color} />
          </PlainView>
          <Count value={likesCount} isLiked={liked} />
        </PlainView>
      </Touchable>
      <ErrorWindow state={problem} />
    </>
  );
}

/** A new figure comes from below when it is higher, and from above when it is lower. */
function Count({ value, isLiked }: { value: number; isLiked: boolean }) {
  const look = useReviewLook();
  const colors = useColors();
  const [shown, setShown] = useState<{ value: number; motion?: object }>({ value });
  if (shown.value !== value) setShown({ value, motion: value > shown.value ? moving.up : moving.down });
  const figure = (
    <PlainText style={[look.link, { color: isLiked ? colors.BlueBase : colors.GrayBase }]}>{value}</PlainText>
  );
  if (!shown.motion) return figure;
  return (
    <Moved key={value} motion={shown.motion}>
      {figure}
    </Moved>
  );
}

function Moved({ motion, children }: { motion: object; children: ReactNode }) {
  const still = useReducedMotion();
  return <Animated.View style={still ? null : motion}>{children}</Animated.View>;
}

/** Eight short rays fly off the icon. */
function Burst() {
  const { BlueBase: backgroundColor } = useColors();
  const still = useReducedMotion();
  if (still) return null;
  return (
    <View aria-hidden style={styles.burst}>
      {Array.from({ length: 8 }, (_, at) => (
        <View key={at} style={[styles.direction, { transform: [{ rotate: `${at * 45}deg` }] }]}>
          <Animated.View style={[styles.ray, { backgroundColor }, moving.ray]} />
        </View>
      ))}
    </View>
  );
}

const arrival = (from: number) => ({
  animationName: css.keyframes({
    from: { opacity: 0, transform: [{ translateY: from }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  }),
  animationDuration: '250ms' as const,
});

const moving = css.create({
  up: arrival(10),
  down: arrival(-10),
  ray: {
    animationName: css.keyframes({
      from: { opacity: 0, transform: [{ translateY: 0 }] },
      '10%': { opacity: 1 },
      '90%': { opacity: 1 },
      to: { opacity: 0, transform: [{ translateY: -7 }] },
    }),
    animationDuration: '450ms',
    animationFillMode: 'both',
  },
});

const styles = StyleSheet.create({
  button: { marginTop: down.near },
  icon: { position: 'relative' },
  burst: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  direction: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  ray: { position: 'absolute', top: -width(7), width: 1.5, height: width(6), borderRadius: 1 },
});
