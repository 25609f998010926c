import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { hideSplash } from '@/platform/splash';
import { localText } from '@/server/app-types';
import { useFindPatientGools } from '@/server/patient';
import { PageContainer } from '@/shared/questions/QuestionPages';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { useSaveProblem } from '../use-save-problem';
import { chooseGoal, OTHER_GOAL } from './choose-goal';
import { useSaveGoals } from './use-save-goals';

/** Asks a new patient, once, what they want to work on. The way back skips it. */
export default function PatientGoals() {
  const navigation = useRootNavigation();
  const { data: goals = [], isError, isPaused, isLoading, refetch } = useFindPatientGools();
  const [chosen, setChosen] = useState(() => leftUnsaved<string[]>('patient-goals') ?? []);
  useUnsaved('patient-goals', chosen);
  const problem = useSaveProblem();
  const { isSaving, save } = useSaveGoals(problem.tell);
  const title = strings.selectYourGools.map(({ text }) => text).join('');
  usePageTitle(title);
  useEffect(() => hideSplash(), []);

  const choose = (id: string) => {
    if (isSaving) return;
    const next = chooseGoal(chosen, id);
    if (!next) return problem.say(strings.maximumThreeGools);
    if (next.includes(id)) vibrate();
    setChosen(next);
  };

  const confirm = async () => {
    if (!chosen.length) return problem.say(strings.mustSelectChoice);
    const other = chosen.includes(OTHER_GOAL) && goals.find(({ _id }) => _id === OTHER_GOAL);
    const isSaved = await save(other ? { otherGoals: localText(other.name) } : { goals: chosen });
    // The patient may have gone on without waiting.
    if (isSaved && navigation.isFocused()) navigation.goBack();
  };

  const hasFailed = isError || isPaused;
  const isWaiting = isLoading && !hasFailed;
  return (
    <AppScreenContainer bottomInsets={useCustomInsets().bottom}>
      <AppHeader hideBorder />
      <View style={styles.page}>
        <PageContainer>
          <View style={styles.heading}>
            <AppText accessibilityRole="header" look="headline" strong>
              {strings.selectYourGools.map(({ text, color }) => (
                <AppText key={text} look="headline" strong variant={color as ColorName}>
                  {text}
                </AppText>
              ))}
            </AppText>
            <AppText look="text" variant="GrayBase">
              {strings.goalsHint}
            </AppText>
          </View>
          {goals.length ? (
            <View role="group" aria-label={title} style={styles.goals}>
              {goals.map(({ _id, name }) => (
                <ChoiceCard
                  key={_id}
                  isOneOfMany
                  label={localText(name)}
                  isChosen={chosen.includes(_id)}
                  onPress={() => choose(_id)}
                />
              ))}
            </View>
          ) : isWaiting ? (
            <View style={styles.goals}>
              {Array.from({ length: 6 }, (_, at) => (
                <AppShimmerPlaceholder key={at} height={tall.row} style={styles.placeholder} />
              ))}
            </View>
          ) : hasFailed ? (
            <LoadProblem isOffline={isPaused} onRetry={() => void refetch()} />
          ) : null}
        </PageContainer>
      </View>
      <View style={styles.footer}>
        {goals.length || isWaiting ? (
          <ActionButton btnText={strings.confirm} isLoading={isSaving} onPress={() => void confirm()} />
        ) : (
          <ActionButton kind="secondary" btnText={strings.skip} onPress={() => navigation.goBack()} />
        )}
      </View>
      {problem.window}
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, flex: 1 },
  heading: { gap: down.close },
  goals: { gap: down.near },
  placeholder: { borderRadius: corner.box },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
