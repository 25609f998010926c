export { default as BookingOptionsList } from './BookingOptionsList';
