export { SetAnalyticsCurrentScreen, SetAnalyticsLogEvent } from './app-analytics';
export { AnalyticsLogEvent, AnalyticsScreen } from './app-events';
export { AdjustEvents, AdjustRevenue, type AdjustRevenueType, AdjustRevenueTypes } from './attribution';
export { webengage } from './engagement';
export { forgetPatient } from './forget-patient';
export { segmentClient, setSegmentTrack } from './product-analytics';
export {
  hiddenFromRecordings,
  recordAction,
  recordedAs,
  sessionRecorder,
  startSessionRecording,
} from './session-recorder';
export { createIntercomContact, createIntercomEvent, presentSupport } from './support-messaging';
