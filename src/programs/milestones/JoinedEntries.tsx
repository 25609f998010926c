import { strings } from '@/foundation/strings';
import { type ShownMilestone } from '@/server/programs';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { CompletedIcon } from './CompletedIcon';
import { quizIcon, sessionIcon, trackIcon } from './icons';
import { MileStoneStages } from './MileStoneStages';
import { type MilestoneItem } from './use-milestone-items';

interface JoinedEntriesProps {
  stage: ShownMilestone;
  /** Opens what was pressed: the screen's `onMileStonePress`. */
  onPress: (item: MilestoneItem) => void;
  /** The session that is about to open. */
  openingId: string | undefined;
  /** A session of which only the follow-up is left counts as done. */
  isFollowUpDone?: boolean;
  /** Whether a line sets off the first entry too. */
  hasLineAbove?: boolean;
}

/** What a stage of a joined program holds, in the order in which it is done. */
export function JoinedEntries(props: JoinedEntriesProps) {
  const { stage, onPress, openingId, isFollowUpDone = false, hasLineAbove = false } = props;
  const { appointments, quizzes, audio } = stage;
  return (
    <>
      {appointments.map(({ appointmentId, status, completed, dateLabel, uniqueID }, at) => (
        <MileStoneStages
          key={appointmentId}
          icon={sessionIcon}
          title={`${strings.sessionNumber} ${at + 1}`}
          time={dateLabel}
          uniqueID={uniqueID}
          hasLineAbove={hasLineAbove || at > 0}
          end={
            appointmentId === openingId ? (
              <AppSpinner size={24} />
            ) : (
              <CompletedIcon completed={completed || (isFollowUpDone && status === 'follow-up')} />
            )
          }
          onPress={() => onPress({ kind: 'appointment', appointmentId })}
        />
      ))}
      {quizzes.map(({ quiz, completed }, at) => (
        <MileStoneStages
          key={quiz._id}
          icon={quizIcon}
          title={quiz.name}
          hasLineAbove={hasLineAbove || appointments.length + at > 0}
          end={<CompletedIcon completed={completed} />}
          onPress={() => onPress({ kind: 'quizzes', quizId: quiz._id, mileStoneId: stage._id })}
        />
      ))}
      {audio.map((audioItem, at) => (
        <MileStoneStages
          key={audioItem._id}
          icon={trackIcon}
          title={audioItem.track.title}
          hasLineAbove={hasLineAbove || appointments.length + quizzes.length + at > 0}
          end={<CompletedIcon completed={audioItem.listened} />}
          onPress={() => onPress({ kind: 'meditation', audioItem })}
        />
      ))}
    </>
  );
}
