/*
 * Lets the patient type the community name, between choosing the emoji and choosing topics. The
 * field works on a local copy of the name in the store: the copy starts from the store, follows it
 * when it changes, and writes back each typed name that isn't blank. Thus the store keeps the last
 * usable name, while the field itself may be empty for a while.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { onSelectedCommunityName, useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { userProfile } from '@/ui-kit/icons/people';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { AppText } from '@/ui-kit/text/AppText';
import { UpdatedCommunityAvatar } from './CommunityAvatar';

/** Under which name the community knows the patient. */
export default function CommunityUpdatedName() {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { yourCommunityName } = useCommunitySelector();
  // The local copy is needed because a blank entry isn't stored. If the field showed the store's
  // name directly, deleting the last letter would bring it back at once.
  const [updateName, setUpdateName] = useState(yourCommunityName ?? '');
  // Takes over a name that reaches the store after the first render. A missing name is skipped, so
  // it can't wipe out what is in the field.
  useWhenInFront(() => {
    if (yourCommunityName) setUpdateName(yourCommunityName);
  }, [yourCommunityName]);

  const change = (name: string) => {
    setUpdateName(name);
    // A patient who goes back for another emoji finds it here again.
    if (name.trim()) dispatch(onSelectedCommunityName({ selectedCommunityName: name }));
  };
  // The button is enabled only when something is left after trimming, so no blank name gets here.
  // The name is stored as typed: "Palm " keeps its space.
  const goOn = () => {
    navigation.navigate('interested-topics');
    dispatch(onSelectedCommunityName({ selectedCommunityName: updateName }));
  };
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <PageHeading>{strings.name}</PageHeading>
      <AppKeyboardAvoiding
        scrollViewProps={{ keyboardShouldPersistTaps: 'handled' }}
        childAfterScrolling={
          <View style={styles.foot}>
            <ActionButton btnText={strings.continue} enabled={Boolean(updateName.trim())} onPress={goOn} />
          </View>
        }
      >
        <View style={styles.form}>
          <UpdatedCommunityAvatar />
          <UpdatedNameCommunity updateName={updateName} setUpdateName={change} />
        </View>
      </AppKeyboardAvoiding>
    </AppScreenContainer>
  );
}

interface UpdatedNameCommunityProps {
  updateName: string;
  setUpdateName: (name: string) => void;
}

/**
 * Only leading spaces are hidden, so two spaces show as an empty field. Trimming the end as well
 * would swallow the space after a first word and make a second one impossible to type.
 */
function UpdatedNameCommunity({ updateName, setUpdateName }: UpdatedNameCommunityProps) {
  return (
    <View>
      <AppInput
        {...hiddenFromRecordings}
        label={strings.name}
        placeholder={strings.EnterYourName}
        autoCapitalize="none"
        leftItem={<AppIcon icon={userProfile} size={24} />}
        leftItemSpace={across.close}
        value={updateName.trimStart()}
        onChangeText={setUpdateName}
        containerStyle={styles.field}
      />
      <AppText look="text" size={14} variant="Black02">
        {strings.updateCommunityNameDetails}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { ...phoneWidth, padding: across.edge, gap: down.far },
  field: { marginBottom: down.near },
  foot: { ...phoneWidth, padding: across.edge },
});
