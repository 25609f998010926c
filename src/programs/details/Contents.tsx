import { StyleSheet, View } from 'react-native';
import { IsIos } from '@/foundation/constants';
import { across, corner, down } from '@/foundation/look';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { GoalItem } from '@/shared/title-page/GoalItem';
import { usePageWidth } from '@/shared/page-width';
import { PageSection } from '@/shared/title-page/PageSection';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { useProgramDetailsContext } from '../contexts';
import { exercisesIcon, meditationsIcon, sessionsIcon, stagesIcon } from './icons';

export function ProgramDescriptionComponent() {
  const text = useProgramDetailsContext({ onlyProgram: true })?.description.url;
  if (!text) return null;
  return (
    <PageSection title={strings.ProgramsDescription2}>
      <AppText look="text" textAlign={IsIos ? 'justify' : undefined}>
        {text}
      </AppText>
    </PageSection>
  );
}

/** How much of each kind the program holds. */
export function ProgramIncludesComponent() {
  const program = useProgramDetailsContext({ onlyProgram: true });
  return (
    <PageSection title={strings.programIncludes2}>
      <Row style={styles.boxes}>
        <ProgramIncludeItem svgIcon={stagesIcon} itemText={program?.mileStonesLabel} />
        <ProgramIncludeItem svgIcon={sessionsIcon} itemText={program?.sessionsLabel} />
        <ProgramIncludeItem svgIcon={exercisesIcon} itemText={program?.quizzesLabel} />
        <ProgramIncludeItem svgIcon={meditationsIcon} itemText={program?.meditationsLabel} />
      </Row>
    </PageSection>
  );
}

interface ProgramIncludeItemProps {
  svgIcon: string;
  /** Without a text the program has nothing of this kind, and there is no box. */
  itemText: string | null | undefined;
}

function ProgramIncludeItem({ svgIcon, itemText }: ProgramIncludeItemProps) {
  const { isBigScreen } = useIsBigScreen();
  const { contents } = usePageWidth();
  const inLine = isBigScreen ? 3 : 2;
  // Rounded down: if a line were a hair too long, its last box would move to the next one.
  const side = Math.floor((contents - (inLine + 1) * across.edge) / inLine);
  if (!itemText) return null;
  return (
    <Row
      borderVariant="Gray03"
      alignItems="center"
      justifyContent="center"
      style={[styles.box, { width: side }]}
    >
      <Row variant="Blue03" alignItems="center" justifyContent="center" style={styles.disc}>
        <AppIcon icon={svgIcon} />
      </Row>
      <AppText look="text" strong style={styles.boxText}>
        {itemText}
      </AppText>
    </Row>
  );
}

export function Goals() {
  const goals = useProgramDetailsContext({ onlyProgram: true })?.goals;
  if (!goals?.length) return null;
  return (
    <PageSection title={strings.programGoals}>
      <View style={styles.goals}>
        {goals.map((goal, at) => (
          <GoalItem key={at} item={goal} />
        ))}
      </View>
    </PageSection>
  );
}

const styles = StyleSheet.create({
  boxes: { flexWrap: 'wrap', gap: across.edge },
  box: { borderWidth: 1, borderRadius: corner.box, padding: across.near, gap: across.close },
  boxText: { flexShrink: 1 },
  disc: { width: width(40), height: width(40), borderRadius: width(20) },
  // Each goal has a distance above it, which the first one doesn't need.
  goals: { marginTop: -down.edge },
});
