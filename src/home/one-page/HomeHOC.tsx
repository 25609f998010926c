import { useSharedValue } from 'react-native-reanimated';
import { HomePage } from '../frame/HomePage';
import { HomeHeader } from './HomeHeader';
import { NewHomeContents } from './NewHomeContents';
import { openList } from './open-list';

/** The home as one long page, for builds that choose it. */
export default function HomeHOC() {
  const translateYGiftModal = useSharedValue(0);
  return (
    <HomePage header={<HomeHeader />} sheet={translateYGiftModal} openSection={openList}>
      {(page) => <NewHomeContents {...page} translateYGiftModal={translateYGiftModal} />}
    </HomePage>
  );
}
