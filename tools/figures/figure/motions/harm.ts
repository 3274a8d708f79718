import type { Motion } from '../Motion';

/** Struck from the front: the head goes first and comes back last. */
export const beaten: Motion = {
  length: 0.5,
  fade: 0.03,
  keys: {
    x: '0 0, .07 -20, .18 -22, .4 0',
    chest: '0 0, .07 -18, .2 -14, .36 5, .5 0',
    head: '0 0, .06 -16, .14 10, .3 -7, .5 0',
    hipY: '0 0, .1 7, .22 9, .45 0',
    armFree: '0 0, .09 46, .2 36, .38 -8, .5 0',
    foreFree: '0 0, .12 28, .4 0',
    armArmed: '0 0, .09 -52, .2 -40, .38 8, .5 0',
    foreArmed: '0 0, .12 -20, .4 0',
    weapon: '0 0, .1 -30, .22 -24, .4 8, .5 0',
    farX: '0 0, .1 16, .24 16, .38 0',
    nearX: '0 0, .1 -6, .4 0',
  },
  face: '.02 hurt, .38 open',
};

/** Thrown back, falls, rebounds once and lies still. */
export const die: Motion = {
  length: 0.95,
  fade: 0.03,
  keys: {
    x: '0 0, .14 -14, .4 46, .52 84, .66 92, .95 92',
    y: '0 0, .16 -34, .34 -62, .5 -42, .6 -58, .72 -42, .95 -42',
    turn: '0 0, .12 -12, .34 -62, .5 -88, .6 -82, .72 -90, .95 -90',
    chest: '0 0, .08 -18, .4 10, .52 -6, .64 4, .8 0',
    head: '0 0, .08 -14, .34 14, .52 -12, .64 5, .84 -3, .95 -3',
    armFree: '0 0, .14 66, .42 100, .56 40, .68 60, .84 44, .95 44',
    foreFree: '0 0, .16 30, .6 6, .95 10',
    armArmed: '0 0, .14 -70, .42 -96, .56 -30, .68 -46, .84 -34, .95 -34',
    weapon: '0 0, .2 -40, .5 -96, .64 -66, .8 -78, .95 -78',
    nearX: '.1 0, .36 -14, .6 -5, .95 -5',
    farX: '.1 0, .36 20, .6 10, .95 10',
    nearY: '.1 0, .36 -18, .56 0',
    farY: '.1 0, .36 -26, .58 0',
  },
  face: '.02 hurt, .56 closed',
};
