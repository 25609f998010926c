import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { isHeard, mayOpen } from './address';
import { type WebPageProps } from './types';

/** Frames inside a bank's page start empty, and the page's scripts fill them. */
const isFilledByPage = (url: string) => /^(about|data|blob):/.test(url);

export function Page({ url, homeUrl, title, onMessage, onLoad, onFail }: Omit<WebPageProps, 'style'>) {
  const failed = useRef(false);
  const fail = () => {
    failed.current = true;
    onFail?.();
  };
  return (
    <WebView
      source={{ uri: url }}
      accessibilityLabel={title}
      style={styles.page}
      // The library would hand addresses outside this list to other apps without asking.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url: next, isTopFrame }) =>
        mayOpen(next) || (isTopFrame === false && isFilledByPage(next))
      }
      // New windows open in this view.
      setSupportMultipleWindows={false}
      javaScriptCanOpenWindowsAutomatically
      onMessage={({ nativeEvent }) => {
        if (isHeard(nativeEvent.url, { url, homeUrl })) onMessage?.(nativeEvent.data);
      }}
      // This also comes after a page that the server refused. Android then even reports that it has begun anew.
      onLoad={() => {
        if (!failed.current) onLoad?.();
      }}
      onError={fail}
      onHttpError={fail}
      onRenderProcessGone={fail}
      onContentProcessDidTerminate={fail}
      renderError={() => <View />}
    />
  );
}

// What stands behind shows until the page has something to show, as in a browser.
const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });
