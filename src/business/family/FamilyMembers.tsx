import { useSharedValue } from 'react-native-reanimated';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { FamilyMembersList } from './FamilyMembersList';

/** Where the patient keeps the family members to book for. */
export default function FamilyMembers() {
  const { top, bottom, ongoingCallHeaderHeight } = useCustomInsets();
  const translatY = useSharedValue(0);
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <RecedingPage behind={translatY} style={[room, { paddingBottom: bottom }]}>
      <AppHeader title={strings.FamilyMembers} />
      <FamilyMembersList translatY={translatY} />
    </RecedingPage>
  );
}
