import { type ConsultantQualityStats } from '@/server/consultants';
import { renderIn } from '@/ui-kit/testing';
import { ConsultantProfileScoreSection } from './ConsultantProfileScoreSection';

const RED = 'rgb(240, 81, 81)';
const AMBER = 'rgb(245, 186, 32)';
const BLUE = 'rgb(72, 109, 246)';
const none = {
  timeAttendance: 0,
  quietSurroundings: 0,
  empathySkills: 0,
  respectCustomerThought: 0,
  listeningSkills: 0,
  feelingSaveDuringSession: 0,
};

/** What each row reads, and the colour of its bar. */
function rowsOf(data: ConsultantQualityStats) {
  const { container } = renderIn('en', <ConsultantProfileScoreSection data={data} isFetching={false} />);
  return [...container.querySelectorAll<HTMLElement>('[style*="width"][style*="background-color"]')].map(
    ({ style, parentElement }) => [parentElement!.previousSibling!.textContent, style.backgroundColor],
  );
}

test('a score reads rounded up, and its colour goes by what it is', () => {
  const { listeningSkills: _, ...others } = none;
  const data = { ...others, timeAttendance: 20.4, quietSurroundings: 21, empathySkills: 70.2 };
  expect(rowsOf({ ...data, respectCustomerThought: 71 })).toEqual([
    ['21%', RED],
    ['21%', AMBER],
    ['71%', AMBER],
    ['71%', BLUE],
    ['0%', RED],
  ]);
});

test('a consultant without any scores gets no section', () => {
  const { container } = renderIn('en', <ConsultantProfileScoreSection data={{}} isFetching={false} />);
  expect(container.textContent).toBe('');
  expect(rowsOf(none)).toEqual([]);
  expect(rowsOf({ ...none, empathySkills: 0.2 })).toHaveLength(6);
});
