import Animated from 'react-native-reanimated';
import { StyleSheet } from 'react-native';
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { EmptyComponent, type Narrowing } from '@/consultants/list/EmptyComponent';
import { useLeavingHeader } from '@/ui-kit/lists/use-leaving-header';
import { useRefresh } from '@/ui-kit/lists/use-refresh';
import { useReturnToTop } from '@/ui-kit/lists/use-return-to-top';
import { type ConsultantsResult } from '@/consultants/search';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CalenderHint, type CalenderHintProps } from './CalenderHint';
import { type CoupleTherapy, CoupleTherapyTools } from './CoupleTherapyTools';
import { Hint } from './Hint';

export interface ConsultantsListWithCalenderProps extends CalenderHintProps {
  list: ConsultantsResult;
  /** The only list there is at the moment: nothing floats over it, and no kind needs an explanation. */
  isAlone: boolean;
  narrowing: Narrowing;
  /** For a list of couples' consultants that stands by itself, with a search and chips of its own. */
  coupleTherapy?: CoupleTherapy;
}

/** Consultants under a strip of days that leaves while somebody reads on and comes back on the way up. */
export function ConsultantsListWithCalender(props: ConsultantsListWithCalenderProps) {
  const { list, isAlone, narrowing, coupleTherapy, ...hint } = props;
  const { transferredAppointmentId, companyId, isOffer50Discount } =
    useRouteParams<'new-consultants-screen'>();
  const header = useLeavingHeader();
  const refresh = useRefresh(list.refresh);
  const rows = useReturnToTop(list.searchId);

  return (
    <VariantView variant="WhiteSurface" style={styles.page}>
      {coupleTherapy ? <CoupleTherapyTools scrollY={header.scrollY} {...coupleTherapy} /> : null}
      <ConsultantRows
        ref={rows}
        list={list}
        card={{ transferredAppointmentId, companyId, isOffer50Discount }}
        hideFooter={isAlone}
        empty={<EmptyComponent {...narrowing} />}
        header={
          <Animated.View onLayout={header.onLayout} style={header.style}>
            <CalenderHint {...hint} />
            {isAlone ? null : (
              <VariantView variant="WhiteSurface">
                <Hint />
              </VariantView>
            )}
          </Animated.View>
        }
        headerFrameStyle={header.frameStyle}
        onScroll={header.onScroll}
        {...refresh}
      />
    </VariantView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
