import { type ComponentType, memo, type ReactNode, useState, useEffect } from 'react';
import { useChatContext } from '@/chat';
import { useIsInSaudiArabia } from '@/foundation/here';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { asText } from '@/server/app-types';
import { medicalReportsKey } from '@/server/medical';
import { queryClient } from '@/server/query';
import { useRowActions } from '@/shared/conversation/conversation';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { PlainView, PlainText } from '@/ui-kit/view/Plain';
import { Fading } from '../bubbles/BubbleFrame';
import { CallTypeComponent, isCallLog } from '../bubbles/CallTypeComponent';
import { FileComponent } from '../bubbles/FileComponent';
import { ImageComponent } from '../bubbles/ImageComponent';
import { useWrittenLook } from '../bubbles/RenderTextComponent';
import { RecievedTextComponent, SendedTextComponent } from '../bubbles/TextBubbles';
import { caseStudyIcon, recommendationIcon } from '../icons';
import { AcceptedMethodMessage } from '../notices/AcceptedMethodMessage';
import { PlanCard, CardButton, NoticeCard, useNoticeStyles } from '../notices/cards';
import { MedicalTestRequestMessage } from '../notices/MedicalTestRequestMessage';
import { MedicinePrescriptionMessage } from '../notices/MedicinePrescriptionMessage';
import { TreatmentPlanComponent } from '../notices/TreatmentPlanComponent';
import { VoiceComponent } from '../voice/VoiceComponent';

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

/** In the chat of an event any of its people could send such a card. */
const SessionOnly = ({ children }: { children: ReactNode }) =>
  useRowActions().isEventChat ? null : children;

/** The laboratory works in one country, and not at all times. */
function LaboratoryOnly({ children }: { children: ReactNode }) {
  const isInReach = useIsInSaudiArabia();
  const { data: settings } = useAppSettings();
  return isInReach && settings?.enableZiridu ? <SessionOnly>{children}</SessionOnly> : null;
}

const kinds = {
  AUTOMATIC: 'received',
  NEW_HELD_APPOINTMENT: 'received',
  image: 'image',
  file: 'file',
  voice: 'voice',
  perscription: 'recommendation',
  medicinePrescription: 'document',
  'ACCEPTED-MEDICAL-RECORD': 'document',
  'case-study': 'caseStudy',
  'TREATMENT-PLAN': 'plan',
  'NEW_TREATMENT-PLAN': 'plan',
  CONSULTANT_ZIRIDU_DELEGATION: 'laboratory',
  ZIRIDU_ANALYSIS_COMPLETED: 'laboratory',
  ACCEPTED_METHODS: 'method',
} as const;

type Drawing = 'call' | 'sent' | (typeof kinds)[keyof typeof kinds];

const isKnown = (type: string): type is keyof typeof kinds => Object.hasOwn(kinds, type);

/** What draws a message; nothing for a kind that this version of the app doesn't know. */
export function drawingOf(
  item: Pick<ChatDisplayMessage, 'type' | 'callType' | 'deleted' | 'isMine' | 'uri'>,
) {
  const { type, callType, deleted, isMine, uri } = item;
  if (isCallLog(callType)) return 'call';
  if (deleted && isWithdrawnReport(item)) return undefined;
  if (type === 'text' || (deleted && isKnown(type))) return isMine ? 'sent' : 'received';
  // The other side may tell of a picture before it is uploaded.
  if (type === 'image' && !uri) return undefined;
  return isKnown(type) ? kinds[type] : undefined;
}

/** A medical report, or the request for one, that is no longer there. */
const isWithdrawnReport = ({ type, deleted }: Pick<ChatDisplayMessage, 'type' | 'deleted'>) =>
  Boolean(deleted) && (type === 'ACCEPTED-MEDICAL-RECORD' || type === 'MEDICAL-RECORD-REQUEST');

const isLaboratory = ({ type }: Pick<ChatDisplayMessage, 'type'>) =>
  isKnown(type) && kinds[type] === 'laboratory';

/** Rows are drawn again while the patient scrolls; the list is fetched again once for each. */
const known = new Set<string | undefined>();

/** A medical report that is no longer there shows nothing, and the list of reports is fetched again. */
function WithdrawnReport({ messageKey }: { messageKey?: string }) {
  useEffect(() => {
    if (known.has(messageKey)) return;
    known.add(messageKey);
    void queryClient.invalidateQueries({ queryKey: [medicalReportsKey.root] });
    queryClient.removeQueries({ queryKey: [medicalReportsKey.root] });
  }, [messageKey]);
  return null;
}

/** Asks for what the consultant should know beforehand. */
function CaseStudyComponent() {
  return (
    <PlanCard icon={caseStudyIcon} title={strings.caseStudy} text={strings.caseStudyMessage}>
      <StartCaseStudy />
    </PlanCard>
  );
}

function StartCaseStudy() {
  const { setShowCaseStudyModal } = useChatContext();
  return <CardButton kind="secondary" label={strings.start2} onPress={() => setShowCaseStudyModal(true)} />;
}

/** What the consultant advises. */
function PerscriptionMessage({ item }: { item: ChatDisplayMessage }) {
  const look = useNoticeStyles();
  const advice = asText(item.message);
  return (
    <NoticeCard icon={recommendationIcon} title={strings.recommendation2} timeLabel={item.timeLabel}>
      <PlainText style={[look.text, useWrittenLook(advice)]}>{advice}</PlainText>
    </NoticeCard>
  );
}
