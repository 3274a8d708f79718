/*
 * Gathers what a figure is drawn from: body parts first, then expressions, then the lights. Names
 * bind the pieces to the rest: `isLight` sorts them by name, and the bones and pose channels of
 * the lights are called the same. Lights are drawn about their own zero, which comes to lie on
 * their bone, and each box must leave room for the blur.
 */
import type { Expression } from '../../art/figure/face';
import type { Look } from '../../art/figure/Look';
import { figureParts, turnedHead } from '../../art/figure/parts';
import { blur, round } from '../../art/paint';
import type { Piece } from '../skeleton/packPieces';

/** In the order of their numbers in `faces`. */
export const expressions: Expression[] = ['closed', 'hurt', 'shout'];

/** Eyes and mouth; everything around them is as on the head that it is laid over. */
const mask = [-38, -243, 86, 58] as const;

type Light = 'ring' | 'trail' | 'shot' | 'light';

export function isLight(name: string): name is Light {
  return ['ring', 'trail', 'shot', 'light'].includes(name);
}

export function piecesOf(look: Look): Piece[] {
  // Each is a whole head cut to the box, which reaches from -38 to 48 across and from -243 to -185
  // in height.
  const faces = expressions.map((name) => ({ name, svg: turnedHead(look, name), box: mask }));
  // A bow has an arrow and no trail, so `trail` keys show nothing with it, and `shot` keys show
  // nothing with other weapons.
  return [...figureParts(look), ...faces, ring, look.weapon === 'bow' ? arrow : trail, light];
}

// Lights are white, because each figure gives them its colour.

const light: Piece = {
  name: 'light',
  svg: `<circle r="30" fill="${round('#ffffff', '#ffffffaa 30%', '#ffffff00')}"/>`,
  box: [-30, -30, 60, 60],
};

const ring: Piece = {
  name: 'ring',
  svg:
    '<g fill="none" stroke="#ffffff" transform="scale(1 .36)">' +
    '<circle r="74" stroke-width="5"/><circle r="62" stroke-width="2"/>' +
    '<path d="M0-62L54 31H-54ZM0 62L54-31H-54Z" stroke-width="2.4"/>' +
    `<circle r="76" stroke-width="10" opacity=".35" filter="${blur(4)}"/></g>`,
  box: [-86, -34, 172, 68],
};

/**
 * The outer edge lies on a circle of 128 around zero, so turning the bone sweeps the sickle along
 * that circle.
 */
const trail: Piece = {
  name: 'trail',
  svg:
    '<path d="M0-128A128 128 0 0 1 128 0A150 150 0 0 0 0-128Z" fill="#ffffff"/>' +
    `<path d="M30-124A128 128 0 0 1 127 14A140 140 0 0 0 30-124Z" fill="#ffffff" opacity=".5" filter="${blur(3)}"/>`,
  box: [-4, -134, 140, 152],
};

/**
 * Points to the right, the way in which `shotX` grows.
 */
const arrow: Piece = {
  name: 'shot',
  svg:
    '<path d="M-46 0H40" stroke="#2b1712" stroke-width="6"/><path d="M-46 0H40" stroke="#c99a5a" stroke-width="3"/>' +
    '<path d="M36-7L56 0L36 7Z" fill="#d5dde2" stroke="#2b1712" stroke-width="2"/>' +
    '<path d="M-52-7L-36 0L-52 7H-60L-48 0L-60-7Z" fill="#f2e2bd" stroke="#2b1712" stroke-width="2"/>',
  box: [-64, -10, 124, 20],
};
