import { Asset } from 'expo-asset';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PdfPages } from './Pages';
import { type PdfViewProps } from './types';

/** All pages of a PDF, one below the other, as wide as there is room. */
export function PdfView(props: PdfViewProps) {
  const { document } = props;
  return <OpenPdf key={typeof document === 'object' ? document.uri : document} {...props} />;
}

function OpenPdf({ document, title, waiting, onFail, style }: PdfViewProps) {
  const [uri, setUri] = useState(typeof document === 'object' ? document.uri : undefined);
  const [state, setState] = useState<'waits' | 'shows' | 'failed'>('waits');
  const fail = () => {
    setState('failed');
    onFail?.();
  };

  // Phones can't read the app's own files in place, so these are copied first. In browsers such a file is
  // already known by its address, a text.
  const unpack = useEffectEvent((own: number) => {
    const asset = Asset.fromModule(own);
    asset.downloadAsync().then(() => setUri(asset.localUri ?? asset.uri), fail);
  });
  useEffect(() => {
    if (typeof document !== 'object') unpack(document);
  }, [document]);

  return (
    <View role="region" aria-label={title} style={[styles.view, style]}>
      {uri && state !== 'failed' ? (
        <PdfPages uri={uri} onLoad={() => setState('shows')} onFail={fail} />
      ) : null}
      {state === 'waits' ? <View style={styles.waiting}>{waiting}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center' },
});
