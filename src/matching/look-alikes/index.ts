export { MatchedConsultantsHOC } from './MatchedConsultantsHOC';
