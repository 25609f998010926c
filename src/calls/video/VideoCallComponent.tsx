import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useAfter } from '@/foundation/here';
import { across, corner, down } from '@/foundation/look';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { preventScreenshots } from '@/platform/screenshots';
import { useLiveWindow } from '@/platform/window';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useOtherSide } from '../audio/OtherSide';
import { useCallContext } from '../call-context';
import { expandIcon } from '../icons';
import { Shade, VEIL } from './Shade';
import { frameOf } from './tiles';
import { useTiles } from './use-tiles';
import { VideoTile } from './VideoTile';

/** The pictures lie under the call's buttons too. */
const BELOW = height(206);

/** Who takes part in a call with pictures: one of them large, the others small. */
export function VideoCallComponent() {
  const window = useLiveWindow();
  const { top } = useCustomInsets(true);
  const [ownHeight, setOwnHeight] = useState(0);
  const [isFirst, setFirst] = useState(true);
  const { tiles, selected, hasGuest, isWaiting, isFramed, isClean, ...taps } = useTiles();
  useFocusEffect(preventScreenshots);
  useAfter(ownHeight ? 0 : undefined, () => setFirst(false), [ownHeight]);

  const placing = { selected, hasGuest, isFramed, window, top, bottom: ownHeight + BELOW };
  return (
    <View style={styles.all} onLayout={({ nativeEvent }) => setOwnHeight(nativeEvent.layout.height)}>
      <VariantView variant="BlueBase" style={styles.ground}>
        <Shade>
          {/* By keyboard the large tile does the same. */}
          <Touchable
            // Android's reader would stop on a button without a name.
            accessibilityRole="none"
            accessible={false}
            focusable={false}
            activeOpacity={1}
            onPress={taps.pressBackground}
            style={StyleSheet.absoluteFill}
          />
        </Shade>
        {isWaiting || isClean ? null : (
          <Animated.View
            entering={FadeIn}
            exiting={FadeOut}
            style={[styles.expand, { top: top + down.edge }]}
          >
            <AppPressableIcon
              icon={expandIcon}
              onPress={taps.toggleFramed}
              touchableProps={{
                accessibilityLabel: strings.wholePicture,
                accessibilityState: { selected: isFramed },
              }}
              viewProps={{ style: styles.round }}
            />
          </Animated.View>
        )}
        {ownHeight
          ? tiles.map((tile) => (
              <VideoTile
                key={tile.type}
                tile={tile}
                frame={frameOf({ ...placing, type: tile.type, hasVideo: tile.party?.hasVideo === true })}
                isHidden={isClean && tile.type !== 'consultant'}
                onPress={() => taps.pressTile(tile)}
                {...{ selected, isFramed, isWaiting, isFirst }}
              />
            ))
          : null}
        {isFramed || isWaiting || isClean ? null : <ConsultantBlock highest={placing.bottom - top} />}
      </VariantView>
    </View>
  );
}

/** `highest` is the free space above the grid's bottom, which is less in a window that lies flat. */
function ConsultantBlock({ highest }: { highest: number }) {
  const { isFromAdmin } = useCallContext();
  const { name, endMessage, party } = useOtherSide();
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      style={[styles.block, { bottom: Math.min(height(470), highest - height(100)) }]}
    >
      <View style={styles.texts}>
        <AppText look="body" strong variant="WhiteBase" textAlign="center">
          {name}
        </AppText>
        {endMessage ? (
          <AppText look="text" variant="WhiteBase" textAlign="center">
            {endMessage}
          </AppText>
        ) : null}
        {party?.hasAudio ? null : (
          <AppText look="text" variant="WhiteBase" textAlign="center">
            {isFromAdmin ? strings.muteMessage2 : strings.muteMessage}
          </AppText>
        )}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Without a layer of their own, phones would put the large picture over the buttons of the call.
  all: { flex: 1, zIndex: 0 },
  ground: { ...StyleSheet.absoluteFill, bottom: -BELOW },
  expand: { position: 'absolute', right: across.edge, zIndex: 3 },
  round: {
    width: width(40),
    height: width(40),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF4D',
  },
  block: {
    position: 'absolute',
    left: across.edge,
    right: across.edge,
    zIndex: 3,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  texts: {
    gap: down.tight,
    paddingVertical: down.close,
    paddingHorizontal: across.near,
    borderRadius: corner.box,
    backgroundColor: VEIL,
  },
});
