export { SetAnalyticsCurrentScreen, SetAnalyticsLogEvent } from './app-analytics';
export { AdjustEvents, AdjustRevenue, type AdjustRevenueType, AdjustRevenueTypes } from './attribution';
export { webengage } from './engagement';
export { forgetPatient } from './forget-patient';
export { segmentClient, setSegmentTrack } from './product-analytics';
export { recordPage, report } from './report';
export {
  FSPage,
  hiddenFromRecordings,
  recordAction,
  recordedAs,
  sessionRecorder,
  startSessionRecording,
} from './session-recorder';
export { createIntercomContact, createIntercomEvent } from './support-messaging';
export { useRecordAction } from './use-record-action';
