/*
 * Builds what a consultant offers after an appointment and seeds two such plans. planAfter takes
 * the people and the duration from the appointment, adds fixed terms and lets the caller override
 * them. The seed at the end picks the appointments from the shared data set by patient.
 */
import { defineData, idOf, text, type Data, type Text } from '../records';
import appointmentsData, { type Appointment } from './appointments';
import { personId } from './people';
import { PATIENT_ID } from './server';

const DAY = 86_400_000;

export type TreatmentPlan = {
  _id: string;
  patient: string;
  consultant: string;
  appointmentsDuration: number;
  appointmentsCount: number;
  /**
   * Milliseconds since 1970, whereas endDate is an ISO text.
   */
  createdAt: number;
  endDate: string;
  /** The program, if the consultant recommends one. */
  programId?: string;
  treatmentPlanGoal: Text;
  treatmentDetails: Text;
  additionalDetails: Text;
};

/** What a consultant recommends after a session. The offer stands for some days. */
export const planAfter = (
  { patient, consultant, duration }: Appointment,
  more: Partial<TreatmentPlan> & { _id: string },
): TreatmentPlan => ({
  patient,
  consultant: consultant!,
  appointmentsDuration: duration,
  appointmentsCount: 4,
  createdAt: Date.now(),
  endDate: new Date(Date.now() + 3 * DAY).toISOString(),
  treatmentPlanGoal: text('نوم أهدأ ونهار أقل توترًا', 'Calmer nights and less tense days'),
  treatmentDetails: text('جلسة كل أسبوع لمدة شهر', 'One session a week for a month'),
  additionalDetails: text('دفتر يومي قصير بين الجلسات', 'A short diary between the sessions'),
  ...more,
});

export default defineData((data: Data) => {
  const { appointments } = data(appointmentsData);
  // Takes the first match in the list's own order. The `!` checks nothing: each patient asked for
  // needs an appointment with a recommendation, or planAfter throws while it destructures
  // undefined.
  const lastOf = (id: string) =>
    appointments.find(({ patient, recommendation }) => patient === id && recommendation)!;
  return {
    treatmentPlans: [
      planAfter(lastOf(PATIENT_ID), { _id: idOf('treatment plan') }),
      planAfter(lastOf(personId('later')), { _id: idOf('treatment plan', 'later') }),
    ],
  };
});
