import { addEventListener, configure } from '@react-native-community/netinfo';
import { type NetworkSource } from './types';

export const source: NetworkSource = (report, server) => {
  // iPhones don't say whether the internet is reached. The library would ask Google, which some networks block.
  if (server) configure({ reachabilityUrl: server, reachabilityTest: async () => true });
  return addEventListener(({ isConnected, isInternetReachable }) => {
    report(isConnected === true && isInternetReachable === true);
  });
};
