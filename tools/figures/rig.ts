import type { Look } from '../art/figure/Look';
import type { PartName } from '../art/figure/parts';

/** A bone lies at its joint on the standing figure; none is turned there. */
export interface Bone {
  name: string;
  parent: string | null;
  x: number;
  y: number;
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
  /** Legs below push it aside. */
  skirt?: 'left' | 'right';
}

/** Shares of the bones that move a point. */
export type Shares = [bone: string, share: number][];

export const elbow = { free: { x: -46, y: -142 }, armed: { x: 54, y: -142 } };
export const grip = { x: 66, y: -114 };

const body: Bone[] = [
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

function leg(side: 'Near' | 'Far', x: number): Bone[] {
  return [
    { name: `thigh${side}`, parent: 'body', x, y: -98 },
    { name: `shin${side}`, parent: `thigh${side}`, x, y: -55 },
    { name: `foot${side}`, parent: `shin${side}`, x, y: -12 },
  ];
}

/** Bones one below the other, each lagging a little more than the one before. */
function chain(
  name: string,
  parent: string,
  joints: [x: number, y: number][],
  swing: Swing,
): Bone[] {
  return joints.map(([x, y], link) => ({
    name: `${name}${link}`,
    parent: link === 0 ? parent : `${name}${link - 1}`,
    x,
    y,
    swing: { ...swing, link, drag: swing.drag * (1 + link * 0.35) },
  }));
}

const skirt = { hang: 0.7, drag: 5, speed: 2.4, link: 0 };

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

export function bonesOf(look: Look): Bone[] {
  const reach = tips[look.weapon];
  // The weapon is held at a slant.
  const tip = { x: grip.x + reach * 0.21, y: grip.y - reach * 0.98 };
  const bones: Bone[] = [...body, { name: 'tip', parent: 'weapon', ...tip }];
  bones.push(
    { name: 'skirtLeft', parent: 'body', x: -22, y: -104, swing: { ...skirt, skirt: 'left' } },
    { name: 'skirtRight', parent: 'body', x: 30, y: -104, swing: { ...skirt, skirt: 'right' } },
  );
  const joints = hairJoints[look.hairStyle];
  if (joints) {
    bones.push(...chain('hair', 'head', joints, { hang: 0.75, drag: 5, speed: 1.9, link: 0 }));
  }
  if (look.cloak) {
    const cloak: [number, number][] = [
      [4, -180],
      [4, -126],
      [4, -72],
    ];
    bones.push(...chain('cloak', 'chest', cloak, { hang: 0.8, drag: 6, speed: 1.5, link: 0 }));
  }
  return bones;
}

const hairJoints: { [Style in Look['hairStyle']]?: [number, number][] } = {
  loose: [
    [4, -236],
    [4, -186],
    [4, -136],
  ],
  high: [
    [4, -236],
    [4, -190],
    [4, -150],
  ],
  ponytail: [
    [40, -280],
    [82, -240],
    [86, -196],
  ],
  bob: [
    [4, -236],
    [4, -202],
  ],
  wild: [
    [4, -240],
    [4, -206],
  ],
  buns: [
    [4, -226],
    [4, -180],
  ],
};

const smooth = (from: number, to: number, value: number) => {
  const t = Math.min(1, Math.max(0, (value - from) / (to - from)));
  return t * t * (3 - 2 * t);
};

/** Hands over from bone to bone around each joint below the first. */
function along(bones: [name: string, joint: number][], value: number, softness: number): Shares {
  let left = 1;
  const shares: Shares = [];
  for (let i = bones.length - 1; i > 0; i--) {
    const [name, joint] = bones[i]!;
    const share = left * smooth(joint - softness, joint + softness, value);
    shares.push([name, share]);
    left -= share;
  }
  shares.push([bones[0]![0], left]);
  return shares;
}

/** Measured down the arm, which hangs outwards. */
function alongArm(side: 'Free' | 'Armed', x: number, y: number): Shares {
  const out = side === 'Free' ? -26 - x : x - 34;
  const upper = `arm${side}`;
  return along(
    [
      [upper, 0],
      [`fore${side}`, 36],
    ],
    out * 0.55 + (y + 172) * 0.83,
    16,
  );
}

/** A chain that is fast to what it hangs on. */
function hanging(name: string, holder: string, bones: Bone[], y: number, softness: number): Shares {
  const links = bones.filter((bone) => bone.swing && bone.name.startsWith(name));
  const joints = links.map((bone): [string, number] => [bone.name, bone.y]);
  return along([[holder, Number.NEGATIVE_INFINITY], ...joints], y, softness);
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

/** Which bones move a point of a piece; pieces that move as a whole have one bone. */
export function sharesOf(part: PartName, look: Look, bones: Bone[], x: number, y: number): Shares {
  switch (part) {
    case 'legNear':
    case 'legFar': {
      const side = part === 'legNear' ? 'Near' : 'Far';
      const joints = bones.filter(
        ({ name }) => /^(thigh|shin|foot)/.test(name) && name.endsWith(side),
      );
      return along(
        joints.map((bone): [string, number] => [bone.name, bone.y]),
        y,
        9,
      );
    }
    case 'armFree':
      return alongArm('Free', x, y);
    case 'armArmed':
      return alongArm('Armed', x, y);
    case 'cloak':
      return hanging('cloak', 'chest', bones, y, 26);
    case 'hair':
      return hanging('hair', 'head', bones, y, 22);
    case 'torso':
      return torso(look, x, y);
    default:
      return [[part, 1]];
  }
}
