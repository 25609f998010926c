import { use, useState } from 'react';
import { StyleSheet } from 'react-native';
import { MoreContext } from '@/foundation/contexts';
import { useRtl } from '@/foundation/language';
import { across, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { logOutSvg } from '@/ui-kit/icons/settings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { LogOutModal } from './LogOutModal';
import { type HandleLogOut } from './types';

/** The row that logs out, after a question. */
export function LogoutSection({ handleLogOut }: { handleLogOut: HandleLogOut }) {
  const isStopped = use(MoreContext);
  const rtl = useRtl();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Touchable
        aria-label={strings.logOut}
        onPress={() => {
          if (isStopped?.() !== true) setIsOpen(true);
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
        show={isOpen}
        toggleShow={() => setIsOpen(false)}
        onLogout={() => handleLogOut({ deleteAction: false })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: tall.row, gap: across.near, paddingHorizontal: across.edge },
  turned: { transform: [{ rotate: '180deg' }] },
});
