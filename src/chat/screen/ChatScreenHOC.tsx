import { useEffect } from 'react';
import { OfAppointment } from '@/shared/OfAppointment';
import { report } from '@/foundation/analytics';
import { chatEvents } from '@/foundation/analytics/events/chat';
import { strings } from '@/foundation/strings';
import { ChatScreenWithData } from './ChatScreenWithData';

interface ChatScreenHOCProps {
  appointmentId?: string;
  consultantId?: string;
}

export function ChatScreenHOC({ appointmentId, consultantId }: ChatScreenHOCProps) {
  useEffect(() => report(chatEvents.opened), []);
  return (
    <OfAppointment appointmentId={appointmentId} title={strings.conversation}>
      {(appointment) => (
        <ChatScreenWithData
          appointment={appointment}
          consultantId={appointment.consultant?._id ?? consultantId}
        />
      )}
    </OfAppointment>
  );
}
