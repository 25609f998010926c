import { DeviceType, deviceType } from 'expo-device';

export const deviceForm = () => (deviceType === DeviceType.TABLET ? 'Tablet' : 'Handset');
