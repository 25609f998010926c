import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NewMemberRelation, type RelationValue } from '@/business';
import { vibrate } from '@/foundation/constants';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { AppText } from '@/ui-kit/text/AppText';
import { GuardianPage } from './GuardianPage';

type GuardianForm = {
  Name: string;
  /** Empty until something was chosen. */
  Relation: RelationValue;
  /** Null as long as nothing was written. */
  CustomeRelation: string | null;
};

interface AddGuardianContentProps {
  next: (form: GuardianForm) => void;
  barIndex: number;
}

/** Who the guardian is. */
export function AddGuardianContent({ next, barIndex }: AddGuardianContentProps) {
  const [form, setForm] = useState<GuardianForm>({ Name: '', Relation: '', CustomeRelation: null });
  const [isNameLeft, setIsNameLeft] = useState(false);
  const [isChecked, setIsChecked] = useState(false);
  const sight = useFieldInSight();
  const hasName = Boolean(form.Name.trim());
  const hasRelation = form.Relation !== '';
  const goOn = () => {
    vibrate();
    setIsChecked(true);
    if (hasName && hasRelation) next(form);
  };
  return (
    <GuardianPage
      title={strings.guardianInfo}
      description={strings.guardianInfoDesc}
      barIndex={barIndex}
      onNext={goOn}
      sight={sight}
    >
      <AppInput
        label={strings.nameTitle}
        placeholder={strings.familyMemeberName}
        value={form.Name}
        onChangeText={(Name) => setForm((before) => ({ ...before, Name }))}
        onEndEditing={() => setIsNameLeft(true)}
        // The name that a browser knows is the patient's own.
        autoComplete="off"
        error={(isNameLeft || isChecked) && !hasName ? strings.required : undefined}
        containerStyle={styles.name}
      />
      <View style={styles.relation}>
        <NewMemberRelation
          value={form.Relation}
          writeRelationText={form.CustomeRelation ?? ''}
          setValue={(field: keyof GuardianForm, value: RelationValue) =>
            setForm((before) => ({ ...before, [field]: value }))
          }
          ScrollRefToEnd={() => sight.scroller.current?.scrollToEnd()}
        />
        {isChecked && !hasRelation ? (
          <AppText role="alert" look="text" variant="redBackground">
            {strings.required}
          </AppText>
        ) : null}
      </View>
    </GuardianPage>
  );
}

const styles = StyleSheet.create({ name: { marginBottom: 0 }, relation: { gap: down.close } });
