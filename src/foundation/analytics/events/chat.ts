/*
 * Reports the opening of a chat and the press on its mood banner to four services, without
 * properties, so nothing about the conversation goes along.
 */
import { type EventTable } from '../report';

export const chatEvents = {
  opened: () => [
    ['engagement', 'Appointment - Chat Started'],
    ['recording', 'Appointment - Chat Started'],
    ['app', 'appointmentChatStarted'],
    ['attribution', 'Appointment_Chat_Started'],
  ],
  moodBannerPressed: () => [
    ['engagement', 'Chat Moodtracker'],
    ['recording', 'Chat Moodtracker'],
    ['app', 'chatMoodTracker'],
    ['attribution', 'Chat_Moodtracker'],
  ],
} satisfies EventTable;
