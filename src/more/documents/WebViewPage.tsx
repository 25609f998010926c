import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { WebPage } from '@/platform/web-page';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppLoading } from '@/ui-kit/states/AppLoading';

/** A page of the web within the app. */
export default function WebViewPage() {
  const { url = '', title = '' } = useRouteParams<'WebViewScreen'>();
  const [state, setState] = useState<'loading' | 'there' | 'failed'>('loading');
  const [tries, setTries] = useState(0);
  const tryAgain = () => {
    setState('loading');
    setTries((times) => times + 1);
  };
  return (
    <AppScreenContainer>
      <AppHeader title={title} />
      {state === 'failed' ? (
        <LoadProblem isOffline={false} title={strings.webPageNotLoaded} onRetry={tryAgain} />
      ) : (
        <View style={styles.place}>
          <WebPage
            key={tries}
            url={url}
            title={title}
            onLoad={() => setState('there')}
            onFail={() => setState('failed')}
            style={styles.page}
          />
          {state === 'loading' ? (
            <View style={StyleSheet.absoluteFill}>
              <AppLoading />
            </View>
          ) : null}
        </View>
      )}
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({ place: { flex: 1 }, page: { flex: 1 } });
