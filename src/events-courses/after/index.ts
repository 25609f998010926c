export { AfterEvent, useOwnOpinion } from './AfterEvent';
