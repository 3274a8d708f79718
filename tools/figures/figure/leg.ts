import { type Change, change, type Moment } from '../skeleton/Bone';
import { smooth } from '../skeleton/displays';
import type { Pose } from './Pose';
import { carried, radians } from './places';
import type { FigureBone } from './rig';

/** How far a leg moves inwards when the figure turns its side. */
const inwards = { Near: 9, Far: -9 };

/** Turns and stretches a leg so that its foot stands where the pose wants it. */
export function leg(side: 'Near' | 'Far', pose: Pose, body: Change, bones: FigureBone[]): Moment {
  const named = (name: string) => bones.find((bone) => bone.name === name)!;
  const [hips, thigh, foot] = [named('body'), named(`thigh${side}`), named(`foot${side}`)];
  const near = side === 'Near';
  const shift = inwards[side] * pose.profile;
  const joint = carried(
    { x: hips.x + body.x, y: hips.y + body.y, turn: body.turn },
    thigh.x + shift - hips.x,
    thigh.y - hips.y,
  );
  const across = foot.x + shift + (near ? pose.nearX : pose.farX) - joint.x;
  const down = foot.y + (near ? pose.nearY : pose.farY) - joint.y;
  const reach = Math.hypot(across, down) / (foot.y - thigh.y);
  const way = Math.atan2(-across, down) / radians;
  // A little is made up by stretching: stiff legs would jerk their knees at every breath.
  const bend = (Math.acos(Math.min(1, reach)) / radians) * smooth(0, 0.22, 1 - reach);
  const stretch = reach / Math.cos(bend * radians);
  const toes = near ? pose.nearFoot : pose.farFoot;
  return {
    [`thigh${side}`]: change(way - bend - body.turn, shift, 0, 1, stretch),
    [`shin${side}`]: change(2 * bend, 0, 0, 1, stretch),
    [`foot${side}`]: change(toes - way - bend),
  };
}
