import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useKeyboardHeight } from '@/platform/keyboard';
import { DeleteAccountReasons } from '@/server/app-types';
import { type AccountDeletion } from '@/server/patient';
import { ButtonPair } from './ButtonPair';
import { DeleteAccountSelection } from './DeleteAccountSelection';

interface ReasonsProps {
  toggleShow: () => void;
  onDelete: (deletion: AccountDeletion) => void;
  isDeleting: boolean;
  /** Sessions that the patient has had or will have; missing when it isn't known. */
  myAppointmentsCount: number | undefined;
}

/** Why the patient leaves, and who may know. */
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
  useEffect(() => {
    if (!isOther) return undefined;
    // The field for the reason comes below all others, and the sheet has made room for the keyboard by then.
    const timer = setTimeout(() => scroller.current?.scrollToEnd({ animated: true }), 350);
    return () => clearTimeout(timer);
  }, [isOther, keyboard]);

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

const styles = StyleSheet.create({
  page: { padding: across.edge },
  questions: { gap: down.apart },
  foot: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});
