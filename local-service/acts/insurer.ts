import { fail } from '../answers';
import appointmentsData, { type Appointment } from '../data/appointments';
import insuranceData from '../data/insurance';
import { find, newId, text } from '../records';
import type { Service } from '../routing';
import { notices } from './notices';
import { sessions } from './sessions';

/** Milliseconds. Shorter than a consultant needs to take an instant session. */
const ANSWERS_AFTER = 5000;

const APPROVED = text('وافقت شركة التأمين على جلستك.', 'Your insurer has approved your session.');
const REFUSED = text('لم توافق شركة التأمين على جلستك.', 'Your insurer has not approved your session.');
const NOT_AN_ILLNESS = text(
  'الوثيقة لا تغطي الخلافات الأسرية',
  'The policy doesn’t cover trouble in the family',
);

type Answer = {
  userId: string;
  /** The session that this is about. If missing, the one for which the patient has asked last. */
  appointmentId?: string;
  /** The reason for a refusal. If missing, the insurer approves. */
  reason?: string;
};

/** What the insurer does with requests to approve a session, by itself or when a test tells it to. */
export function insurer(service: Service) {
  const { data, later, live } = service;
  const { approvals, policies } = data(insuranceData);
  const { appointments } = data(appointmentsData);
  const desk = sessions(service);
  const tell = notices(service);

  function decide({ userId, appointmentId, reason }: Answer) {
    const own = approvals.filter(({ patient }) => patient === userId);
    const approval =
      own.find(({ appointment }) => appointment && (!appointmentId || appointment === appointmentId)) ??
      fail(404, { error: 'The insurer was asked for no such session' });
    const session = find(appointments, approval.appointment);
    approval.status = reason ? 'rejected' : 'approved';
    Object.assign(session.more, {
      insurancePreAuthRequestStatus: approval.status,
      insurancePreAuthRequestRejectionReason: reason ?? null,
    });
    // The session isn't paid for, so no consultant would come.
    if (reason && session.type === 'instant') desk.cancel(session, 100);
    const fields = { action: 'insurance_followup_status_update', appointmentId: session._id };
    tell(userId, fields, reason ? REFUSED : APPROVED);
    return { appointmentId: session._id };
  }

  return {
    acts: { decide },
    /** Adds an approval for each request, even if the insurer knows the session already. */
    ask({ _id, patient, more }: Appointment, complaint: Record<string, unknown>, language: 'ar' | 'en') {
      more.insurancePreAuthRequestStatus = 'pending';
      approvals.unshift({
        _id: newId(),
        patient,
        appointment: _id,
        status: 'queued',
        transactionId: String(90_500_000 + approvals.length),
        payerId: policies.find((policy) => policy.patient === patient)?.insurancePlan.payerNphiesId ?? '',
      });
      if (!live) return;
      const { code } = Object(complaint.insuranceSymptom) as { code?: string };
      const reason = code?.startsWith('Z') ? NOT_AN_ILLNESS[language] : undefined;
      later(ANSWERS_AFTER, () => void decide({ userId: patient, appointmentId: _id, reason }));
    },
  };
}
