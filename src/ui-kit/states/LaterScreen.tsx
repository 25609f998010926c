import { useRoute } from '@react-navigation/native';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppText } from '@/ui-kit/text/AppText';
import { LaterNotice } from './LaterNotice';

const tabs: string[] = Object.values(TabsLabel);

/** A route's name as people write it: "main-clinic" and "walletPage" become "Main clinic" and "Wallet page". */
function readable(name: string) {
  const words = name.replace(/([a-z])([A-Z])/g, '$1 $2').replace(/[-_]+/g, ' ');
  return capital(words.toLowerCase());
}

/** Holds the place of a screen that isn't built yet. A tab has no way back, so it shows its name alone. */
export function LaterScreen() {
  const { name } = useRoute();
  const rtl = useRtl();
  const known: unknown = strings[name as keyof typeof strings];
  // Route names are English; without a text of its own a screen stays without a title in Arabic.
  const title = typeof known === 'string' ? known : rtl ? '' : readable(name);
  return (
    <AppScreenContainer>
      {tabs.includes(name) ? (
        <AppText
          accessibilityRole="header"
          look="title"
          style={{ marginTop: down.far, marginHorizontal: across.edge }}
        >
          {title}
        </AppText>
      ) : (
        <AppHeader hideBorder title={title} />
      )}
      <LaterNotice />
    </AppScreenContainer>
  );
}
