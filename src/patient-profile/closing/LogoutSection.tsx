import { use } from 'react';
import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { lazy } from '@/foundation/lazy';
import { across, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { logOutSvg } from '@/ui-kit/icons/settings';
import { MoreContext } from '@/ui-kit/rows/more-context';
import { ConfirmSheet } from '@/ui-kit/sheets/ConfirmSheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { OptionalPart } from '@/ui-kit/states/OptionalPart';
import { AppText, type AppTextProps } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** The row that logs out, after a question. */
export function LogoutSection({ handleLogOut }: { handleLogOut: HandleLogOut }) {
  const isStopped = use(MoreContext);
  const rtl = useRtl();
  const question = useSheet();
  return (
    <>
      <Touchable
        aria-label={strings.logOut}
        onPress={() => {
          if (isStopped?.() !== true) question.open();
        }}
      >
        <Row alignItems="center" style={styles.row}>
          <AppIcon
            icon={logOutSvg}
            variant="RedBase"
            variantType="stroke"
            style={rtl ? styles.turned : undefined}
          />
          <AppText look="body" variant="RedBase">
            {strings.logOut}
          </AppText>
        </Row>
      </Touchable>
      <LogOutModal
        show={question.show}
        toggleShow={question.onClose}
        onLogout={() => handleLogOut({ deleteAction: false })}
      />
    </>
  );
}

const UnsentWords = lazy(async () => ({
  default: (await import('@/shared/conversation/UnsentNote')).UnsentNote,
}));

/** Warns of messages that a sign-out would delete. */
export const UnsentNote = (props: AppTextProps) => (
  <OptionalPart>
    <UnsentWords {...props} />
  </OptionalPart>
);

interface LogOutModalProps {
  show: boolean;
  toggleShow: () => void;
  onLogout: () => void;
}

/** Asks before logging out. */
function LogOutModal({ show, toggleShow, onLogout }: LogOutModalProps) {
  return (
    <ConfirmSheet
      state={{ show, onClose: toggleShow }}
      title={strings.logOut}
      confirmText={strings.logOut}
      lock="log out"
      onConfirm={onLogout}
    >
      <AppText look="body" textAlign="center">
        {strings.logoutWarning}
      </AppText>
      <UnsentNote look="body" textAlign="center" style={styles.note} />
    </ConfirmSheet>
  );
}

/** Ends the session: everywhere after the account was deleted, otherwise only on this device. */
export type HandleLogOut = (end: { deleteAction: boolean }) => void;

const styles = StyleSheet.create({
  row: { minHeight: tall.row, gap: across.near, paddingHorizontal: across.edge },
  note: { marginTop: down.near },
  turned: { transform: [{ rotate: '180deg' }] },
});
