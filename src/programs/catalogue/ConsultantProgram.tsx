import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { programItem, useConsultantProfilePrograms } from '@/server/programs';
import { LoadingCards } from '@/shared/event-card/EventItemShimmer';
import { ProgramCard } from '@/shared/program-card/ProgramCard';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';

/** The programs that a consultant leads. */
export default function ConsultantProgram() {
  const {
    consultantId,
    consultantName = '',
    noProgramSubscription,
    familyMember,
  } = useRouteParams<'consultant-programs'>();
  const programs = useConsultantProfilePrograms({ consultantId });
  return (
    <AppScreenContainer>
      <AppHeader title={strings.consultantProgram(consultantName)} />
      <PagedList
        pages={programs}
        renderItem={({ item: { id, program }, index }) => (
          <ProgramCard
            item={{ ...programItem(program), isMyProgram: true, programSubscriptionId: id, videoUri: null }}
            index={index}
            noProgramSubscription={Boolean(noProgramSubscription)}
            familyMember={familyMember}
          />
        )}
        placeholder={<LoadingCards isProgram />}
        inColumns
        hideIndicator
        contentContainerStyle={styles.list}
      />
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: across.edge, paddingTop: down.near } });
