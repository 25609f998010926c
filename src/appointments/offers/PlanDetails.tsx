/*
 * Lists labelled texts of a recommendation, first those of the caller and then the consultant's
 * three, and leaves out the ones without text.
 */
import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';

type Written = { additionalDetails?: string; treatmentDetails?: string; treatmentPlanGoal?: string };

/** What the consultant has written to a recommendation; `before` stands above it. */
export function PlanDetails({
  plan,
  before = [],
}: {
  plan: Written;
  before?: [label: string, text: string][];
}) {
  const facts = [
    ...before,
    [strings.additionalDetails, plan.additionalDetails],
    [strings.treatmentDetails, plan.treatmentDetails],
    [strings.treatmentGoal, plan.treatmentPlanGoal],
  ];
  // The label is also the key, so a label in `before` mustn't repeat another one. The result is a
  // bare array without a wrapper, which leaves the space between the facts to the parent.
  return facts.map(([label, text]) =>
    text ? (
      <View key={label} style={styles.fact}>
        <AppText look="text" strong>
          {label}
        </AppText>
        <AppText look="text" variant="GrayBase">
          {text}
        </AppText>
      </View>
    ) : null,
  );
}

const styles = StyleSheet.create({ fact: { gap: down.tight } });
