import { navigate } from '@/foundation/navigation';
import { TabsLabel } from '@/foundation/navigation/tabs';

/** Brings the home to the front. What opens next lies over it, so that the way back leads here. */
export const goHome = () => navigate('home-bottom-tabs', { screen: TabsLabel.HOME });
