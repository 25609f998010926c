import { StyleSheet, View } from 'react-native';
import { envConfig } from '@/foundation/env-config';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { programItem, useProgramRecord } from '@/server/programs';
import { EventItemShimmer } from '@/shared/event-card/EventItemShimmer';
import { ProgramCard } from '@/shared/program-card/ProgramCard';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Row } from '@/ui-kit/view/Row';
import { SectionTitle } from '../history/SectionTitle';

/** The program that goes with a measure. Where it can't be read, the result does without. */
export function MolProgramCard({ test }: { test: string }) {
  const { MOL_PROGRAM_ID, PSYCHOLOGICAL_PROGRAM_ID } = envConfig;
  const program = useProgramRecord(
    test === 'psychological-wellBeing-test' ? PSYCHOLOGICAL_PROGRAM_ID : MOL_PROGRAM_ID,
  );
  if (!program.data && (program.isError || program.isPaused)) return null;
  return (
    <View style={styles.section}>
      {program.data ? (
        <FadeIn duration={300}>
          <SectionTitle title={strings.recommendProgram} />
          <ProgramCard fromMol noFavoriteButton item={programItem(program.data)} />
        </FadeIn>
      ) : (
        <>
          <Row>
            <AppShimmerPlaceholder width={width(180)} height={height(20)} style={styles.title} />
          </Row>
          <EventItemShimmer isProgram />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: across.edge, paddingTop: down.apart },
  title: { borderRadius: corner.field },
});
