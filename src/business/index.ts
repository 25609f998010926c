export { NewMemberRelation, type RelationValue } from './family/NewMemberRelation';
