import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { isInCall, watchInCall } from '@/platform/audio';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Touchable } from '@/ui-kit/view/Touchable';
import { pauseIcon, playIcon } from '../icons';
import { type useVoiceNote } from './VoicePlayerProvider';

interface PlayButtonProps {
  note: ReturnType<typeof useVoiceNote>;
  size: number;
  variant?: ColorName;
}

export function PlayButton({ note, size, variant = 'BlueBase' }: PlayButtonProps) {
  const { isPlaying, isLoading, togglePlayer } = note;
  // Nothing may sound beside a call.
  const isCalling = useSyncExternalStore(watchInCall, isInCall);
  return (
    <Touchable
      aria-label={isPlaying ? strings.pauseVoiceNote : strings.playVoiceNote}
      aria-busy={isLoading}
      disabled={isCalling}
      activeOpacity={0.7}
      hitSlop={8}
      onPress={togglePlayer}
      style={[styles.button, { width: height(size), height: height(size) }, isCalling && styles.disabled]}
    >
      {isLoading ? (
        <AppSpinner variant={variant} size={size} />
      ) : (
        <AppIcon icon={isPlaying ? pauseIcon : playIcon} size={size} variant={variant} variantType="fill" />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Above the handle of the track beside it, which reaches out at its ends.
  button: { zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
});
