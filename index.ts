// First of all: what the phones' engine lacks must be there before any other file runs.
import '@/platform/engine';
import 'react-native-gesture-handler';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { keepCalling } from '@/calls/background';
import { configurePlatform } from '@/shell/start/configure-platform';
import { startRequestLog } from '@/server/request-log';
import { RootComponent } from '@/shell/start/RootComponent';

configurePlatform();
startRequestLog();
void keepCalling();

AppRegistry.registerComponent('newHalvioPatient', () => RootComponent);
// The generated native projects and the browser start the component that Expo registers.
registerRootComponent(RootComponent);
