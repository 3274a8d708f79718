/*
 * Holds motions as plain keys, which `movement` turns into smooth curves, one for each channel. In
 * a looping motion the last key runs on into the first: `hipY` of `idle` sinks to 2.6 at 1.2
 * seconds and is back at 0 at 2.4 without a key there, which would clash with the repeated first
 * one. In `run` and `stroll` the far foot repeats the near one half a cycle later, so `nearX` 34
 * at 0 is `farX` 34 at .3; change both together. The motions that play once bring every channel
 * but `wind` back to 0.
 */
import type { Motion } from '../Motion';

/** Breathing: the chest goes first, head, arms and what they hold come after it. */
export const idle: Motion = {
  length: 2.4,
  loop: true,
  fade: 0.15,
  keys: {
    hipY: '0 0, 1.2 2.6',
    chest: '0 0, 1.2 1.2',
    head: '.15 -1, 1.4 1.4',
    armFree: '.1 0, 1.35 5',
    foreFree: '.2 0, 1.5 4',
    armArmed: '.1 0, 1.35 -5',
    weapon: '.2 0, 1.5 -2.5',
    wind: '0 .1, 1.2 .25',
  },
  face: '1.8 closed, 1.93 open',
};

/** One step takes half a cycle; the body is highest while both feet are in the air. */
export const run: Motion = {
  length: 0.6,
  loop: true,
  keys: {
    profile: '0 1',
    hipY: '.05 7, .2 -8, .35 7, .5 -8',
    chest: '0 12, .3 9',
    hip: '0 3',
    head: '.08 -8, .23 -4, .38 -8, .53 -4',
    nearX: '0 34, .15 0, .3 -36, .48 4',
    nearY: '0 0, .15 2, .3 -8, .44 -30, .54 -14',
    nearFoot: '0 -14, .1 0, .22 8, .34 50, .46 30',
    farX: '0 -36, .18 4, .3 34, .45 0',
    farY: '0 -8, .14 -30, .24 -14, .3 0, .45 2',
    farFoot: '.04 50, .16 30, .3 -14, .4 0, .52 8',
    armFree: '0 -44, .3 38',
    foreFree: '.04 -30, .34 -4',
    armArmed: '0 24, .3 -22',
    foreArmed: '.04 -22, .34 -34',
    weapon: '.04 34, .34 22',
    wind: '0 2.4',
  },
};

/** One long leap forwards, for whoever brings the figure to its foe. */
export const dash: Motion = {
  length: 0.4,
  fade: 0.04,
  keys: {
    profile: '0 0, .07 1, .32 1, .4 0',
    hipY: '0 0, .07 10, .2 -4, .34 9, .4 0',
    y: '.06 0, .2 -22, .34 0',
    chest: '0 0, .08 22, .3 18, .4 0',
    head: '0 0, .1 -15, .3 -12, .4 0',
    nearX: '0 0, .1 38, .3 32, .4 0',
    nearY: '.05 0, .18 -18, .33 0',
    nearFoot: '.05 0, .16 -16, .33 0',
    farX: '0 0, .1 -40, .3 -42, .4 0',
    farY: '.05 0, .2 -22, .34 0',
    farFoot: '.05 0, .16 54, .34 0',
    armFree: '0 0, .1 -52, .3 -46, .4 0',
    foreFree: '0 0, .1 -26, .3 -20, .4 0',
    armArmed: '0 0, .1 40, .3 36, .4 0',
    weapon: '0 0, .1 46, .3 40, .4 0',
    wind: '0 .2, .1 2.6, .3 2.4, .4 .2',
  },
  face: '.04 shout, .34 open',
};

/** A walk without haste, with small steps. */
export const stroll: Motion = {
  length: 1.2,
  loop: true,
  keys: {
    profile: '0 .7',
    hipY: '.05 2.5, .35 -2, .65 2.5, .95 -2',
    hipX: '.3 1.5, .9 -1.5',
    hip: '.3 1.5, .9 -1.5',
    chest: '.1 2.5, .7 0',
    head: '.15 -2.5, .45 0, .75 -2, 1.05 .5',
    nearX: '0 11, .3 0, .6 -11, .9 2',
    nearY: '0 0, .6 0, .85 -8, 1.1 -3',
    nearFoot: '0 -5, .15 0, .55 3, .75 16, 1 4',
    farX: '0 -11, .3 2, .6 11, .9 0',
    farY: '0 0, .25 -8, .5 -3, .6 0, 1.1 0',
    farFoot: '.15 16, .4 4, .6 -5, .75 0, 1.15 3',
    armFree: '.05 -13, .65 12',
    foreFree: '.15 -8, .75 2',
    armArmed: '.05 7, .65 -7',
    weapon: '.15 5, .75 0',
    wind: '0 .5',
  },
  face: '.7 closed, .83 open',
};

