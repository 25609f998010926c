/** In points of the device, or a share of the window such as "50%". */
export type SnapPoint = string | number;

export const pointsOf = (point: SnapPoint, room: number) =>
  String(point).endsWith('%') ? (room * parseFloat(String(point))) / 100 : Number(point);
