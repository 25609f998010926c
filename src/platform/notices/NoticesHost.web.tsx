import { useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { cardOf, pageNotices, watchPageNotices } from './board';
import { DeviceNoticeCard } from './NoticeCard';

/** Draws the notices of the browser build above everything else, sheets included. */
export function NoticesHost() {
  const notices = useSyncExternalStore(watchPageNotices, pageNotices, pageNotices);
  const shown = notices.filter(({ onScreen }) => onScreen);
  return createPortal(
    <View role="status" aria-live="polite" style={styles.host}>
      {shown.map((notice) => (
        <DeviceNoticeCard key={cardOf(notice)} notice={notice} />
      ))}
    </View>,
    document.body,
  );
}

const styles = StyleSheet.create({
  host: {
    // Only the browser's own styles know a fixed position.
    position: 'fixed' as 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 10_000,
    alignItems: 'center',
    gap: 8,
    paddingTop: 12,
    paddingHorizontal: 12,
    pointerEvents: 'box-none',
  },
});
