export { ZiriduMedicalTestBottomSheet } from '../laboratory/home-card/ZiriduMedicalTestBottomSheet';
