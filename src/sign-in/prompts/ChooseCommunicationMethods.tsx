import { useState } from 'react';
import { View } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { strings } from '@/foundation/strings';
import { type Channel, ChannelBoxes } from '@/sign-in/profile/ChannelBoxes';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { useSaveAnswer } from './use-save-answer';

interface ChooseCommunicationMethodsProps {
  show: boolean;
  onClose: () => void;
}

/** Asks on which channels the patient wants to hear from the service. */
export function ChooseCommunicationMethods({ show, onClose }: ChooseCommunicationMethodsProps) {
  const sheet = useShownSheet(show, onClose);
  return sheet.visible ? <Prompt {...sheet} /> : null;
}

function Prompt(sheet: SheetState) {
  const [channels, setChannels] = useState<Channel[]>(['WHATSAPP', 'SMS']);
  const { isSaving, save } = useSaveAnswer();
  const confirm = () =>
    save({ communicationChannel: channels }, () => {
      sheet.onClose();
      report(signInEvents.channelsChosen, { channels });
    });
  return (
    <Sheet
      hidesTitle
      state={sheet}
      title={strings.newLetterConnection}
      action={
        <View {...recordedAs('Signed_up')}>
          <ActionButton btnText={strings.confirm} isLoading={isSaving} onPress={confirm} />
        </View>
      }
    >
      <ChannelBoxes chosen={channels} onChange={setChannels} />
    </Sheet>
  );
}