/** Comes down from above, catches itself and straightens up. */
export const start: Motion = {
  length: 0.9,
  fade: 0,
  keys: {
    y: '0 -240, .24 0',
    squash: '0 -.12, .22 -.12, .3 .16, .46 -.05, .6 0',
    hipY: '.22 0, .32 20, .52 -3, .7 0',
    chest: '0 -6, .32 12, .52 -4, .75 0',
    head: '0 8, .34 -10, .56 5, .8 0',
    armFree: '0 78, .24 70, .38 -12, .56 8, .8 0',
    foreFree: '0 30, .4 -8, .8 0',
    armArmed: '0 -80, .24 -70, .38 8, .56 -8, .8 0',
    weapon: '0 -30, .24 -24, .4 22, .62 -6, .85 0',
    nearX: '0 -6, .22 -10, .5 -10, .66 0',
    farX: '0 6, .22 10, .5 10, .72 0',
    nearFoot: '0 24, .22 0',
    farFoot: '0 30, .22 0',
    ring: '.2 0, .3 .9, .6 0',
  },
};

/** Looks around, stretches and sinks back. */
const stretch: Motion = {
  length: 3.2,
  keys: {
    head: '0 0, .3 -9, .8 -9, 1.1 8, 1.5 8, 1.9 -6, 2.4 -7, 2.8 3, 3.2 0',
    chest: '0 0, .35 -2, 1.15 2, 1.6 0, 1.95 -7, 2.4 -6, 2.75 3, 3.2 0',
    hipY: '0 0, 1.6 4, 1.95 -4, 2.4 -4, 2.75 5, 3.2 0',
    squash: '1.6 0, 1.95 -.03, 2.4 -.03, 2.75 .02, 3.1 0',
    armFree: '0 0, 1.6 -6, 1.95 112, 2.4 118, 2.8 -6, 3.2 0',
    foreFree: '0 0, 1.7 10, 2 34, 2.4 38, 2.85 -4, 3.2 0',
    armArmed: '0 0, 1.6 6, 2 -46, 2.4 -50, 2.8 5, 3.2 0',
    weapon: '0 0, 1.6 4, 2 -14, 2.4 -16, 2.85 5, 3.2 0',
    wind: '0 .2',
  },
  face: '.6 closed, .72 open, 1.85 closed, 2.5 open',
};

/** Cannot stand still: hops and waves. */
const wave: Motion = {
  length: 2.4,
  keys: {
    hipY: '0 0, .2 12, .34 -4, .56 12, .8 0, 2.1 2, 2.4 0',
    y: '.22 0, .38 -34, .54 0',
    squash: '0 0, .2 .07, .36 -.06, .57 .1, .75 0',
    nearFoot: '.24 0, .36 26, .53 0',
    farFoot: '.24 0, .36 30, .53 0',
    head: '0 0, .3 -8, .7 7, 1 9, 1.3 5, 1.6 9, 2 3, 2.4 0',
    chest: '0 0, .2 6, .5 -3, .8 -4, 1.8 -4, 2.4 0',
    armFree: '0 0, .2 -12, .6 92, .9 114, 1.1 92, 1.3 114, 1.5 92, 1.7 110, 2.2 -5, 2.4 0',
    foreFree: '0 0, .7 8, .95 34, 1.15 4, 1.35 34, 1.55 4, 1.75 30, 2.2 0',
    armArmed: '0 0, .2 14, .4 -30, .7 0',
    weapon: '0 0, .25 10, .45 -16, .8 0',
    wind: '0 .2',
  },
  face: '.3 closed, .6 open, 1.2 closed, 1.34 open',
};

/** Plays with the weapon. */
const flourish: Motion = {
  length: 2.2,
  keys: {
    hipY: '0 0, .3 7, .55 -3, .9 0, 1.25 6, 1.6 0',
    chest: '0 0, .3 5, .6 -5, 1.1 -3, 1.3 4, 1.8 0',
    head: '0 0, .3 -3, .6 9, 1 10, 1.3 -5, 1.7 0',
    armArmed: '0 0, .3 20, .52 -66, 1.1 -60, 1.3 -10, 1.6 0',
    foreArmed: '0 0, .3 -26, .55 -28, 1.1 -22, 1.35 6, 1.7 0',
    weapon: '0 0, .3 24, .6 -110, .8 60, 1.02 -130, 1.3 30, 1.7 -4, 2.2 0',
    armFree: '0 0, .3 -12, .6 22, 1.1 18, 1.4 -6, 1.8 0',
    wind: '0 .2',
  },
  face: '1.3 closed, 1.7 open',
};

/**
 * `motionsOf` picks from here by the mood of a look, so each mood needs an entry. Keys of
 * different channels belong together in time: in `wave` the hips sink by 12 at .2, the figure is
 * highest at .38, lands at .54 and is pressed flat by .1 at .57, so moving the hop means moving
 * `hipY`, `squash` and the feet with `y`. In `flourish` the weapon's angles do not count from the
 * arm: at .8 it stands at 60 while `armArmed` is between -66 and -60, and new keys for the arm
 * leave that direction as it is.
 */
export const bored = { calm: stretch, stern: stretch, merry: wave, bold: flourish };
