import { arm, cloak, hands, leg, torso } from './body';
import { beard, type Expression, face } from './face';
import { hairBack, hairFront } from './hair';
import { headDress } from './headDress';
import type { Look } from './Look';
import { group } from './pen';
import { weapon } from './weapons';

export type PartName =
  'cloak' | 'hair' | 'armFree' | 'legFar' | 'legNear' | 'torso' | 'head' | 'weapon' | 'armArmed';

/**
 * One movable piece of a figure, drawn where it stands on the whole figure: feet at (0, 0), about
 * 300 high with its head-dress, facing a little to the right. It turns about its joint.
 */
export interface Part {
  name: PartName;
  parent: PartName | null;
  joint: { x: number; y: number };
  /** Left, top, width and height that hold the whole drawing. */
  box: [number, number, number, number];
  svg: string;
}

/** All pieces of a figure from the hindmost to the foremost; empty ones are left out. */
export function figureParts(look: Look): Part[] {
  const { armed } = hands;
  const parts: Part[] = [
    {
      name: 'cloak',
      parent: 'torso',
      joint: { x: 4, y: -180 },
      box: [-100, -200, 210, 204],
      svg: cloak(look),
    },
    {
      name: 'hair',
      parent: 'head',
      joint: { x: 4, y: -240 },
      box: [-90, -320, 200, 250],
      svg: hairBack(look),
    },
    {
      name: 'legFar',
      parent: null,
      joint: { x: 22, y: -98 },
      box: [2, -106, 52, 112],
      svg: leg(look, 22),
    },
    {
      name: 'legNear',
      parent: null,
      joint: { x: -14, y: -98 },
      box: [-34, -106, 52, 112],
      svg: leg(look, -14),
    },
    {
      name: 'armFree',
      parent: 'torso',
      joint: { x: -26, y: -172 },
      box: [-94, -198, 88, 128],
      svg: arm(look, 'free'),
    },
    {
      name: 'torso',
      parent: null,
      joint: { x: 4, y: -110 },
      box: [-78, -204, 164, 212],
      svg: torso(look),
    },
    {
      name: 'head',
      parent: 'torso',
      joint: { x: 4, y: -186 },
      box: [-104, -384, 216, 262],
      svg: turnedHead(look),
    },
    {
      name: 'weapon',
      parent: 'armArmed',
      joint: armed,
      box: [armed.x - 96, armed.y - 182, 236, 300],
      svg: group(weapon(look), `translate(${armed.x} ${armed.y}) rotate(12)`),
    },
    {
      name: 'armArmed',
      parent: 'torso',
      joint: { x: 34, y: -172 },
      box: [10, -198, 92, 128],
      svg: arm(look, 'armed'),
    },
  ];
  return parts.filter((part) => part.svg !== '');
}

function head(look: Look): string {
  return face(look) + beard(look) + hairFront(look) + headDress(look);
}

/** Fighters look at whom they face. */
export function turnedHead(look: Look, expression?: Expression): string {
  return (
    face(look, expression, true) +
    group(beard(look), 'translate(9)') +
    hairFront(look) +
    headDress(look)
  );
}

/** The whole figure standing still. */
export function figure(look: Look): string {
  return figureParts(look)
    .map((part) => part.svg)
    .join('');
}

/** Head and shoulders, for portraits; the middle of the face is at (4, -225). */
export function bust(look: Look): string {
  return [
    cloak(look),
    hairBack(look),
    arm(look, 'free'),
    torso(look),
    arm(look, 'armed'),
    head(look),
  ].join('');
}
