import { seconds } from '../seconds';

export type Stack = readonly [id: number, count: number, endtime?: number];

const yesterday = seconds() - 86_400;

/** Template ids and counts of what common accounts begin with; features add lines of their own. */
export const firstItems: readonly Stack[] = [
  [202001, 1],
  [201001, 20],
  [201002, 8],
  [201004, 10],
  [202003, 3],
  [203002, 36],
  [204002, 5],
  [101001, 1],
  [101051, 1],
  [301204, 12],
  [202010, 1, yesterday],
];
