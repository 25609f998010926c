import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { forgetVideoLink, type ShownCourse } from '@/server/courses';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { circle, gray, outline, picture } from '@/ui-kit/icons/draw';
import { padlock } from '@/ui-kit/icons/shapes';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useDurationWords } from './duration-words';

const lockIcon = outline(padlock, { color: gray });
const playVideoBlack = picture(
  20,
  20,
  `<path fill="#fff" d="${circle(10, 10, 10)}"/><path fill="#0A1326" d="M8 6.6v6.8a.6.6 0 0 0 .92.5l5.3-3.4a.6.6 0 0 0 0-1L8.92 6.1A.6.6 0 0 0 8 6.6z"/>`,
);

interface VideoItemProps {
  /** With what the patient has seen of it. */
  video: ShownCourse['sections'][number]['videos'][number];
  isFirstItem: boolean;
  hasJoined: boolean;
  /** It is about to open. */
  isLoading: boolean;
  onPress: () => void;
}

/** A film of a course. Only those who have joined can open it. */
export function VideoItem(props: VideoItemProps) {
  const { video, isFirstItem, hasJoined, isLoading, onPress } = props;
  const { _id, duration, seenDuration } = video;
  const length = useDurationWords(duration);
  const seen = duration > 0 ? Math.min(100, Math.round((seenDuration / duration) * 100)) : 0;
  useEffect(() => () => forgetVideoLink(_id), [_id]);

  const title = localText(video.title);
  const share = seen ? String(strings.formatString(strings.seenShare, { val: seen })) : '';
  const state = hasJoined ? share : strings.lockedFilm;
  return (
    <Touchable
      activeOpacity={0.7}
      disabled={!hasJoined}
      aria-label={[title, length, state].filter(Boolean).join(', ')}
      aria-busy={isLoading}
      onPress={onPress}
    >
      <Row alignItems="center" borderVariant="Gray03" style={[styles.row, !isFirstItem && styles.line]}>
        <View style={styles.picture}>
          <ImageWithBlurhash
            imageUri={video.thumbnailUrl ?? undefined}
            blurhash={video.thumbnailBlurHash}
            resizeMode="cover"
            imageStyle={StyleSheet.absoluteFill}
          />
          <LinearGradient colors={['rgba(10, 19, 38, 0)', 'rgba(10, 19, 38, 0.5)']} style={styles.shade} />
          {/* In a view of its own, or browsers draw it below the picture. */}
          <View>{hasJoined ? <AppIcon icon={playVideoBlack} size={20} /> : null}</View>
          {hasJoined && seen > 0 ? (
            <View style={styles.track}>
              <View style={[styles.seen, { width: `${seen}%` }]} />
            </View>
          ) : null}
        </View>
        <View style={styles.texts}>
          <AppText look="text">{title}</AppText>
          {length ? (
            <AppText look="note" variant="Black02">
              {length}
            </AppText>
          ) : null}
        </View>
        <End hasJoined={hasJoined} isLoading={isLoading} />
      </Row>
    </Touchable>
  );
}

function End({ hasJoined, isLoading }: { hasJoined: boolean; isLoading: boolean }) {
  if (isLoading) return <AppSpinner size={24} />;
  return hasJoined ? null : <AppIcon icon={lockIcon} />;
}

const styles = StyleSheet.create({
  row: { padding: across.near, gap: across.near },
  line: { borderTopWidth: 1 },
  picture: {
    width: width(80),
    height: height(56),
    borderRadius: corner.box,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  shade: StyleSheet.absoluteFill,
  track: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, backgroundColor: '#BDC1C9' },
  seen: { height: '100%', backgroundColor: '#DB1818' },
  texts: { flex: 1, gap: down.tight },
});
