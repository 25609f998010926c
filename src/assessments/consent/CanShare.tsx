import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useNoLoginUser } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { height, phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { HelpAtOnce } from '../result/HelpAtOnce';
import { findScale, type Scale } from '../scales/catalogue';
import { thinksOfHarm } from '../scales/phq';
import { UnknownScale } from '../scales/UnknownScale';
import { useKeptAnswers } from '../scales/use-kept-answers';
import { useRoomForCard } from '../scales/use-room-for-card';
import { useSaveAnswers } from './use-save-answers';

/** Asks between the last answer and the result whether the answers may be shared. */
export default function CanShare() {
  const { test } = useRouteParams<'canShare'>();
  const scale = findScale('test', test);
  usePageTitle(scale ? strings[scale.name] : strings.unknownScale);
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      {scale ? <Choice scale={scale} /> : <UnknownScale namesPage />}
    </AppScreenContainer>
  );
}

function Choice({ scale }: { scale: Scale }) {
  const { answers } = useKeptAnswers(scale);
  const isGuest = useNoLoginUser();
  const room = useRoomForCard();
  const problem = useSheet<string>();
  const { isSaving, handleShareChoice } = useSaveAnswers(scale, (message) => problem.open(message));
  const [accepted, setAccepted] = useState<boolean>();
  const choose = (accept: boolean) => {
    setAccepted(accept);
    handleShareChoice(accept);
  };
  return (
    <View {...hiddenFromRecordings} style={[styles.page, { paddingBottom: room }]}>
      {/* The buttons scroll too: on a small phone they would stand below the numbers, with their question out of sight. */}
      <ScrollView contentContainerStyle={styles.whole}>
        <View style={styles.question}>
          {/* The result may never come: without a connection, or for a guest who closes the sign-in. */}
          {thinksOfHarm(answers) ? (
            <View style={styles.help}>
              <HelpAtOnce />
            </View>
          ) : (
            <View aria-hidden style={[styles.disc, { backgroundColor: scale.color }]}>
              <AppIcon icon={scale.icon} size={64} />
            </View>
          )}
          <AppText accessibilityRole="header" aria-level={1} look="headline" textAlign="center">
            {strings.shareYourAnswers}
          </AppText>
          <AppText look="text" variant="Black02" textAlign="center">
            {isGuest ? strings.savedOnceSignedIn : strings.savedEitherWay}
          </AppText>
        </View>
        <View style={styles.buttons}>
          <ActionButton
            btnText={strings.shareAnswers}
            enabled={!isSaving || accepted}
            isLoading={isSaving && accepted}
            onPress={() => choose(true)}
          />
          <ActionButton
            kind="secondary"
            btnText={strings.doNotShareAnswers}
            enabled={!isSaving || !accepted}
            isLoading={isSaving && !accepted}
            onPress={() => choose(false)}
          />
        </View>
      </ScrollView>
      <ErrorWindow state={problem} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, flex: 1 },
  whole: { flexGrow: 1, paddingHorizontal: across.edge },
  question: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: down.near },
  help: { alignSelf: 'stretch', marginBottom: down.near },
  disc: {
    width: height(128),
    height: height(128),
    marginBottom: down.near,
    borderRadius: height(64),
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttons: { gap: down.near, paddingVertical: down.edge },
});
