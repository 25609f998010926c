/*
 * Keeps the patient's marital status and occupation and draws the two fields that change them. The
 * hook owns the answers; the form holds nothing but whether the list of jobs is open, and hands
 * each choice back through `change`. So the hook is called by a component above, which passes
 * `holder` and `change` down. Hook and form read the same option lists, which is why a value that
 * the hook lets in can also be shown as chosen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type PolicyHolder } from '@/server/insurance';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg } from '@/ui-kit/icons/arrows';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { JobsModal } from './JobsModal';
import { jobOptions, maritalStatusOptions } from './policy-holder';

/** What the insurer asks of the patient. A value that it doesn't know counts as none. */
export function usePolicyHolder(start: Partial<PolicyHolder> = {}) {
  // Compares exactly, case included: 'W' stays 'W', while 'w', an unlisted value or undefined
  // becomes ''. The assertion holds because that branch is reached only when an option equals
  // `wanted`.
  const known = (options: { value: string }[], wanted?: string) =>
    options.some(({ value }) => value === wanted) ? wanted! : '';
  // The initialiser runs on the first render alone, so a later change of `start` doesn't reach the
  // answers.
  const [holder, setHolder] = useState<PolicyHolder>(() => ({
    maritalStatus: known(maritalStatusOptions, start.maritalStatus),
    occupation: known(jobOptions, start.occupation),
  }));
  // An empty string marks an open question: 'W' with '' isn't complete, 'W' with 'student' is.
  return {
    holder,
    isComplete: Boolean(holder.maritalStatus && holder.occupation),
    // Merges into the newest state, so two changes made in one go both survive. `known` isn't
    // applied here, so callers pass values from the option lists.
    change: (part: Partial<PolicyHolder>) => setHolder((before) => ({ ...before, ...part })),
  };
}

type PolicyHolderFormProps = Pick<ReturnType<typeof usePolicyHolder>, 'holder' | 'change'>;

export function PolicyHolderForm({ holder, change }: PolicyHolderFormProps) {
  const jobs = useSheet();
  // Undefined while nothing is chosen, as no option has an empty value. The field then shows the
  // prompt in a lighter look.
  const job = jobOptions.find(({ value }) => value === holder.occupation);
  const occupation = job ? localText(job.label) : strings.selectOccupation;
  return (
    <View {...hiddenFromRecordings} style={styles.form}>
      <View accessibilityRole="radiogroup" aria-label={strings.maritalStatus} style={styles.group}>
        <AppText look="text" strong>
          {strings.maritalStatus}
        </AppText>
        {maritalStatusOptions.map(({ value, label }) => (
          <ChoiceCard
            key={value}
            label={localText(label)}
            isChosen={value === holder.maritalStatus}
            onPress={() => change({ maritalStatus: value })}
          />
        ))}
      </View>
      <View style={styles.group}>
        <AppText look="text" strong>
          {strings.occupation}
        </AppText>
        <Touchable
          activeOpacity={0.7}
          aria-label={`${occupation}, ${strings.occupation}`}
          aria-haspopup="dialog"
          onPress={() => jobs.open()}
          style={styles.target}
        >
          <Row alignItems="center" justifyContent="space-between" variant="Gray02" style={styles.field}>
            <AppText look="body" strong={Boolean(job)} variant={job ? 'BlueBase' : 'Black02'}>
              {occupation}
            </AppText>
            <AppIcon icon={DownArrowSvg} variant="GrayBase" variantType="stroke" />
          </Row>
        </Touchable>
      </View>
      {jobs.visible ? (
        <JobsModal
          state={jobs}
          selectedJob={holder.occupation}
          setSelectedJob={(value) => change({ occupation: value })}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: down.apart },
  group: { gap: down.close },
  target: { borderRadius: corner.field },
  field: { minHeight: tall.row, paddingHorizontal: across.edge, borderRadius: corner.field },
});
