import type { Look } from '../../art/figure/Look';
import type { Bone, Shares } from '../skeleton/Bone';
import { along, smooth } from '../skeleton/displays';

export interface FigureBone extends Bone {
  /** Hangs and swings by itself. */
  swing?: Swing;
}

/** Hair and cloth: how a hanging bone follows what it hangs on. */
export interface Swing {
  /** 1 hangs straight down whatever its parent does, 0 goes along like wood. */
  hang: number;
  /** Degrees that it lags behind for 100 pixels a second. */
  drag: number;
  /** How often it would swing in a second. */
  speed: number;
  /** Its place in a chain, from 0. */
  link: number;
  /** Legs push it to this side. */
  side?: 'left' | 'right';
}

const elbow = { free: { x: -46, y: -142 }, armed: { x: 54, y: -142 } };
const grip = { x: 66, y: -114 };

const body: FigureBone[] = [
  { name: 'root', parent: null, x: 0, y: 0 },
  { name: 'body', parent: 'root', x: 4, y: -104 },
  { name: 'chest', parent: 'body', x: 4, y: -128 },
  { name: 'head', parent: 'chest', x: 4, y: -188 },
  { name: 'armFree', parent: 'chest', x: -26, y: -172 },
  { name: 'foreFree', parent: 'armFree', ...elbow.free },
  { name: 'armArmed', parent: 'chest', x: 34, y: -172 },
  { name: 'foreArmed', parent: 'armArmed', ...elbow.armed },
  { name: 'weapon', parent: 'foreArmed', ...grip },
  ...leg('Near', -14),
  ...leg('Far', 22),
  { name: 'ring', parent: 'root', x: 4, y: -4 },
  { name: 'light', parent: 'root', x: 0, y: 0 },
  { name: 'trail', parent: 'root', x: 30, y: -140 },
  { name: 'shot', parent: 'root', x: 70, y: -150 },
];

function leg(side: 'Near' | 'Far', x: number): FigureBone[] {
  return [
    { name: `thigh${side}`, parent: 'body', x, y: -98 },
    { name: `shin${side}`, parent: `thigh${side}`, x, y: -55, firm: true },
    { name: `foot${side}`, parent: `shin${side}`, x, y: -12, firm: true },
  ];
}

/** Bones one below the other, each lagging a little more than the one before. */
function chain(name: string, parent: string, joints: string, swing: Swing): FigureBone[] {
  return joints.split(', ').map((joint, link) => {
    const [x = 0, y = 0] = joint.split(' ').map(Number);
    const own = { ...swing, link, drag: swing.drag * (1 + link * 0.35) };
    return {
      name: `${name}${link}`,
      parent: link ? `${name}${link - 1}` : parent,
      x,
      y,
      swing: own,
    };
  });
}

const skirt: Swing = { hang: 0.7, drag: 5, speed: 2.4, link: 0 };
const hair: Swing = { hang: 0.75, drag: 5, speed: 1.9, link: 0 };
const cloak: Swing = { hang: 0.8, drag: 6, speed: 1.5, link: 0 };

/** How far above the grip a weapon's light sits. */
const tips: Record<Look['weapon'], number> = {
  none: 0,
  sword: 110,
  spear: 160,
  staff: 146,
  fan: 40,
  bow: 0,
  lute: 20,
  gourd: 40,
  brush: 112,
  axe: 76,
  lantern: 0,
  umbrella: 130,
  flute: 30,
  whisk: 60,
  ladle: 96,
};

export function bonesOf(look: Look): FigureBone[] {
  const reach = tips[look.weapon];
  const joints = hairJoints[look.hairStyle];
  return [
    ...body,
    // The weapon is held at a slant.
    { name: 'tip', parent: 'weapon', x: grip.x + reach * 0.21, y: grip.y - reach * 0.98 },
    { name: 'skirtLeft', parent: 'body', x: -22, y: -104, swing: { ...skirt, side: 'left' } },
    { name: 'skirtRight', parent: 'body', x: 30, y: -104, swing: { ...skirt, side: 'right' } },
    ...(joints ? chain('hair', 'head', joints, hair) : []),
    ...(look.cloak ? chain('cloak', 'chest', '4 -180, 4 -126, 4 -72', cloak) : []),
  ];
}

/** From the head down. */
const hairJoints: { [Style in Look['hairStyle']]?: string } = {
  loose: '4 -236, 4 -186, 4 -136',
  high: '4 -236, 4 -190, 4 -150',
  ponytail: '40 -280, 82 -240, 86 -196',
  bob: '4 -236, 4 -202',
  wild: '4 -240, 4 -206',
  buns: '4 -226, 4 -180',
};

/** Measured down the arm, which hangs outwards. */
function arm(side: 'Free' | 'Armed', x: number, y: number): Shares {
  const out = side === 'Free' ? -26 - x : x - 34;
  const joints = [
    { name: `arm${side}`, y: 0 },
    { name: `fore${side}`, y: 36 },
  ];
  return along(joints, out * 0.55 + (y + 172) * 0.83, 16);
}

function torso(look: Look, x: number, y: number): Shares {
  const long = look.outfit === 'robe' || look.outfit === 'gown';
  const loose = smooth(-108, long ? -30 : -70, y) * 0.95;
  const right = smooth(-26, 34, x);
  const chest = 1 - smooth(-142, -114, y);
  return [
    ['chest', chest],
    ['body', (1 - chest) * (1 - loose)],
    ['skirtLeft', (1 - chest) * loose * (1 - right)],
    ['skirtRight', (1 - chest) * loose * right],
  ];
}

/** Which bones move a point of a piece that bends. */
export function sharesOf(
  piece: string,
  look: Look,
  bones: FigureBone[],
  x: number,
  y: number,
): Shares {
  const named = (pattern: RegExp) => bones.filter(({ name }) => pattern.test(name));
  switch (piece) {
    case 'legNear':
      return along(named(/^(thigh|shin|foot)Near/), y, 9);
    case 'legFar':
      return along(named(/^(thigh|shin|foot)Far/), y, 9);
    case 'armFree':
      return arm('Free', x, y);
    case 'armArmed':
      return arm('Armed', x, y);
    // What hangs is fast to its holder above the first joint.
    case 'cloak':
      return along(named(/^(chest|cloak\d)$/), y, 26);
    case 'hair':
      return along(named(/^(head|hair\d)$/), y, 22);
    default:
      return torso(look, x, y);
  }
}
