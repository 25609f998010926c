import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, width } from '@/foundation/sizing';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type GuideAnswers, useFindConsultantsGuide } from '@/server/consultants';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';
import { AppText } from '@/ui-kit/text/AppText';
import { ALL_ANSWERED, useKeptAnswers } from '../kept-answers';
import { ConsultantGuideContents } from './ConsultantGuideContents';

/** Whom the answers lead to. The questions are over: the way back passes them by. */
export default function ConsultantGuide() {
  const navigation = useRootNavigation();
  const leave = () => navigation.popToTop();
  useBackKey(true, leave);
  return (
    <AppScreenContainer>
      <AppHeader title={strings.consultantGuide} action={leave} />
      <ConsultantGuideHOC />
    </AppScreenContainer>
  );
}

/** Nobody should have to wonder whether the search has really looked. */
const LAST_LOOK = 400;

function ConsultantGuideHOC() {
  const { key } = useRoute();
  const params = useRouteParams<'consultant-guide'>();
  // Starting over empties the store while this guide still stands behind the questions.
  const [answers] = useState<GuideAnswers>(() => {
    if (params.isFromSessionsFlowB) return params;
    const { mainClinics, subClinics } = params;
    return { ...store.getState().filtrationQuestions, mainClinics, subClinics };
  });
  useKeptAnswers({ answers, index: ALL_ANSWERED }, params.isFromSessionsFlowB ? params : undefined);
  const { data: consultants, isError, isPaused, refetch } = useFindConsultantsGuide(key, answers);

  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    if (!consultants) return undefined;
    const timer = setTimeout(() => setIsReady(true), LAST_LOOK);
    return () => clearTimeout(timer);
  }, [consultants]);

  if (consultants && isReady) return <ConsultantGuideContents consultants={consultants} {...params} />;
  if (isError || isPaused) {
    return (
      <LoadProblem
        isOffline={isPaused}
        onRetry={() => void refetch()}
        title={strings.guideNotLoaded}
        hint={strings.guideNotLoadedHint}
      />
    );
  }
  return <ConsultantGuidLoading />;
}

function ConsultantGuidLoading() {
  return (
    <View aria-live="polite" style={styles.search}>
      <View style={styles.pulse}>
        <AppSpinner size={122} />
      </View>
      <AppText look="headline" weight="700" textAlign="center">
        {strings.consultantSearchTitle}
      </AppText>
      <AppText look="text" variant="GrayBase" textAlign="center" style={styles.details}>
        {strings.consultantSearchDetails}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  search: {
    ...phoneWidth,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: width(52),
  },
  pulse: { width: width(122), height: width(122), justifyContent: 'center', marginBottom: down.edge },
  details: { marginTop: down.close, paddingHorizontal: across.tight },
});
