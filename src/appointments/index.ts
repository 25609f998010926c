export { leadsToCommunity, questionAfter } from './rating/after-session';
