import { Alert } from 'react-native';
import { type AlertRequest } from './types';

export const present = ({ title, message, buttons }: AlertRequest) =>
  Alert.alert(title, message, buttons, { cancelable: buttons.some(({ style }) => style === 'cancel') });

/** The system has no way to take an alert back. */
export const withdrawAlerts = () => {};
