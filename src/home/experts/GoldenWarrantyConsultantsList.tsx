/*
 * Hands the consultants to a carousel that draws a card for each, told apart by _id, so the ids in
 * the data must be unique. Carousel and cards share one drag flag: the carousel receives it as
 * isDragged, and a card reads it before it opens a profile.
 */
import { useSharedValue } from 'react-native-reanimated';
import { BannerCarousel } from '../banners/BannerCarousel';
import { ROOM } from './card-room';
import { GoldenWarrantyConsultantCard, type SuggestedConsultantProps } from './GoldenWarrantyConsultantCard';

interface GoldenWarrantyConsultantsListProps {
  data: SuggestedConsultantProps['item'][];
  autoMatchFlow: string;
}

/** Consultants to choose from, one in the middle and its neighbours in sight. */
export function GoldenWarrantyConsultantsList({ data, autoMatchFlow }: GoldenWarrantyConsultantsListProps) {
  // A shared value can change during a drag without rendering the list again.
  const isScrollingActive = useSharedValue(false);
  return (
    <BannerCarousel
      items={data}
      idOf={({ _id }) => _id}
      renderItem={(item) => <GoldenWarrantyConsultantCard {...{ item, autoMatchFlow, isScrollingActive }} />}
      isPlaying={false}
      isDragged={isScrollingActive}
      room={ROOM}
    />
  );
}
