import { addEventListener, configure } from '@react-native-community/netinfo';
import { isIos } from '../device';
import { askServer } from './ask-server';
import { type NetworkSource } from './types';

export const source: NetworkSource = (report, server) => {
  // iPhones don't say whether the internet is reached. The library would ask Google, which some networks block.
  if (server) configure({ reachabilityUrl: server, reachabilityTest: async () => true });
  let stopAsking = () => {};
  const stopListening = addEventListener(({ isConnected, isInternetReachable }) => {
    const isOnline = isConnected === true && isInternetReachable === true;
    stopAsking();
    report(isOnline);
    // Android asks Google too, and calls the internet out of reach behind some VPNs.
    if (server && !isIos && isConnected && !isOnline) stopAsking = askServer(server, report);
  });
  return () => {
    stopListening();
    stopAsking();
  };
};
