import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeInDown, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { programEvents } from '@/foundation/analytics/events/programs';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { type ProgramCardItem, type ShownMilestone } from '@/server/programs';
import { ExpandIcon } from '@/ui-kit/icons/ExpandIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useMyPrograms } from '../contexts';
import { JoinedEntries } from '../milestones/JoinedEntries';
import { StageHeader } from '../milestones/StageHeader';

/** A joined program. Opened, it shows its stages, so that a session or an exercise is two taps away. */
export function MyProgramCard({ item }: { item: ProgramCardItem }) {
  const [isOpen, setIsOpen] = useState(false);
  const { WhiteBase, Gray03 } = useColors();
  const { name, programId, consultant, mileStone } = item;
  const programSubscriptionId = item.programSubscriptionId ?? undefined;
  const progress = `${item.progress}% ${strings.complete2}`;

  const open = () => {
    report(programEvents.joinedPressed, { title: name, consultantName: consultant?.name });
    navigate('program-details', { programId, programSubscriptionId });
  };
  return (
    <Animated.View
      // Browsers would stretch the letters during the movement.
      layout={isPhoneApp ? LinearTransition : undefined}
      style={[styles.card, { backgroundColor: WhiteBase, borderColor: Gray03 }]}
    >
      <Row alignItems="center" style={styles.head}>
        <Touchable activeOpacity={0.7} onPress={open} style={styles.names}>
          <AppText look="body" strong>
            {name}
          </AppText>
          <AppText look="note" variant="Black02">
            {item.mileStonesLabel ? `${item.mileStonesLabel} - ${progress}` : progress}
          </AppText>
        </Touchable>
        <ExpandIcon isOpen={isOpen} setIsOpen={setIsOpen} />
      </Row>
      {isOpen ? (
        <Animated.View entering={FadeInDown.duration(250)} exiting={FadeOutUp.duration(150)}>
          <VariantView variant="Gray02" style={styles.line} />
          {consultant ? (
            <Row alignItems="center" style={styles.consultant}>
              <ImageWithBlurhash
                imageUri={consultant.image ?? undefined}
                blurhash={consultant.profile_image_hash}
                imageStyle={styles.face}
              />
              <AppText look="text" style={styles.name}>
                {consultant.name}
              </AppText>
            </Row>
          ) : null}
          {mileStone.map((stage, at) => (
            <MilestoneItem key={stage._id} stage={stage} index={at} item={item} />
          ))}
        </Animated.View>
      ) : null}
    </Animated.View>
  );
}

interface MilestoneItemProps {
  stage: ShownMilestone;
  /** The place among the stages. */
  index: number;
  /** The program that it belongs to. */
  item: ProgramCardItem;
}

function MilestoneItem({ stage, index, item }: MilestoneItemProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { onMileStonePress, openingId } = useMyPrograms();
  const { program, consultant } = item;
  const joined = {
    programSubscriptionId: item.programSubscriptionId ?? '',
    consultantId: consultant?._id,
    program: { id: program._id, name: program.name.ar, price: program.price },
  };
  return (
    <VariantView borderVariant="Gray03" style={index > 0 && styles.lined}>
      <StageHeader stage={stage} hasRing isOpen={isOpen} onToggle={() => setIsOpen(!isOpen)} />
      {isOpen ? (
        <Animated.View entering={FadeInDown.duration(250)} exiting={FadeOutUp.duration(150)}>
          <VariantView variant="Gray02" style={styles.line} />
          <JoinedEntries
            stage={stage}
            onPress={(entry) => onMileStonePress(entry, joined)}
            openingId={openingId}
          />
        </Animated.View>
      ) : null}
    </VariantView>
  );
}

const FACE = width(32);

const styles = StyleSheet.create({
  card: {
    ...phoneWidth,
    borderWidth: 1,
    borderRadius: corner.box,
    paddingHorizontal: across.edge,
    overflow: 'hidden',
  },
  head: { gap: across.edge },
  names: { flex: 1, paddingVertical: down.edge, gap: down.tight },
  line: { height: 1 },
  consultant: { paddingVertical: down.near, gap: across.close },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
  name: { flex: 1 },
  lined: { borderTopWidth: 1 },
});
