import { useState } from 'react';
import { View } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { strings } from '@/foundation/strings';
import { ChannelBoxes, type ContactChannel } from '@/sign-in/profile/ChannelBoxes';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSaveAnswer } from './use-save-answer';

interface ChooseCommunicationMethodsProps {
  show: boolean;
  onClose: () => void;
}

/** Asks on which channels the patient wants to hear from the service. */
export function ChooseCommunicationMethods({ show, onClose }: ChooseCommunicationMethodsProps) {
  const [channels, setChannels] = useState<ContactChannel[]>(['WHATSAPP', 'SMS']);
  const { isSaving, save, problem } = useSaveAnswer();
  const confirm = () =>
    save({ communicationChannel: channels }, () => {
      onClose();
      report(signInEvents.channelsChosen, { channels });
    });
  return (
    <Sheet
      hidesTitle
      state={{ show, onClose }}
      title={strings.newLetterConnection}
      action={
        <View {...recordedAs('Signed_up')}>
          <ActionButton btnText={strings.confirm} isLoading={isSaving} onPress={confirm} />
        </View>
      }
    >
      <ChannelBoxes chosen={channels} onChange={setChannels} />
      <ErrorWindow state={problem} />
    </Sheet>
  );
}
