export { OngoingSupportGroup } from '../live-banner/OngoingSupportGroup';
