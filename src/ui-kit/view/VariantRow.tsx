/** A coloured row that runs from the reading start. */
export { Row as VariantRow, type RowProps as VariantRowProps } from './Row';
