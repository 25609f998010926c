export { ChatMoodTrackerBanner } from './ChatMoodTrackerBanner';
export { MoodSettingsModal } from './MoodSettingsModal';
