type StatisticsNumbersState = {
  totalAppointmentsDuration: number;
  totalFreeAppointmentsDuration: number;
  satisfactionRatio: number;
  ratesCount: number;
};

type StatisticsNumbersAction = {
  type: 'set-statistics-numbers';
  payload: Partial<StatisticsNumbersState>;
};

const initialState: StatisticsNumbersState = {
  totalAppointmentsDuration: 0,
  totalFreeAppointmentsDuration: 0,
  satisfactionRatio: 0,
  ratesCount: 0,
};

export function statisticsNumbersReducer(
  state = initialState,
  action: StatisticsNumbersAction,
): StatisticsNumbersState {
  return action.type === 'set-statistics-numbers' ? { ...state, ...action.payload } : state;
}
