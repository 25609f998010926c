import {
  CommonActions,
  type ParamListBase,
  StackActions,
  type StackNavigationState,
} from '@react-navigation/native';
import { navigate } from '@/foundation/navigation';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { useAppDispatch } from '@/foundation/store';
import { setHomeTabClicked } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { coursesKey } from '@/server/courses';
import { markEventJoined } from '@/server/events';
import { readUsageSoon } from '@/server/membership';
import { myProgramsKey } from '@/server/programs';
import { queryClient, queryKey } from '@/server/query';
import { type BookingSuccessParams } from '../routes';
import { type SuccessKind } from './success-details';

type Step = { label: string; go: () => void };

const refresh = (key: readonly unknown[]) => void queryClient.invalidateQueries({ queryKey: key });

/**
 * Leads to the page from which the program was joined. A patient who came from a treatment plan has no such
 * page: a new one takes the place of the choice of a specialist and of all above it, or the way back would
 * lead to "Book now" for what has just been paid.
 */
const toProgram =
  (params: ReactNavigation.RootParamList['program-details']) =>
  ({ routes, ...stack }: StackNavigationState<ParamListBase>) => {
    const choice = routes.findIndex(({ name }) => name === 'program-consultants');
    if (choice < 1 || routes[choice - 1]!.name === 'program-details') {
      return StackActions.popTo('program-details', params);
    }
    const left = [...routes.slice(0, choice), { name: 'program-details', params }];
    return CommonActions.reset({ ...stack, routes: left, index: choice });
  };

/** Where the patient goes from here: the main way, and for some the way home. */
export function useNextSteps(kind: SuccessKind, params: BookingSuccessParams): { main: Step; home?: Step } {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { course, event, programId, programSubscriptionId, isTransferred } = params;

  const step = (label: string, go: () => void): Step => ({
    label,
    go: () => {
      if (params.isHalvioPlusSubscribrd) readUsageSoon();
      go();
    },
  });

  const home = step(strings.homePage, () => {
    if (kind === 'course') refresh(coursesKey(true));
    navigation.popToTop();
  });

  switch (kind) {
    case 'laboratory':
      return {
        main: step(strings.medicalTestsScreen, () => {
          refresh(queryKey('MedicalTests'));
          navigation.popToTop();
          // From the tabs, so that the way back leads there.
          setTimeout(navigate, 100, 'MedicalTests');
        }),
      };
    case 'refund':
      return { main: step(strings.trackRequestStatus, () => navigation.replace('tickets-screen')), home };
    case 'prescription':
      return {
        main: step(strings.homePage, () => {
          dispatch(setHomeTabClicked(true));
          navigation.popTo('home-bottom-tabs', { screen: TabsLabel.HOME });
        }),
      };
    case 'course':
      return {
        main: step(strings.startCourse, () => {
          refresh(coursesKey(true));
          navigation.popTo('course-details', { _id: course?._id });
        }),
        home,
      };
    case 'event':
      return {
        main: step(strings.eventPage, () => {
          if (event) markEventJoined(event.id);
          navigation.popTo('mettingdetails', { eventId: event?.id });
        }),
      };
    case 'program':
      return {
        main: step(strings.programPage, () => {
          refresh(myProgramsKey());
          navigation.dispatch(toProgram({ programId, programSubscriptionId }));
        }),
      };
    default:
      return {
        main: step(strings.myAppointmets2, () =>
          navigation.popTo('home-bottom-tabs', {
            screen: TabsLabel.APPOINTMENTS,
            params: { isTransferred },
          }),
        ),
      };
  }
}
