import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { presentSupportToVisitor, report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { PageLayout } from '@/sign-in/pager/PageLayout';
import { type PagerData } from '@/sign-in/pager/use-pager-data';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Row } from '@/ui-kit/view/Row';
import { CODE_LENGTH } from './code-length';
import { useCodeCheck } from './use-code-check';
import { VerifyNumberContainer } from './VerifyNumberContainer';

interface VerifyNumberModalProps extends PagerData {
  isActive?: boolean;
  updateMode: boolean;
  onNext: () => void;
  onPrev: () => void;
}

/** The second page: checks the one-time code. */
export function VerifyNumberModal(props: VerifyNumberModalProps) {
  const { isActive = true, updateMode, onNext, onPrev, ...pager } = props;
  const check = useCodeCheck(pager, { isActive, updateMode, onNext });
  const { otpCode, isLoading, handleVerifyCode } = check;

  const session = useAppSelector((state) => state.auth.user);
  useEffect(() => {
    if (session) report(signInEvents.codePageOpenedByPatient);
  }, [session]);

  const footer = (
    <Row justifyContent="space-between">
      <ActionButton
        kind="secondary"
        btnText={strings.customerSupport}
        onPress={() => void presentSupportToVisitor()}
        btnStyle={styles.button}
      />
      <ActionButton
        btnText={strings.confirm}
        loadingBtnText={strings.confirming}
        enabled={otpCode.length === CODE_LENGTH}
        isLoading={isLoading}
        onPress={() => void handleVerifyCode(otpCode)}
        btnStyle={styles.button}
      />
    </Row>
  );
  return (
    <PageLayout footer={footer}>
      <VerifyNumberContainer
        pager={pager}
        check={check}
        show={isActive}
        updateMode={updateMode}
        onPrev={onPrev}
      />
    </PageLayout>
  );
}

const styles = StyleSheet.create({ button: { width: '48%' } });
