import { useConsultantProfileContext } from '@/foundation/contexts';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { useConsultantProfilePrograms } from '@/server/programs';
import { programContent } from './content-items';
import { ContentList } from './ContentList';

/** The consultant's programs on the profile. */
export function ConsultantProfileProgramsListHOC({ consultantId }: { consultantId: string }) {
  const { consultant } = useConsultantProfileContext();
  const { data, isLoading, isError } = useConsultantProfilePrograms({ consultantId });
  return (
    <ContentList
      title={strings.programs}
      data={data?.map(programContent)}
      loading={isLoading && !isError}
      onPress={({ id }) => navigate('program-details', { programId: id })}
      seeMoreAction={() =>
        navigate('consultant-programs', {
          consultantId,
          consultantName: localText(consultant?.nameV2),
          noProgramSubscription: true,
        })
      }
    />
  );
}
