export { CaseStudySheet } from './CaseStudySheet';
