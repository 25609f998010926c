import { defineData, idOf, text, type Data } from '../records';
import appointmentsData from './appointments';

const DAY = 86_400_000;

/** What consultants recommend to their patients for a while. */
export default defineData((data: Data) => {
  const { appointments } = data(appointmentsData);
  const last = appointments.find(({ recommendation }) => recommendation)!;
  return {
    treatmentPlans: [
      {
        _id: idOf('treatment plan'),
        patient: last.patient,
        consultant: last.consultant!,
        appointmentsDuration: last.duration,
        appointmentsCount: 4,
        endDate: new Date(Date.now() + 3 * DAY).toISOString(),
        treatmentPlanGoal: text('نوم أهدأ ونهار أقل توترًا', 'Calmer nights and less tense days'),
        treatmentDetails: text('جلسة كل أسبوع لمدة شهر', 'One session a week for a month'),
        additionalDetails: text('دفتر يومي قصير بين الجلسات', 'A short diary between the sessions'),
      },
    ],
  };
});
