import { StyleSheet } from 'react-native';
import { across, down, tall } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { type ShownMilestone } from '@/server/programs';
import { mileStonesSVG } from '@/shared/program-card/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg, UpArrowSvg } from '@/ui-kit/icons/arrows';
import { ProgressRing } from '@/ui-kit/states/ProgressRing';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface StageHeaderProps {
  stage: ShownMilestone;
  /** Shows how much of the stage is done. */
  hasRing: boolean;
  isOpen: boolean;
  onToggle: () => void;
}

/** The name of a stage. A press shows or hides what it holds. */
export function StageHeader({ stage, hasRing, isOpen, onToggle }: StageHeaderProps) {
  return (
    <Touchable activeOpacity={0.7} aria-expanded={isOpen} onPress={onToggle}>
      <Row alignItems="center" style={styles.header}>
        {hasRing ? <StageRing progress={stage.progress} /> : null}
        <Row alignItems="center" style={styles.name}>
          <AppIcon icon={mileStonesSVG} size={16} />
          <AppText look="text" strong style={styles.text}>
            {stage.name.trim()}
          </AppText>
        </Row>
        <Row borderVariant="Gray03" alignItems="center" justifyContent="center" style={styles.arrow}>
          <AppIcon icon={isOpen ? UpArrowSvg : DownArrowSvg} size={20} />
        </Row>
      </Row>
    </Touchable>
  );
}

function StageRing({ progress }: { progress: number }) {
  const { BlueBase, Gray03 } = useColors();
  return (
    <ProgressRing arcs={[{ share: progress, color: BlueBase }]} rest={Gray03} size={width(40)} thickness={2}>
      {/* "100%" needs smaller letters. */}
      <AppText look={progress === 1 ? 'badge' : 'note'} weight="500" variant="Black02">
        {`${Math.round(progress * 100)}%`}
      </AppText>
    </ProgressRing>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: tall.row, paddingVertical: down.near, gap: across.near },
  name: { flex: 1, gap: across.tight },
  text: { flex: 1 },
  arrow: { width: width(28), height: width(28), borderWidth: 1, borderRadius: 6 },
});
