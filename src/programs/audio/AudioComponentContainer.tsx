import { useRoute } from '@react-navigation/native';
import { lazy } from '@/foundation/lazy';
import { useCustomInsets } from '@/foundation/sizing';
import { useAudioData } from '@/foundation/store/slices/audio';
import { OptionalPart } from '@/ui-kit/states/OptionalPart';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useHasBand } from './use-has-band';

// Everybody loads the tab bar's code first, but few patients have a track.
const AudioComponent = lazy(() => import('./AudioComponent'), null);

/** Shows the track of a program that plays under all screens. The page of another program hides it. */
export function AudioComponentContainer({ programId }: { programId?: string }) {
  const { name } = useRoute();
  const { bottom } = useCustomInsets();
  const { audioItem } = useAudioData();
  const isOwn = useHasBand(programId);
  if (!audioItem?.track?.trackPath) {
    return name === 'my-programs' ? <VariantView variant="WhiteSurface" style={{ height: bottom }} /> : null;
  }
  if (name === 'program-details' && !isOwn) return null;
  return (
    <OptionalPart>
      <AudioComponent isInHome={name === 'home-bottom-tabs'} />
    </OptionalPart>
  );
}
