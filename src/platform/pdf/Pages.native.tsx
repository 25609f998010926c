import { lazy, Suspense } from 'react';
import { StyleSheet } from 'react-native';
import { type PagesProps } from './types';

const Pdf = lazy(() => import('react-native-pdf'));

/** `fitPolicy` 0 makes the pages as wide as the view. */
export function PdfPages({ uri, onLoad, onFail }: PagesProps) {
  return (
    <Suspense fallback={null}>
      <Pdf
        source={{ uri }}
        fitPolicy={0}
        trustAllCerts={false}
        renderActivityIndicator={() => <></>}
        onLoadComplete={onLoad}
        onError={onFail}
        style={styles.pages}
      />
    </Suspense>
  );
}

const styles = StyleSheet.create({ pages: { flex: 1, backgroundColor: 'transparent' } });
