import { type ComponentType, memo, type ReactNode, useContext, useState } from 'react';
import { ChatContext } from '@/foundation/contexts';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { useAppSettings } from '@/server/account';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { PlainView } from '@/ui-kit/view/Plain';
import { CallTypeComponent } from '../bubbles/CallTypeComponent';
import { FileComponent } from '../bubbles/FileComponent';
import { ImageComponent } from '../bubbles/ImageComponent';
import { RecievedTextComponent } from '../bubbles/RecievedTextComponent';
import { SendedTextComponent } from '../bubbles/SendedTextComponent';
import { AcceptedMethodMessage } from '../notices/AcceptedMethodMessage';
import { CaseStudyComponent } from '../notices/CaseStudyComponent';
import { MedicalTestRequestMessage } from '../notices/MedicalTestRequestMessage';
import { MedicinePrescriptionMessage } from '../notices/MedicinePrescriptionMessage';
import { PerscriptionMessage } from '../notices/PerscriptionMessage';
import { TreatmentPlanComponent } from '../notices/TreatmentPlanComponent';
import { VoiceComponent } from '../voice/VoiceComponent';
import { type Drawing, drawingOf, isLaboratory, isWithdrawnReport } from './drawing-of';
import { Fading } from './Fading';
import { WithdrawnReport } from './WithdrawnReport';

export interface MessageProps {
  item: ChatDisplayMessage;
  /** The one below it. */
  nextItem?: ChatDisplayMessage | null;
  /** For pictures. */
  toggleImagesModal?: ((key: string) => void) | null;
  /** In the chat of an event: the one above is from the same person. */
  samePrevSender?: boolean;
  /** For voice notes. */
  isFirst5Items?: boolean | null;
}

const bubbles: Partial<Record<Drawing, ComponentType<MessageProps>>> = {
  sent: SendedTextComponent,
  received: RecievedTextComponent,
  image: ImageComponent,
  file: FileComponent,
  voice: VoiceComponent,
};

/** What belongs to a session and leads to the patient's own records. */
const notices: Partial<Record<Drawing, ComponentType<{ item: ChatDisplayMessage }>>> = {
  call: CallTypeComponent,
  recommendation: PerscriptionMessage,
  document: MedicinePrescriptionMessage,
  caseStudy: CaseStudyComponent,
  plan: TreatmentPlanComponent,
  laboratory: MedicalTestRequestMessage,
  method: AcceptedMethodMessage,
};

/** A row of a chat, whatever kind of message it is. */
export const Message = memo(function Message(props: MessageProps) {
  const { item, samePrevSender = false } = props;
  if (isWithdrawnReport(item)) return <WithdrawnReport messageKey={item.key} />;
  const drawing = drawingOf(item);
  if (!drawing) return null;

  const Bubble = bubbles[drawing];
  const Notice = notices[drawing];
  const row = (
    <Row isSending={item.sending} isTight={samePrevSender}>
      {Bubble ? <Bubble {...props} /> : Notice ? <Notice item={item} /> : null}
    </Row>
  );
  if (isLaboratory(item)) return <LaboratoryOnly>{row}</LaboratoryOnly>;
  return Notice ? <SessionOnly>{row}</SessionOnly> : row;
});

interface RowProps {
  isSending?: boolean;
  /** Closer to the next one. */
  isTight: boolean;
  children: ReactNode;
}

function Row({ isSending = false, isTight, children }: RowProps) {
  // Few rows are ever sent from here. The others do without what moves.
  const [wasSent, setWasSent] = useState(isSending);
  if (isSending && !wasSent) setWasSent(true);
  const space = isTight ? spaces.tight : spaces.usual;
  if (!wasSent) return <PlainView style={space}>{children}</PlainView>;
  return (
    <Fading appears isFaint={isSending} style={space}>
      {children}
    </Fading>
  );
}

const spaces = { usual: { marginBottom: down.edge }, tight: { marginBottom: height(8) } };

/** In the chat of an event anybody could send such a card. */
const SessionOnly = ({ children }: { children: ReactNode }) => (useContext(ChatContext) ? children : null);

/** The laboratory works in one country, and not at all times. */
function LaboratoryOnly({ children }: { children: ReactNode }) {
  const countryCode = useAppSelector((state) => state.auth.user?.user.countryCode);
  const { data: settings } = useAppSettings();
  return countryCode === '966' && settings?.enableZiridu ? <SessionOnly>{children}</SessionOnly> : null;
}
