/*
 * Keeps the family members as one list, replaced whole or changed one record at a time by `_id`.
 */
import { type FamilyMemberRecord } from '../types';

type MyFamilyMembersState = { data: FamilyMemberRecord[] };

type MyFamilyMembersAction =
  | { type: 'set-my-family-members'; payload: FamilyMemberRecord[] }
  | { type: 'update-family-member'; payload: { id: string; newValue: Partial<FamilyMemberRecord> } };

const initialState: MyFamilyMembersState = { data: [] };

export function myFamilyMembersReducer(
  state = initialState,
  action: MyFamilyMembersAction,
): MyFamilyMembersState {
  switch (action.type) {
    case 'set-my-family-members':
      return { data: action.payload };
    case 'update-family-member': {
      const { id, newValue } = action.payload;
      // An unknown id gives back the same state object, so nobody sees a change; `map` would make
      // a new array even then.
      if (!state.data.some((member) => member._id === id)) return state;
      return {
        data: state.data.map((member) => (member._id === id ? { ...member, ...newValue } : member)),
      };
    }
    default:
      return state;
  }
}
