export { CaseStudyModal } from './CaseStudyModal';
