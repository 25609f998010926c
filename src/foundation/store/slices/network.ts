/**
 * Keeps whether there is a connection, taken as true until an action says otherwise.
 */
type NetworkState = { isConnected: boolean };

type NetworkAction = { type: 'set_internet_Connection'; payload: boolean };

const initialState: NetworkState = { isConnected: true };

export function networkReducer(state = initialState, action: NetworkAction): NetworkState {
  return action.type === 'set_internet_Connection' ? { isConnected: action.payload } : state;
}
