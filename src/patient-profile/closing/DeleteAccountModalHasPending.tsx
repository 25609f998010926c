import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAfter } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useKeyboardHeight } from '@/platform/keyboard';
import { DeleteAccountReasons } from '@/server/app-types';
import { type AccountDeletion } from '@/server/patient';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { AppText } from '@/ui-kit/text/AppText';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';

interface ReasonsProps {
  toggleShow: () => void;
  onDelete: (deletion: AccountDeletion) => void;
  isDeleting: boolean;
  /** Sessions that the patient has had or will have; missing when it isn't known. */
  myAppointmentsCount: number | undefined;
}

/** Asks why the patient leaves, and who may know. */
export function DeleteAccountModalHasPending(props: ReasonsProps) {
  const { toggleShow, onDelete, isDeleting, myAppointmentsCount } = props;
  const [reason, setReason] = useState<string>();
  const [isShared, setIsShared] = useState<boolean>();
  const [otherReason, setOtherReason] = useState('');
  const asksToShare = Boolean(myAppointmentsCount);
  const isOther = reason === String(DeleteAccountReasons.OTHERS);
  const isComplete = reason && (!isOther || otherReason) && (!asksToShare || isShared !== undefined);

  const scroller = useRef<ScrollView>(null);
  const keyboard = useKeyboardHeight();
  // The field is the last of all. It is scrolled to once the sheet has made room for the keyboard.
  useAfter(isOther ? 350 : undefined, () => scroller.current?.scrollToEnd({ animated: true }), [keyboard]);

  const remove = () => {
    if (!reason) return;
    onDelete({
      reason: reason as DeleteAccountReasons,
      ...(isShared === undefined ? null : { sharedDeletionWithConsultant: isShared }),
      ...(isOther ? { otherReason } : null),
    });
  };
  return (
    <>
      <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View {...hiddenFromRecordings} style={styles.questions}>
          {asksToShare ? (
            <DeleteAccountSelection
              title={strings.sharedDeletionWithConsultantTitle}
              data={strings.sharedDeletionWithConsultant}
              selectedItem={isShared}
              setSelectedItem={setIsShared}
            />
          ) : null}
          <DeleteAccountSelection
            title={strings.sharedDeletionWithConsultantReasonsTitle}
            data={strings.sharedDeletionWithConsultantReasons}
            selectedItem={reason}
            setSelectedItem={setReason}
            otherReasons={otherReason}
            setOtherReasons={setOtherReason}
          />
        </View>
      </ScrollView>
      <View style={styles.foot}>
        <ButtonPair
          first={{ btnText: strings.cancel, onPress: toggleShow }}
          second={{
            kind: 'destructive',
            btnText: strings.deleteConfirmation,
            enabled: Boolean(isComplete),
            isLoading: isDeleting,
            onPress: remove,
          }}
        />
      </View>
    </>
  );
}

interface SelectionProps<Value> {
  title: string;
  data: { label: string; value: Value }[];
  selectedItem: Value | undefined;
  setSelectedItem: (value: Value) => void;
  /** What was written to the reason that has no words of its own. */
  otherReasons?: string;
  setOtherReasons?: (text: string) => void;
}

/** A question with several answers, of which one is chosen. */
function DeleteAccountSelection<Value extends string | boolean>(props: SelectionProps<Value>) {
  const { title, data, selectedItem, setSelectedItem, otherReasons, setOtherReasons } = props;
  return (
    <View accessibilityRole="radiogroup" aria-label={title} style={styles.list}>
      <AppText accessibilityRole="header" look="subject">
        {title}
      </AppText>
      {data.map(({ label, value }) => (
        <RadioRow
          key={label}
          marksFirst
          label={label}
          isChosen={value === selectedItem}
          onPress={() => setSelectedItem(value)}
        />
      ))}
      {setOtherReasons && selectedItem === String(DeleteAccountReasons.OTHERS) ? (
        <AppInput
          {...hiddenFromRecordings}
          placeholder={strings.other_reason}
          value={otherReasons}
          onChangeText={setOtherReasons}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: across.edge },
  questions: { gap: down.apart },
  foot: { paddingHorizontal: across.edge, paddingVertical: down.edge },
  list: { gap: down.tight },
});
