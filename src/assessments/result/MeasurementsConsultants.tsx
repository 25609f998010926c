import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useFindCommunityConsultantsGuide } from '@/server/community';
import { type ConsultantRecord } from '@/server/consultants';
import { CommunityConsultantsList } from '@/shared/consultant-guide/CommunityConsultantsList';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SectionTitle } from '../history/SectionTitle';

/** Whom the patient can talk to about a result. Where nobody can be found, the result does without. */
export function MeasurementsConsultantsController() {
  const { data, isLoading, isError, isPaused } = useFindCommunityConsultantsGuide({ limit: 5 });
  const isMissing = data ? !data.length : isError || isPaused;
  return isMissing ? null : <MeasurementsConsultantList data={data} isLoading={isLoading} />;
}

interface MeasurementsConsultantListProps {
  data: ConsultantRecord[] | undefined;
  isLoading: boolean;
}

const MeasurementsConsultantList = ({ data, isLoading }: MeasurementsConsultantListProps) => (
  <View style={styles.section}>
    <View style={styles.title}>
      <SectionTitle title={strings.bookSessionWithConsultant} />
    </View>
    {isLoading ? <AppSpinner /> : <CommunityConsultantsList data={data} isLoading={false} />}
  </View>
);

const styles = StyleSheet.create({
  section: { paddingTop: down.apart, gap: down.near },
  title: { paddingHorizontal: across.edge },
});
