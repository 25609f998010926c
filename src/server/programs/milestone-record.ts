import {
  asFlag,
  asList,
  asLocalText,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
} from '@/server/app-types';
import { readTime } from '@/server/app-types/read-page';

type MilestoneSession = {
  appointmentId: string;
  /** The number that the patient sees. */
  uniqueID: string;
  date: string | number;
  /** Minutes from `date` to the start of the session. */
  time: number;
  status: string;
};

type MilestoneQuiz = { quiz: { _id: string; name: LocalText }; completed: boolean };

type MilestoneAudio = {
  _id: string;
  name: LocalText;
  /** `trackPath` is a whole address. */
  track: { title: LocalText; trackPath: string };
  completed: boolean;
  /** The patient has heard nearly all of it. */
  listened: boolean;
};

/** A stage of a program. */
export type MilestoneRecord = {
  _id: string;
  name: LocalText;
  /** How many sessions the stage has. For a joined program, `appointments` lists them. */
  appointmentsCount: number;
  appointments: MilestoneSession[];
  quizzes: MilestoneQuiz[];
  audio: MilestoneAudio[];
};

function readSession(value: unknown): MilestoneSession {
  const session = asRecord(value);
  return {
    ...session,
    appointmentId: asText(session.appointmentId),
    uniqueID: asText(session.uniqueID),
    date: readTime(session.date),
    time: asNumber(session.time),
    status: asText(session.status),
  };
}

/** A program lists the quizzes themselves. For a patient each comes within a record that has its mark. */
function readQuizEntry(value: unknown): MilestoneQuiz {
  const entry = asRecord(value);
  const quiz = asRecord(entry.quiz ?? entry);
  return {
    ...entry,
    quiz: { _id: asText(quiz._id), name: asLocalText(quiz.name) },
    completed: asFlag(entry.completed),
  };
}

function readAudio(value: unknown): MilestoneAudio {
  const audio = asRecord(value);
  const track = asRecord(audio.track);
  return {
    ...audio,
    _id: asText(audio._id),
    name: asLocalText(audio.name),
    track: { ...track, title: asLocalText(track.title), trackPath: asText(track.trackPath) },
    completed: asFlag(audio.completed),
    listened: asFlag(audio.listened),
  };
}

function readMilestone(value: unknown): MilestoneRecord {
  const stage: Fields = asRecord(value);
  return {
    ...stage,
    _id: asText(stage._id),
    name: asLocalText(stage.name),
    appointmentsCount: asNumber(stage.appointmentsCount),
    appointments: asList(stage.appointments, readSession),
    quizzes: asList(stage.quizzes, readQuizEntry),
    audio: asList(stage.audio, readAudio),
  };
}

export const readMilestones = (value: unknown) => asList(value, readMilestone);
