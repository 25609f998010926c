import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { envConfig } from '@/foundation/env-config';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { filmsOf, giveUpFilm, trailerOf } from '@/server/courses';
import { Film } from '@/shared/film/Film';
import { useViewer } from '@/shared/viewer/StoryPages';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { ShynessBanner } from '../shyness/ShynessBanner';
import { useFilmChange } from './use-film-change';
import { useSeen } from './use-seen';

/**
 * In its last seconds a film counts as seen: it names the next one, and begins again when it is opened later.
 */
const ENDING = 15;

/** The films of the course, beginning with one of them. */
function filmsFrom(courseId: string | undefined, videoId: string | null | undefined) {
  const films = courseId ? filmsOf(courseId) : [];
  const at = films.findIndex(({ _id }) => _id === videoId);
  return at < 0 ? [] : films.slice(at);
}

/** Its course goes with a scale that anybody can take. */
const isShynessTrailer = (uri: string) => Boolean(uri) && trailerOf(envConfig.SHYNESS_COURSE_ID) === uri;

/** A film of a course, and after it the next one; or the course's trailer. */
export function ShowCourseVideo({ isOpen }: { isOpen: boolean }) {
  const { title = '', uri = '', _id, courseId, ...film } = useRouteParams<'display-video'>();
  const { duration = 0, seenDuration } = film;
  const start = seenDuration ?? 0;
  const { close, closeFor } = useViewer();
  const { top, bottom } = useCustomInsets();
  const seen = useSeen({ courseId, videoId: _id, seenDuration });
  const { play, isWaiting, missing } = useFilmChange(courseId);
  const [nextTitle, setNextTitle] = useState('');
  const [paused, setPaused] = useState(false);
  // Another screen in front stops the film for good: on the way back its voice would come as a surprise.
  const isFocused = useIsFocused();
  if (!isFocused && !paused) setPaused(true);
  usePageTitle(title);

  const goOn = () => {
    const [, next] = filmsFrom(courseId, _id);
    seen.finish(duration);
    if (next) void play(next);
    else close();
  };
  const tryAnew = () => {
    const wanted = missing ?? filmsFrom(courseId, _id)[0];
    if (wanted) void play(wanted);
  };
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <Row alignItems="center" style={styles.head}>
        <AppPressableIcon type="close" onPress={() => close()} svgProps={{ stroke: 'white' }} />
        <AppText
          accessibilityRole="header"
          aria-level={1}
          look="body"
          strong
          variant="white"
          numberOfLines={2}
          style={styles.title}
        >
          {title}
        </AppText>
      </Row>
      <Film
        uri={uri}
        paused={paused || !isOpen}
        setPaused={setPaused}
        startOf={(length) => (length - start < ENDING ? 0 : start)}
        isWaiting={isWaiting}
        hasFailed={Boolean(missing)}
        onProgress={({ position, duration: length }) => {
          seen.follow(position);
          const isEnding = length > 0 && position > length - ENDING;
          setNextTitle(isEnding ? localText(filmsFrom(courseId, _id)[1]?.title) : '');
        }}
        onEnd={goOn}
        onFail={() => {
          if (_id) giveUpFilm(_id);
        }}
        onRetry={courseId ? tryAnew : undefined}
      >
        {nextTitle ? (
          <AppText look="note" variant="white" textAlign="center" numberOfLines={2} style={styles.next}>
            {String(strings.formatString(strings.nextFilm, { title: nextTitle }))}
          </AppText>
        ) : null}
      </Film>
      {isShynessTrailer(uri) ? (
        <View style={styles.banner}>
          <ShynessBanner slideOut={closeFor} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  head: { gap: across.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  title: { flex: 1 },
  banner: { padding: across.edge },
  next: {
    paddingHorizontal: across.far,
    paddingBottom: down.close,
    maxWidth: width(414),
    alignSelf: 'center',
  },
});
