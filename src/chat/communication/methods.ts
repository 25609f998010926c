import { type AppointmentConsultant } from '@/foundation/store';
import { type SessionMethod } from '@/server/appointments';
import { selectedChatSvg, selectedVideoSvg, selectedVoiceSvg } from '@/ui-kit/icons/contact';

export type AcceptedMethodValue = SessionMethod;

/** A way to hold a session. `title` and `details` name its texts. */
export type CommunicationMethod = {
  title: 'video' | 'voice' | 'ByChat';
  details: 'videoDetails' | 'voiceDetails' | 'ByChatDetails';
  svgIcon: string;
  value: AcceptedMethodValue;
};

const methods: CommunicationMethod[] = [
  { title: 'video', details: 'videoDetails', svgIcon: selectedVideoSvg, value: 'VIDEO' },
  { title: 'voice', details: 'voiceDetails', svgIcon: selectedVoiceSvg, value: 'AUDIO' },
  { title: 'ByChat', details: 'ByChatDetails', svgIcon: selectedChatSvg, value: 'CHAT' },
];

/** The ways that a consultant offers: all of them unless the record names some. */
export function methodsOf(consultant: AppointmentConsultant | null | undefined): CommunicationMethod[] {
  const accepted = consultant?.acceptedMethod ?? [];
  if (!accepted.length) return methods;
  return methods.filter(({ value }) => accepted.some(({ tag }) => tag === value));
}
