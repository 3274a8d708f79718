/*
 * Works out, frame by frame, how far each hanging bone turns and writes that turn into the moments
 * it was given. Joint places are taken once, before anything swings; after that each bone's aim in
 * degrees is the sum of hang, drag, wind and leg push, and its own pendulum chases that aim.
 * Pendulums keep their state from frame to frame, so the frames must run in order.
 */
import { change, type Moment } from '../skeleton/Bone';
import { frameRate } from '../skeleton/frames';
import type { Motion } from './Motion';
import type { Pose } from './Pose';
import { placesOf, radians } from './places';
import type { FigureBone, Swing } from './rig';

/** A loop runs through so often until hair and cloth meet themselves. */
const rounds = 4;

/** Lets hair and cloth follow the figure: adds their changes to each moment. */
export function swing(motion: Motion, poses: Pose[], moments: Moment[], bones: FigureBone[]): void {
  const hanging = bones.flatMap(({ name, parent, swing }) =>
    swing ? { name, parent: parent!, swing, pendulum: new Pendulum(swing.speed) } : [],
  );
  const places = moments.map((moment) => placesOf(moment, bones));
  const last = moments.length - 1;
  const count = motion.loop ? last : last + 1;
  // Each round writes over the one before, so only the last remains, when the start from rest has
  // mostly died away.
  for (let step = 0; step < count * (motion.loop ? rounds : 1); step++) {
    const frame = step % count;
    const now = places[frame]!;
    const before = places[frame - 1] ?? places[motion.loop ? last - 1 : 0]!;
    for (const { name, parent, swing, pendulum } of hanging) {
      const speed = (now[name]!.x - before[name]!.x) * frameRate;
      pendulum.follow(
        hung(swing, now[parent]!.turn, moments[frame]!) +
          dragged(swing, speed) +
          blown(swing, poses[frame]!.wind, frame / last, motion) +
          pushed(swing, moments[frame]!),
      );
      moments[frame]![name] = change(pendulum.turn);
      // Links further down read this as their holder's turn, so a chain must list parents before
      // children.
      now[name]!.turn = now[parent]!.turn + pendulum.turn;
    }
  }
  if (motion.loop) moments[last] = moments[0]!;
}

/** Something that hangs and goes beyond its aim before it comes to rest there. */
class Pendulum {
  turn = 0;
  private speed = 0;
  private readonly pull: number;

  constructor(frequency: number) {
    this.pull = frequency * Math.PI * 2;
  }

  /** Moves by one frame. */
  follow(aim: number): void {
    const steps = 4;
    const time = 1 / frameRate / steps;
    for (let step = 0; step < steps; step++) {
      // Braking of 0.9 is below the 2 at which a pendulum would settle without overshoot.
      const force = this.pull * (aim - this.turn) - 0.9 * this.speed;
      this.speed += this.pull * force * time;
      this.turn += this.speed * time;
    }
  }
}

/** What lies on the ground hangs no more. */
function hung({ hang }: Swing, holder: number, moment: Moment): number {
  const upright = Math.max(0, Math.cos(moment.root!.turn * radians));
  return -hang * upright * holder;
}

function dragged({ drag }: Swing, speed: number): number {
  // With drag 5, a speed of 400 pixels a second gives 20 degrees; from 1100 on the lag stays at
  // 55.
  return Math.max(-55, Math.min(55, (drag * speed) / 100));
}

function blown({ link }: Swing, wind: number, part: number, { length }: Motion): number {
  const waves = Math.max(1, Math.round(length * 1.6));
  // A whole number of waves brings the wind back to its start at part 1, so loops close.
  const wave = Math.sin((part * waves - link * 0.2) * Math.PI * 2);
  return wind * (12 + link * 4 + wave * (5 + link * 3));
}

function pushed({ side }: Swing, moment: Moment): number {
  if (!side) return 0;
  const body = moment.body!.turn;
  const legs = [moment.thighNear!.turn + body, moment.thighFar!.turn + body];
  return (side === 'left' ? Math.max(0, ...legs) : Math.min(0, ...legs)) * 0.8;
}
