import { StyleSheet, View } from 'react-native';
import { strings } from '@/foundation/strings';
import { useConsultantProfile } from '@/server/consultants';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';

/** Stands in until the consultant has loaded, with the way back and another try. */
export function MissingProfile({ consultantId }: { consultantId: string | undefined }) {
  const { isLoading, isPaused, refetch } = useConsultantProfile(consultantId);
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <View style={styles.middle}>
        {isLoading && !isPaused ? (
          <AppSpinner />
        ) : (
          <LoadProblem
            isOffline={isPaused}
            title={strings.profileNotLoaded}
            hint={strings.listNotLoadedHint}
            onRetry={() => void refetch()}
          />
        )}
      </View>
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
