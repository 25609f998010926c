type RtlState = { rtl: boolean };

type RtlAction = { type: 'set-language-rtl'; payload: boolean };

/** A first start is in Arabic, whatever the language of the device. */
const initialState: RtlState = { rtl: true };

export function rtlReducer(state = initialState, action: RtlAction): RtlState {
  return action.type === 'set-language-rtl' ? { rtl: action.payload } : state;
}
