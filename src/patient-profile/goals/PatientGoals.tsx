import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { patientProfileEvents } from '@/foundation/analytics/events/patient-profile';
import { vibrate } from '@/foundation/constants';
import { signedInPatient } from '@/foundation/here';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { keepUnsaved, leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { supportMessaging } from '@/platform/sinks';
import { hideSplash } from '@/platform/splash';
import { localText } from '@/server/app-types';
import { updateStoredPatient, useFindPatientGools, useSetPatientHook } from '@/server/patient';
import { PageContainer } from '@/shared/questions/QuestionPages';
import { identifyPatient } from '@/sign-in';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { useSaveProblem } from '../answers/use-save-problem';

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
    if (!isSaved) return;
    // This screen is taken apart a moment after it has gone, and a reload before that would open it once more.
    keepUnsaved('patient-goals', undefined);
    // The patient may have gone on without waiting.
    if (navigation.isFocused()) navigation.goBack();
  };

  const hasFailed = isError || isPaused;
  const isWaiting = isLoading && !hasFailed;
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <View style={styles.page}>
        <PageContainer>
          <View style={styles.heading}>
            <AppText accessibilityRole="header" aria-level={1} look="headline" strong>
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

/** Either the ids of goals from the list, or one other goal in words. */
type ChosenGoals = { goals: string[] } | { otherGoals: string };

/** Saves what the patient wants to work on, and tells whether that worked. A second press does nothing. */
function useSaveGoals(onFailure: (failure: unknown) => void) {
  const { mutateAsync } = useSetPatientHook();
  const [isSaving, setIsSaving] = useState(false);

  const save = async (BODY: ChosenGoals): Promise<boolean> => {
    const session = store.getState().auth.user;
    if (isSaving || !session) return false;
    const { id } = session.user;
    const config = { headers: { Authorization: `Bearer ${session.access_token}` } };
    setIsSaving(true);
    try {
      const [saved] = await mutateAsync({ id, BODY, config });
      keep(id, saved?.goals ?? null);
      return true;
    } catch (failure) {
      onFailure(failure);
      return false;
    } finally {
      setIsSaving(false);
    }
  };
  return { isSaving, save };
}

function keep(patientId: string, goals: string[] | null) {
  const patient = signedInPatient();
  // Ignore the reply for a patient who has signed out.
  if (patient?.id !== patientId) return;
  updateStoredPatient(patientId, { goals });
  report(patientProfileEvents.goalsSaved, { goals });
  supportMessaging.updateUser({ name: patient.name });
  identifyPatient(patient);
}

/** Stands for a goal that the list doesn't have. */
export const OTHER_GOAL = '-1';

const MOST = 3;

/** The chosen goals after a tap on one, in the order of the taps; nothing when it would be one too many. */
export function chooseGoal(chosen: string[], tapped: string): string[] | undefined {
  if (chosen.includes(tapped)) return chosen.filter((id) => id !== tapped);
  if (tapped === OTHER_GOAL) return [OTHER_GOAL];
  if (chosen.length === MOST) return undefined;
  return [...chosen.filter((id) => id !== OTHER_GOAL), tapped];
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, flex: 1 },
  heading: { gap: down.close },
  goals: { gap: down.near },
  placeholder: { borderRadius: corner.box },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
