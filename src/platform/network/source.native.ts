import { addEventListener } from '@react-native-community/netinfo';
import { type NetworkSource } from './types';

export const source: NetworkSource = (report) =>
  addEventListener(({ isConnected, isInternetReachable }) => {
    report(isConnected === true && isInternetReachable === true);
  });
