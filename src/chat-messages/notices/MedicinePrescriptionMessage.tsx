/*
 * Draws the card for a prescription or a medical report and opens the one it stands for. The
 * presence of a prescription id decides which: it selects the texts here and the path taken by the
 * button. Opening means writing to the chat context, which hands the data to whatever shows it.
 */
import { useChatContext } from '@/chat';
import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { asText } from '@/server/app-types';
import { getPrescriptionById } from '@/server/medical';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { PlainText } from '@/ui-kit/view/Plain';
import { medicineIcon } from '../icons';
import { NoticeCard, CardButton, useNoticeStyles } from './cards';

/** A prescription or a medical report that the patient can fetch. */
export function MedicinePrescriptionMessage({ item }: { item: ChatDisplayMessage }) {
  const look = useNoticeStyles();
  // When a message carries both ids, the prescription wins and the report is not reachable from
  // this card.
  const prescriptionId = asText(item.medicinePrescription);
  return (
    <NoticeCard
      icon={medicineIcon}
      title={prescriptionId ? strings.medicalPrescription2 : strings.medicalReportTitle}
      timeLabel={item.timeLabel}
    >
      <PlainText style={look.text}>
        {prescriptionId ? strings.medicinePrescriptionMessageHint : strings.medicineReportMessageHint}
      </PlainText>
      <Download prescriptionId={prescriptionId} reportId={asText(item.respondId)} />
    </NoticeCard>
  );
}

/** Stands apart from the card, because it is drawn again with every change of the chat. */
function Download({ prescriptionId, reportId }: { prescriptionId: string; reportId: string }) {
  const { setPrescriptionData, setMedicalReportData } = useChatContext();
  const [isFetching, setIsFetching] = useState(false);

  const open = async () => {
    // A report needs no request here: its id alone is passed on. With neither id, the press does
    // nothing.
    if (!prescriptionId) return reportId ? setMedicalReportData(reportId) : undefined;
    setIsFetching(true);
    // A failed request is turned into undefined, so the prescription still opens, merely without
    // knowing whether dispensing was requested.
    const prescription = await getPrescriptionById(prescriptionId).catch(() => undefined);
    setIsFetching(false);
    setPrescriptionData({
      _id: prescriptionId,
      hasDispensingOrderRequest: prescription?.hasDispensingOrderRequest,
    });
  };
  return (
    <CardButton
      kind="secondary"
      label={strings.download}
      isLoading={isFetching}
      onPress={() => void open()}
    />
  );
}
