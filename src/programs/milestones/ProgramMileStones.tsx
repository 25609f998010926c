import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import {
  getMeditationsLabel,
  getQuizzesLabel,
  getSessionsLabel,
  type ShownMilestone,
} from '@/server/programs';
import { PageSection } from '@/shared/title-page/PageSection';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { useProgramDetailsContext } from '../contexts';
import { lockedIcon, quizIcon, sessionIcon, trackIcon } from './icons';
import { JoinedEntries } from './JoinedEntries';
import { MileStoneStages } from './MileStoneStages';
import { StageHeader } from './StageHeader';

/** The stages of a program: what each holds, and for those who have joined how far they are. */
export function ProgramMileStones() {
  const { programSubscriptionId, programQuery, programSubscriptionQuery } = useProgramDetailsContext();
  const { data: subscription, isPaused, refetch } = programSubscriptionQuery;
  const isJoined = Boolean(programSubscriptionId);
  const stages = (isJoined ? subscription : programQuery.data)?.mileStone;
  return (
    <PageSection title={strings.theMilestones}>
      {stages ? (
        <View style={styles.stages}>
          {stages.map((stage) => (
            <MileStoneItem key={stage._id} item={stage} isJoined={isJoined} />
          ))}
        </View>
      ) : (
        // Locked stages would tell patients that what they have paid for is closed.
        <LoadProblem
          isOffline={isPaused}
          title={strings.progressNotLoaded}
          hint={strings.progressNotLoadedHint}
          onRetry={() => void refetch()}
        />
      )}
    </PageSection>
  );
}

interface MileStoneItemProps {
  item: ShownMilestone;
  isJoined: boolean;
}

function MileStoneItem({ item, isJoined }: MileStoneItemProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { Gray03 } = useColors();
  return (
    <Animated.View
      // Browsers would stretch the letters during the movement.
      layout={isPhoneApp ? LinearTransition : undefined}
      style={[styles.card, { borderColor: Gray03 }]}
    >
      <StageHeader stage={item} hasRing={isJoined} isOpen={isOpen} onToggle={() => setIsOpen(!isOpen)} />
      {isOpen ? (
        <Animated.View entering={FadeInDown.duration(250)} exiting={FadeOutUp.duration(150)}>
          {isJoined ? <OwnEntries stage={item} /> : <LockedEntries stage={item} />}
        </Animated.View>
      ) : null}
    </Animated.View>
  );
}

function OwnEntries({ stage }: { stage: ShownMilestone }) {
  const { onMileStonePress, openingId } = useProgramDetailsContext();
  return (
    <JoinedEntries
      stage={stage}
      onPress={onMileStonePress}
      openingId={openingId}
      isFollowUpDone
      hasLineAbove={!stage.appointments.length}
    />
  );
}

/** How much of each kind waits for those who join. */
function LockedEntries({ stage }: { stage: ShownMilestone }) {
  const counts = [
    { icon: sessionIcon, title: getSessionsLabel([stage]) },
    { icon: quizIcon, title: getQuizzesLabel([stage]) },
    { icon: trackIcon, title: getMeditationsLabel([stage]) },
  ];
  return counts.map(({ icon, title }) =>
    title ? (
      <MileStoneStages
        key={icon}
        icon={icon}
        title={title}
        hasLineAbove
        end={<AppIcon icon={lockedIcon} />}
      />
    ) : null,
  );
}

const styles = StyleSheet.create({
  stages: { gap: down.near },
  card: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge, overflow: 'hidden' },
});
