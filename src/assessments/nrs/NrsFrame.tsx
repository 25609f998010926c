import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { shareLink } from '@/foundation/share-links';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ShareAction } from '../intro/ShareAction';
import { type PictureName, pictures } from './pictures';

interface NrsFrameProps {
  picture: PictureName;
  /** At the lower edge. */
  footer: ReactNode;
  children: ReactNode;
}

/** The pages before and after the questions: a picture, words below it, and one way on. */
export function NrsFrame({ picture, footer, children }: NrsFrameProps) {
  const { bottom } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  const message = [strings.NRSShareTestMessage, strings.tryAndShare, shareLink('tests/nrs')].join(' ');
  return (
    <AppScreenContainer bottomInsets={0}>
      <AppHeader
        hideBorder
        secondIconComponent={<ShareAction message={message} label={strings.shareQuestions} />}
      />
      <ScrollView
        contentContainerStyle={[styles.contents, { paddingBottom: down.far + down.edge + sessionCard }]}
      >
        {/* The picture gives the result away as much as the words do. */}
        <View {...hiddenFromRecordings} style={styles.words}>
          <VariantView aria-hidden variant="Blue03" style={styles.picture}>
            <SvgMarkup xml={pictures[picture]} width={height(255)} height={height(187)} />
          </VariantView>
          {children}
        </View>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + down.edge }]}>{footer}</View>
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  contents: {
    ...phoneWidth,
    paddingHorizontal: across.edge,
    paddingTop: down.near,
  },
  words: { gap: down.edge },
  picture: {
    height: height(200),
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginBottom: height(28),
    borderRadius: corner.sheet,
    overflow: 'hidden',
  },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingTop: down.edge },
});
