import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { type Scale } from '../scales/catalogue';
import { useRoomForCard } from '../scales/use-room-for-card';
import { ShareResult } from './ShareResult';

interface ResultsPageProps {
  title: string;
  /** The measure whose result can be shared, and what that is. */
  scale?: Scale;
  result?: string;
  children: ReactNode;
}

/** A page about results, which no recording shows. The card of a running session covers none of it. */
export function ResultsPage({ title, scale, result, children }: ResultsPageProps) {
  const room = down.apart + useRoomForCard();
  return (
    <AppScreenContainer>
      <AppHeader
        title={title}
        hideBorder
        secondIconComponent={scale && result ? <ShareResult scale={scale} result={result} /> : undefined}
      />
      <ScrollView
        showsVerticalScrollIndicator={false}
        // A browser that brings what has the focus into sight doesn’t leave it behind the card.
        style={{ scrollPaddingBottom: room } as object}
        contentContainerStyle={[styles.page, { paddingBottom: room }]}
      >
        <View {...hiddenFromRecordings}>{children}</View>
      </ScrollView>
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({ page: phoneWidth });
