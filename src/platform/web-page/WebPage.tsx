import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { mayOpen } from './address';
import { Page } from './Page';
import { type WebPageProps } from './types';

/** Another party's page inside the app, such as a bank's. The app tells it nothing about the patient. */
export function WebPage({ style, ...page }: WebPageProps) {
  const opens = mayOpen(page.url);
  const refuse = useEffectEvent(() => page.onFail?.());
  useEffect(() => {
    if (!opens) refuse();
  }, [opens, page.url]);
  return <View style={[{ flex: 1 }, style]}>{opens && <Page {...page} />}</View>;
}
