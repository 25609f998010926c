import { useState } from 'react';
import { View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { strings } from '@/foundation/strings';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

interface ChoicesModalProps {
  /** Of `useSheet`, opened with the membership numbers. Hosts draw the sheet while `visible` is set. */
  state: SheetState<string[]>;
  isLoading: boolean;
  submit: (chosen: { membershipNo: string }) => void;
}

/** For patients whom the insurers know under several memberships. */
export function ChoicesModal({ state, isLoading, submit }: ChoicesModalProps) {
  const [membershipNo, setMembershipNo] = useState('');
  return (
    <Sheet<string[]>
      hidesTitle
      state={state}
      title={strings.membershipId}
      action={
        <ButtonPair
          first={{ btnText: strings.close, onPress: state.onClose }}
          second={{
            kind: 'main',
            btnText: strings.verify,
            enabled: Boolean(membershipNo),
            isLoading,
            onPress: () => submit({ membershipNo }),
          }}
        />
      }
    >
      {(choices) => (
        <>
          <AppText look="body">{strings.verificationBupaeMessage}</AppText>
          <View
            {...hiddenFromRecordings}
            accessibilityRole="radiogroup"
            aria-label={strings.verificationBupaeMessage}
          >
            {choices.map((choice) => (
              <RadioRow
                key={choice}
                marksFirst
                label={choice}
                isChosen={choice === membershipNo}
                onPress={() => setMembershipNo(choice)}
              />
            ))}
          </View>
        </>
      )}
    </Sheet>
  );
}
