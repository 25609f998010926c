import { type ComponentType } from 'react';
import { CallContext } from '@/foundation/contexts';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useCallData } from './use-call-data';
import { usePlanOffer } from './use-plan-offer';

/** Gives a screen the call that its route names. Told of another call, it starts anew. */
export function CallScreenHOC(Screen: ComponentType) {
  function WithCall() {
    const value = { ...useCallData(), ...usePlanOffer() };
    return (
      <CallContext.Provider value={value}>
        <Screen />
      </CallContext.Provider>
    );
  }
  return function CallRoute() {
    return <WithCall key={useRouteParams<'call-screen'>().channelName} />;
  };
}
