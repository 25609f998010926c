import { ScrollView } from 'react-native';
import { across, down } from '@/foundation/look';
import { type HomeSectionProps } from '@/shared/home-section';
import { MeasuresSection } from '../measures/MeasuresSection';

/** The measures of mental health on the home. */
export default function MeasuresOnHome({ bottomRoom }: HomeSectionProps) {
  return (
    <ScrollView
      // A browser that brings what has the focus into sight doesn’t leave it behind the card.
      style={{ scrollPaddingBottom: down.edge + bottomRoom } as object}
      contentContainerStyle={{
        paddingHorizontal: Math.floor(across.edge),
        paddingBottom: down.apart + bottomRoom,
      }}
    >
      <MeasuresSection />
    </ScrollView>
  );
}
