import { lazy } from '@/foundation/lazy';
import { strings } from '@/foundation/strings';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { ButtonPair } from './ButtonPair';

const UnsentNote = lazy(async () => ({
  default: (await import('@/shared/conversation/UnsentNote')).UnsentNote,
}));

interface LogOutModalProps {
  show: boolean;
  toggleShow: () => void;
  onLogout: () => void;
}

/** Asks before somebody is logged out. */
export function LogOutModal({ show, toggleShow, onLogout }: LogOutModalProps) {
  return (
    <Sheet
      state={useShownSheet(show, toggleShow)}
      title={strings.logOut}
      action={
        <ButtonPair
          first={{ kind: 'destructive', btnText: strings.logOut, onPress: onLogout }}
          second={{ btnText: strings.cancel, onPress: toggleShow }}
        />
      }
    >
      <AppText look="body" textAlign="center">
        {strings.logoutWarning}
      </AppText>
      <UnsentNote />
    </Sheet>
  );
}
