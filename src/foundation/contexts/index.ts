/*
 * Creates contexts for the state that screen containers hand down, and the hooks that read them.
 * The contexts created here start as undefined and take their types from `ContextValues`, which
 * features extend by declaration merging. Plain hooks return the provided value as it is. Those
 * for tabbed lists pick the entry named like the current route, and those for home and program
 * details can hand back just a part.
 */
import { useRoute } from '@react-navigation/native';
import { createContext, useContext } from 'react';

export { MoodTrackerModalContext, useMoodTrackerModalContext } from './mood-tracker-modal';

/**
 * What each screen's container hands down. The feature that fills a context declares its value beside the
 * container, so that nothing here depends on features:
 *
 *   declare module '@/foundation/contexts' {
 *     interface ContextValues {
 *       PaymentContext: PaymentState;
 *     }
 *   }
 */
export interface ContextValues {
  SafeAreaContext: { top: number; bottom: number; left: number; right: number } | undefined;
  /** The check for a connection: shows its notice and answers true when there is none. */
  MoreContext: (() => true | undefined) | undefined;
}

/**
 * A name that no feature has declared gives `never` instead of a compile error, so this module
 * compiles without the features.
 */
type Value<Name extends string> = Name extends keyof ContextValues ? ContextValues[Name] : never;
/**
 * The same lookup for any type. Given a union of names it yields the union of their types, and a
 * name that is not there adds nothing.
 */
type Field<Record, Name extends string> = Name extends keyof Record ? Record[Name] : never;

// Readers run inside their provider. The few that may not, have "undefined" in the type of their value.
const create = <Name extends string>(_name: Name) => createContext(undefined as Value<Name>);

/**
 * The string only selects the type; `create` ignores it at run time. It has to match the key in
 * `ContextValues`, or the value is typed `never`.
 */
export const SafeAreaContext = create('SafeAreaContext');
export const ConsultantProfileContext = create('ConsultantProfileContext');
export const PaymentContext = create('PaymentContext');
export const ChatContext = create('ChatContext');
export const CallContext = create('CallContext');
export const EventChatContext = create('EventChatContext');
export const EventMeetingContext = create('EventMeetingContext');
export const EventsContext = create('EventsContext');
export const EventDetailsContext = create('EventDetailsContext');
export const ProgramsContext = create('ProgramsContext');
export const MyProgramsContext = create('MyProgramsContext');
export const ProgramDetailsContext = create('ProgramDetailsContext');
export const ProgramConsultantsContext = create('ProgramConsultantsContext');
export const ProgramQuestionContext = create('ProgramQuestionContext');
export const HomeContext = create('HomeContext');
export const MyAppointmentsContext = create('MyAppointmentsContext');
export const CommunityHomeContext = create('CommunityHomeContext');
export const CommunityPostDetailsContext = create('CommunityPostDetailsContext');
export const MoodHistoryContext = create('MoodHistoryContext');
export const MoreContext = create('MoreContext');
export const WalletContext = create('WalletContext');
export const FlowContext = create('FlowContext');

export const useConsultantProfileContext = () => useContext(ConsultantProfileContext);
export const usePaymentContext = () => useContext(PaymentContext);
export const useEventChatContext = () => useContext(EventChatContext);
export const useEventMeetingContext = () => useContext(EventMeetingContext);
export const useEventDetailsContext = () => useContext(EventDetailsContext);
export const useProgramConsultantsContext = () => useContext(ProgramConsultantsContext);
export const useProgramQuestionsContext = () => useContext(ProgramQuestionContext);
export const useMyAppointmentsContext = () => useContext(MyAppointmentsContext);
export const useCommunityHomeContext = () => useContext(CommunityHomeContext);
export const useCommunityPostDetailsContext = () => useContext(CommunityPostDetailsContext);
export const useMoodHistoryContext = () => useContext(MoodHistoryContext);

/** Tabs are routes named like the entries, so that one list component serves every tab of a screen. */
const useEntryOfRoute = (value: object) => (value as Record<string, unknown>)[useRoute().name];

/**
 * The route is known only at run time, so the type is the union of all entries. The hook has to
 * run inside a screen, for `useRoute`, as well as inside the provider.
 */
export const useEventsContext = () =>
  useEntryOfRoute(useContext(EventsContext)) as Value<'EventsContext'>[keyof Value<'EventsContext'>];
export const useProgramsContext = () =>
  useEntryOfRoute(useContext(ProgramsContext)) as Value<'ProgramsContext'>[keyof Value<'ProgramsContext'>];
/**
 * Typed by these two tabs alone, so other entries that the value may hold stay out of the result
 * type.
 */
export const useMyProgramsContext = () =>
  useEntryOfRoute(useContext(MyProgramsContext)) as Field<
    Value<'MyProgramsContext'>,
    'upcoming-programs' | 'closed-programs'
  >;

type Home = Value<'HomeContext'>;

export function useHomeContext(): Home;
export function useHomeContext<Part>(selector: (value: Home) => Part): Part;
/**
 * The selector shapes the result but doesn't save any drawing: a component that reads the context
 * is drawn again whenever the provided value changes, even if the selected part is the same.
 */
export function useHomeContext<Part>(selector?: (value: Home) => Part) {
  const value = useContext(HomeContext);
  return selector ? selector(value) : value;
}

type ProgramDetails = Value<'ProgramDetailsContext'>;
/**
 * Goes through `Field` twice, so it ends as `never` while the context or the query is undeclared.
 */
type DataOf<Name extends string> = Field<Field<ProgramDetails, Name>, 'data'>;
type ProgramDetailsOptions<Part> = {
  onlyProgram?: boolean;
  onlySubscription?: boolean;
  callback?: (value: ProgramDetails) => Part;
};

export function useProgramDetailsContext(): ProgramDetails;
/**
 * Stands before the overloads for single parts because the callback also wins at run time: with
 * `onlyProgram` and a callback, the result is what the callback returns.
 */
export function useProgramDetailsContext<Part>(
  options: ProgramDetailsOptions<Part> & { callback: (value: ProgramDetails) => Part },
): Part;
export function useProgramDetailsContext(options: { onlyProgram: true }): DataOf<'programQuery'>;
export function useProgramDetailsContext(options: {
  onlySubscription: true;
}): DataOf<'programSubscriptionQuery'>;
export function useProgramDetailsContext<Part>(options: ProgramDetailsOptions<Part> = {}): unknown {
  const value = useContext(ProgramDetailsContext);
  // The cast is for the compiler alone. A query is touched only when its flag is set, so a
  // callback or a call without options works whatever the value holds.
  const queries = value as Record<'programQuery' | 'programSubscriptionQuery', { data: unknown }>;
  if (options.callback) return options.callback(value);
  // With both flags set the program wins.
  if (options.onlyProgram) return queries.programQuery.data;
  if (options.onlySubscription) return queries.programSubscriptionQuery.data;
  return value;
}
