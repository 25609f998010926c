import { useIsFocused } from '@react-navigation/native';
import { useAfter } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { type CourseSubscriptionRecord, type ShownCourse, useAddCourseReview } from '@/server/courses';
import { RatingSheet } from '@/shared/stars/RatingSheet';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';

/** Milliseconds before the sheet opens, because the patient is only just coming back from the last film. */
const PAUSE = 1000;

interface CourseRateModalProps {
  course: ShownCourse;
  subscription: CourseSubscriptionRecord | undefined;
  /** Called when the rating has arrived. */
  onRateSuccess?: () => void;
  /** Called once the sheet is gone. */
  onCloseModal?: () => void;
  /** Receives how far the sheet is open. */
  translateYModal: ReportHolder;
}

/** Asks a patient who has seen the whole course how it was, as long as they haven't said it. */
export function CourseRateModal(props: CourseRateModalProps) {
  const { course, subscription, onRateSuccess, onCloseModal, translateYModal } = props;
  const review = useAddCourseReview();
  const sheet = useQueuedSheet<string>();
  const isFocused = useIsFocused();
  const unrated = subscription?.isFinished && !subscription.rate ? subscription._id : '';
  useAfter(unrated && isFocused ? PAUSE : undefined, () => {
    // The patient may only have been away, and still be writing.
    if (!sheet.visible) sheet.open(unrated);
  });
  return (
    <RatingSheet
      state={{
        ...sheet,
        onCloseAnimationFinished() {
          sheet.onCloseAnimationFinished();
          onCloseModal?.();
        },
      }}
      subject={`course ${course._id}`}
      title={strings.courseRate}
      question={strings.courseRateQuestion}
      onSend={(courseSubscriptionId, { rate, comment }) =>
        review.mutateAsync({ courseId: course._id, courseSubscriptionId, rate, comment })
      }
      onSent={() => onRateSuccess?.()}
      animatedValue={translateYModal}
    />
  );
}
