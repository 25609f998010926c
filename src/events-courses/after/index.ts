export { EventSurveyModal } from './EventSurveyModal';
