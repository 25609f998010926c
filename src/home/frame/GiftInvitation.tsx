import { useRef, useState } from 'react';
import { View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { lazy } from '@/foundation/lazy';
import { useAppSelector } from '@/foundation/store';
import { currentWindow } from '@/platform/window';
import { useScrollSteps } from './use-scroll-steps';

const HomeGiftSectionV2 = lazy(() => import('@/wallet/home-card/HomeGiftSectionV2'));

interface GiftInvitationProps {
  /** How far the page around it is scrolled. */
  translateY: SharedValue<number>;
  sayOffline: () => void;
}

/** The way to a gift, for patients with a connection. Its picture rests while it is out of sight. */
export function GiftInvitation({ translateY, sayOffline }: GiftInvitationProps) {
  const place = useRef<View>(null);
  const [isInSight, setIsInSight] = useState(false);
  const look = () =>
    place.current?.measureInWindow((_x, y, _width, height) =>
      setIsInSight(y + height > 0 && y < currentWindow().height),
    );
  useScrollSteps(translateY, look);
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const showErrorModal = () => {
    if (!isConnected) sayOffline();
    return !isConnected;
  };
  return (
    <View ref={place} onLayout={look}>
      <HomeGiftSectionV2 isInSight={isInSight} showErrorModal={showErrorModal} />
    </View>
  );
}
