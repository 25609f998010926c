import { navigate } from '@/foundation/navigation';
import { homeSections, type HomeSectionIndex } from '../frame/sections';

type Section = (typeof homeSections)[number]['name'];

const lists: Partial<Record<Section, () => void>> = {
  Programs: () => navigate('programs'),
  'Support Groups': () => navigate('events', { tabName: 'monitoring-events' }),
  Courses: () => navigate('courses-list'),
  Events: () => navigate('events', { tabName: 'upcoming-events' }),
};

/** Opens what another layout shows as a section. Sessions and measures stand on the page itself. */
export const openList = (section: HomeSectionIndex) => lists[homeSections[section].name]?.();
