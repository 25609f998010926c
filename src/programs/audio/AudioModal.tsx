import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { programEvents } from '@/foundation/analytics/events/programs';
import { useRtl } from '@/foundation/language';
import { across, corner, down, lift, TOUCH } from '@/foundation/look';
import { programLink } from '@/foundation/share-links';
import { height, phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import {
  refreshKey,
  setAudioOutput,
  toggleIsPlaying,
  trackTitle,
  useAudioData,
  useAudioState,
} from '@/foundation/store/slices/audio';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { FadeIn } from '@/platform/motion';
import { localText } from '@/server/app-types';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { sharePost } from '@/ui-kit/icons/community';
import { useSharing } from '@/ui-kit/rows/CopyButton';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { BOTTOM_VALUE } from '@/ui-kit/sheets/sheet-motion';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { checkIcon } from '../milestones/icons';
import { AudioSlider } from './AudioSlider';
import { outputIcon } from './icons';
import { PlayPauseIcon } from './PlayPauseIcon';

/** The track, nearly as large as the screen. */
export function AudioModal({ state }: { state: SheetState }) {
  const { bottom, ongoingCallHeaderHeight } = useCustomInsets();
  const title = trackTitle(useAudioData());
  const [start, setStart] = useState(false);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  return (
    <SheetWindow name={title} onRequestClose={state.onClose}>
      <StatusBar barStyle="light-content" />
      <AppBottomSheet
        show={state.show}
        name={title}
        height={useBigModalHeight(ongoingCallHeaderHeight)}
        hideHandle
        hideBottom
        onClose={state.onClose}
        onOpenAnimationFinished={() => setStart(true)}
        onCloseAnimationFinished={state.onCloseAnimationFinished}
      >
        <LinearGradient
          colors={['#082451', '#0E3765', '#0E3765', '#020915']}
          locations={[0, 0.25, 0.45, 1]}
          style={[styles.page, { paddingBottom: bottom + BOTTOM_VALUE + height(30) }]}
        >
          <Row justifyContent="flex-end" style={styles.header}>
            <AppPressableIcon
              type="close"
              gestureHandler
              svgProps={{ stroke: 'white' }}
              onPress={state.onClose}
            />
          </Row>
          <View style={styles.title}>
            <AppText accessibilityRole="header" look="title" variant="WhiteBase" textAlign="center">
              {title}
            </AppText>
          </View>
          <View style={styles.controls}>
            <AudioSlider start={start} />
            <AudioButtons onOutput={() => setIsMenuOpen(true)} />
          </View>
          {isMenuOpen ? <OutputMenu onClose={() => setIsMenuOpen(false)} /> : null}
        </LinearGradient>
      </AppBottomSheet>
    </SheetWindow>
  );
}

function AudioButtons({ onOutput }: { onOutput: () => void }) {
  const dispatch = useAppDispatch();
  const { isPlaying, isError } = useAudioState();
  return (
    <Row alignItems="center" justifyContent="space-between">
      <ShareButton />
      <Touchable
        gestureHandler
        accessibilityLabel={isPlaying ? strings.pauseMeditation : strings.playMeditation}
        activeOpacity={0.7}
        // A track that failed is loaded again.
        onPress={() => dispatch(isError ? refreshKey() : toggleIsPlaying())}
        style={styles.play}
      >
        <PlayPauseIcon isPlaying={isPlaying} size={40} color="#0A1326" duration={500} />
      </Touchable>
      {isPhoneApp ? (
        <AppPressableIcon
          icon={outputIcon}
          gestureHandler
          svgProps={{ stroke: 'white' }}
          touchableProps={{ accessibilityLabel: strings.soundOutput }}
          onPress={onOutput}
        />
      ) : (
        // In a browser the device itself chooses where the sound comes from.
        <View style={styles.noOutput} />
      )}
    </Row>
  );
}

/** Shares the program that the track belongs to. */
function ShareButton() {
  const { program } = useAudioData();
  const [isCopied, share] = useSharing();
  if (!program) return <View style={styles.noOutput} />;
  const { id, name, price } = program;
  return (
    <View>
      <AppPressableIcon
        icon={sharePost}
        gestureHandler
        svgProps={{ stroke: 'white' }}
        touchableProps={{ accessibilityLabel: strings.shareProgram }}
        onPress={() => {
          report(programEvents.shared, {
            name: typeof name === 'string' ? name : localText(name),
            price: Number(price),
          });
          void share({ link: programLink(id) });
        }}
      />
      <AppToolTip show={isCopied} />
    </View>
  );
}

const outputs = ['earpiece', 'speaker'] as const;

/** The menu stays open after a choice, until the patient presses somewhere else. */
function OutputMenu({ onClose }: { onClose: () => void }) {
  const dispatch = useAppDispatch();
  const { audioOutput } = useAudioState();
  const { bottom } = useCustomInsets();
  const rtl = useRtl();
  return (
    <>
      <Touchable
        accessibilityLabel={strings.close}
        gestureHandler
        activeOpacity={1}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
      />
      <FadeIn
        duration={200}
        role="menu"
        style={[
          styles.menu,
          { bottom: bottom + BOTTOM_VALUE + height(98) },
          rtl ? { left: across.edge } : { right: across.edge },
        ]}
      >
        {outputs.map((output, at) => (
          <VariantView key={output} borderVariant="Gray01" style={at > 0 && styles.divided}>
            <Touchable
              gestureHandler
              accessibilityRole="menuitem"
              aria-selected={output === audioOutput}
              activeOpacity={0.7}
              onPress={() => {
                if (output !== audioOutput) dispatch(setAudioOutput(output));
              }}
            >
              <Row alignItems="center" style={styles.output}>
                <AppText look="text" strong={output === audioOutput}>
                  {strings[output]}
                </AppText>
                {output === audioOutput ? <AppIcon icon={checkIcon('#7B8292')} size={16} /> : null}
              </Row>
            </Touchable>
          </VariantView>
        ))}
      </FadeIn>
    </>
  );
}

const PLAY = width(72);

const styles = StyleSheet.create({
  page: { flex: 1, borderTopLeftRadius: corner.sheet, borderTopRightRadius: corner.sheet },
  header: { padding: across.edge },
  title: { flex: 1, justifyContent: 'center', paddingHorizontal: across.far },
  controls: { ...phoneWidth, paddingHorizontal: across.edge, gap: down.apart },
  play: {
    width: PLAY,
    height: PLAY,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PLAY / 2,
    backgroundColor: 'white',
  },
  noOutput: { width: width(24) },
  menu: {
    position: 'absolute',
    minWidth: width(138),
    borderRadius: corner.box,
    backgroundColor: 'white',
    ...lift.menu,
  },
  divided: { borderTopWidth: 1 },
  output: { minHeight: TOUCH, paddingHorizontal: across.edge, gap: across.tight },
});
