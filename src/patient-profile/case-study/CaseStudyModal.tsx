import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazy } from '@/foundation/lazy';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useBigModalHeight } from '@/ui-kit/sheets/use-big-modal-height';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { SheetPart } from '@/ui-kit/states/SheetPart';

const CaseStudyContent = lazy(async () => ({
  default: (await import('./CaseStudyScreen')).CaseStudyContent,
}));

interface CaseStudyModalProps {
  state: SheetState;
  /** Whom the questions are about; the patient if it is missing. */
  memberId?: string | null;
  animatedValue?: ReportHolder;
}

/** The case study in a tall sheet. However it is closed, the answers stay until they are saved or given up. */
export function CaseStudyModal({ state, ...props }: CaseStudyModalProps) {
  const opened = useOpenedSheet(state);
  return opened ? <OpenedSheet {...props} state={opened} /> : null;
}

function OpenedSheet({ state, memberId, animatedValue }: CaseStudyModalProps) {
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const height = useBigModalHeight(ongoingCallHeaderHeight);
  const [isUp, setIsUp] = useState(false);
  return (
    <SheetWindow name={strings.caseStudy} onRequestClose={state.onClose}>
      <AppBottomSheet
        show={state.show}
        name={strings.caseStudy}
        height={height}
        animatedValue={animatedValue}
        avoidsKeyboardOnIos
        dragsContents={false}
        onClose={state.onClose}
        onOpenAnimationFinished={() => setIsUp(true)}
        onCloseAnimationFinished={state.onCloseAnimationFinished}
      >
        <View style={styles.contents}>
          {isUp ? (
            // Around the contents alone: if the sheet itself went while it is up, the page behind would stay small.
            <SheetPart state={{ show: state.show, onClose: state.onClose }}>
              <CaseStudyContent isSheet memberId={memberId} onClose={state.onClose} />
            </SheetPart>
          ) : (
            <AppLoading />
          )}
        </View>
      </AppBottomSheet>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({ contents: { ...phoneWidth, flex: 1 } });
