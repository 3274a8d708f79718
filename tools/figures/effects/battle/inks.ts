import { down } from '../../../art/paint';

/** The colours of a camp: the dark ink under a stroke, the stroke, and its light. */
export interface Ink {
  deep: string;
  main: string;
  light: string;
  /** A tongue of fire, a drop, a leaf and so on, about 40 high. */
  mote: string;
}

const ink = (deep: string, main: string, light: string, mote: string): Ink => ({
  deep,
  main,
  light,
  mote,
});

/** In the order of the camps' numbers. */
export const inks = {
  fire: ink(
    '#3d0d08',
    '#f0562a',
    '#ffd873',
    'M0 22C-16 20-18 2-8-8C-8-2-4 0-2 0C-6-12 2-20 8-26C6-14 20-6 14 10C12 18 8 22 0 22Z',
  ),
  water: ink(
    '#0d2748',
    '#3d93dc',
    '#c9f2ff',
    'M0-24C10-8 16 2 16 9A16 15 0 0 1-16 9C-16 2-10-8 0-24Z',
  ),
  wind: ink('#0f3526', '#4fb277', '#e6ffc2', 'M-4 24C-22 10-16-14 8-26C20-6 16 16 0 20L4-8Z'),
  thunder: ink('#260f45', '#9a5cf0', '#fff3a8', 'M6-26L-14 4H-2L-8 26L14-6H2Z'),
  moon: ink('#11112c', '#7478d8', '#e9e4ff', 'M8-22A22 22 0 1 0 8 22A18 18 0 1 1 8-22Z'),
  sun: ink('#4a2406', '#f5a623', '#fff9cc', 'M0-26L6-6L24 0L6 6L0 26L-6 6L-24 0L-6-6Z'),
};

export const inkOf = (camp: string): Ink => Object.values(inks)[Number(camp)]!;

export const paintOf = ({ light, main }: Ink) => down('#ffffff', `${light} 30%`, main);
