import { randomUUID } from 'node:crypto';
import { fail } from '../answers';
import appointmentsData, { statusOf } from '../data/appointments';
import chatData from '../data/chat';
import consultantsData from '../data/consultants';
import serverData from '../data/server';
import { find, newId } from '../records';
import type { Service } from '../routing';

export type CallFrom = 'consultant' | 'support';

export type Calling = {
  userId: string;
  /** The consultant if missing. */
  from?: CallFrom;
  /** Customer service only calls without a picture. */
  type?: 'audio' | 'video';
  /** If missing, the running session. */
  appointmentId?: string;
};

/** The patient's session that is running. */
export function runningSession({ data }: Pick<Service, 'data'>, userId: string) {
  const { appointments } = data(appointmentsData);
  return appointments.find((one) => one.patient === userId && one.consultant && statusOf(one) === 'on-going');
}

/** Makes the patient's phone ring, by one push that has the fields for both an open and a closed app. */
export function callPatient(service: Service, { userId, from, type = 'audio', appointmentId }: Calling) {
  const { data, push } = service;
  const { language } = find(data(serverData).patients, userId);
  const callLogId = newId();
  const about = { callLogId, type: 'call', uuid: randomUUID() };
  const notification = { title: 'Halvio', body: 'مكالمة قادمة' };
  data(chatData).calls.set(callLogId, {});

  if (from === 'support') {
    const call = { action: 'new_call_to_patient', call_type: 'audio', consultantName: 'admin' };
    push(userId, { data: { ...about, ...call }, notification });
    return { callLogId, channel: `admin${userId}` };
  }
  const id = appointmentId ?? runningSession(service, userId)?._id;
  const appointment =
    data(appointmentsData).appointments.find(({ _id, patient }) => _id === id && patient === userId) ??
    fail(404, { error: 'This patient has no such session' });
  const { nameV2 } = find(data(consultantsData).consultants, appointment.consultant);
  const call = {
    action: type,
    call_type: type,
    consultantName: nameV2[language === 'en' ? 'en' : 'ar'],
    appointmentId: appointment._id,
    appointment_id: appointment._id,
  };
  push(userId, { data: { ...about, ...call }, notification });
  return { callLogId, channel: appointment._id };
}
