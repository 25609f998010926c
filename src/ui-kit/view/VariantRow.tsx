/** A coloured row that begins on the side where reading does. */
export { Row as VariantRow, type RowProps as VariantRowProps } from './Row';
