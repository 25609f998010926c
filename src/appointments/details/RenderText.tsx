import { View } from 'react-native';
import { openLink } from '@/platform/links';
import { AppText } from '@/ui-kit/text/AppText';

/** What a consultant has written. The first web address in it can be opened, and stands on a line of its own. */
export function RenderText({ text }: { text: string }) {
  const link = /(?:ftp|https?):\/\/\S+/i.exec(text)?.[0];
  if (!link) return <AppText look="text">{text}</AppText>;
  const start = text.indexOf(link);
  const before = text.slice(0, start);
  const after = text.slice(start + link.length);
  return (
    <View>
      {before ? <AppText look="text">{before}</AppText> : null}
      <AppText
        look="text"
        textAlign="left"
        accessibilityRole="link"
        onPress={() => void openLink(link)}
        style={{ textDecorationLine: 'underline' }}
      >
        {link}
      </AppText>
      {after ? <AppText look="text">{after}</AppText> : null}
    </View>
  );
}
