import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { type CourseSubscriptionRecord, type ShownCourse, withSeen } from '@/server/courses';
import { PageSection } from '@/shared/title-page/PageSection';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg } from '@/ui-kit/icons/arrows';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type useOpenFilm } from './use-open-film';
import { VideoItem } from './VideoItem';

interface CourseContentComponentProps {
  course: ShownCourse;
  /** What the patient has seen of it. */
  subscription: CourseSubscriptionRecord | undefined;
  films: ReturnType<typeof useOpenFilm>;
}

/** The films of a course, section by section. */
export const CourseContentComponent = ({ course, ...rest }: CourseContentComponentProps) => (
  <PageSection title={strings.content}>
    <View style={styles.sections}>
      {course.sections.map((item, index) => (
        <Section key={index} {...{ item, index, hasJoined: course.hasJoined }} {...rest} />
      ))}
    </View>
  </PageSection>
);

interface SectionProps extends Omit<CourseContentComponentProps, 'course'> {
  item: ShownCourse['sections'][number];
  index: number;
  hasJoined: boolean;
}

function Section({ item: { title, videos }, index, hasJoined, subscription, films }: SectionProps) {
  const [isOpen, setIsOpen] = useState(false);
  const isLoading = videos.some(({ _id }) => _id === films.loadingId);
  return (
    // Browsers would stretch the letters while the section grows.
    <Animated.View layout={isPhoneApp ? LinearTransition : undefined}>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.section}>
        <Touchable
          activeOpacity={0.7}
          aria-expanded={isOpen}
          onPress={() => {
            // The film that is on its way would open out of nowhere.
            if (!isLoading) setIsOpen(!isOpen);
          }}
        >
          <Row alignItems="center" style={styles.head}>
            <VariantView variant="Blue03" style={styles.number}>
              <AppText look="note" strong variant="BlueBase" textAlign="center">
                {String(index + 1)
                  .padStart(2, '0')
                  .slice(-2)}
              </AppText>
            </VariantView>
            <AppText look="text" strong style={styles.title}>
              {title}
            </AppText>
            <View style={isOpen ? styles.turned : undefined}>
              <AppIcon icon={DownArrowSvg} size={20} />
            </View>
          </Row>
        </Touchable>
        {isOpen ? (
          <Animated.View entering={FadeInUp.duration(250)} exiting={FadeOutUp.duration(150)}>
            {videos.map((video, at) => {
              const seen = withSeen(video, subscription);
              return (
                <VideoItem
                  key={video._id}
                  video={seen}
                  isFirstItem={at === 0}
                  hasJoined={hasJoined}
                  isLoading={video._id === films.loadingId}
                  onPress={() => void films.showVideo(seen)}
                />
              );
            })}
          </Animated.View>
        ) : null}
      </VariantView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: down.near },
  section: { borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  head: {
    minHeight: Math.max(TOUCH, down.far * 2),
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    gap: across.near,
  },
  number: { width: width(32), height: width(32), borderRadius: width(16), justifyContent: 'center' },
  title: { flex: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
});
