/*
 * Fills the viewer's page when there is no story to play. The spinner and the error window are
 * both laid into the same empty page, which brings the close button, so the patient can leave in
 * each of these states. Closing goes through the viewer's context.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { closeIcon } from './icons';
import { HeaderIcon, StoryShade } from './StoriesHeader';
import { useViewer } from './viewer-context';

/** Stands where a story will be: black, and never without the way out. */
export function EmptyStory({ children }: { children?: ReactNode }) {
  const { close } = useViewer();
  return (
    <View style={styles.page}>
      <View style={styles.middle}>{children}</View>
      <StoryShade>
        <View style={styles.end}>
          <HeaderIcon icon={closeIcon} label={strings.close} onPress={close} />
        </View>
      </StoryShade>
    </View>
  );
}

export const WaitingStory = () => (
  <EmptyStory>
    <AppSpinner variant="WhiteBase" />
  </EmptyStory>
);

/** For a group that couldn't be loaded, or that is no longer there. */
export function StoryProblem() {
  const { close } = useViewer();
  // Stays subscribed, so the message changes if the connection comes or goes while the window is
  // open.
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const [isTold, setIsTold] = useState(true);
  return (
    <EmptyStory>
      {isTold ? (
        <ErrorWindow
          show
          message={isConnected ? strings.someThingWentWrong : strings.makeSureYourConnected}
          onClose={() => {
            // Takes the window away at once, without waiting for the viewer to go. The empty page
            // with its close button stays until then.
            setIsTold(false);
            close();
          }}
        />
      ) : null}
    </EmptyStory>
  );
}

/**
 * The middle covers the whole page, so its content is centred on the screen and not on the space
 * below the button.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  end: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: across.edge,
    paddingTop: down.edge,
  },
});
