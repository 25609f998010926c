export { changesOf, type LiveStatus, refreshProgram } from './live-status';
