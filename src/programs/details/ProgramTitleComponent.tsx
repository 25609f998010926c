import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { Fact } from '@/shared/card-facts';
import { mileStonesSVG, usersIcon } from '@/shared/program-card/icons';
import { getProgramUsersCountLabel } from '@/shared/program-card/users-count';
import { Row } from '@/ui-kit/view/Row';
import { useProgramDetailsContext } from '../contexts';

/** On the title's card: how long the program is, and how many have joined it. */
export function ProgramTitleComponent() {
  const program = useProgramDetailsContext({ onlyProgram: true });
  const users = getProgramUsersCountLabel(program?.distinctSubscribersCount, useRtl());
  const { mileStonesLabel } = program ?? {};
  return (
    <Row style={styles.facts}>
      {mileStonesLabel ? <Fact icon={mileStonesSVG} text={mileStonesLabel} /> : null}
      {users ? <Fact icon={usersIcon} text={users} /> : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  facts: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.tight },
});
