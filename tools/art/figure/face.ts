/*
 * Paints a bare head as SVG strings in the body's coordinates, with the middle of the face at
 * about x = 5. face lays down ear and skull, then hands look and expression to front or profile,
 * which place the same eye and mouth pieces differently. The expression chooses between open,
 * closed and squinting eyes, and between a mouth shaped by mood and a crying one. beard is
 * separate, so that a caller can put it over the finished face.
 */
import { mix, tint } from '../color';
import type { Look, Mood } from './Look';
import { group, ink, line, patch, solid } from './pen';

/**
 * Each pair raises the inner and the outer end of the brow; a negative number lowers it. Stern,
 * with -2 and 4, slants the brows down towards the nose.
 */
const brows: Record<Mood, [number, number]> = {
  calm: [0, 0],
  merry: [1, -2],
  bold: [-3, 3],
  stern: [-2, 4],
};

/** What a face does at a moment; its mood stays in the brows. */
export type Expression = 'open' | 'closed' | 'hurt' | 'shout';

/** How far eyes, nose and mouth lie beside the middle on a head that looks to the right. */
const sideways = 13;

/**
 * The bare head: skull, ear, eyes, brows and mouth. Hair and head-dress go over it. Portraits look at
 * the viewer, whoever is `turned` looks to the right.
 */
export function face(look: Look, expression: Expression = 'open', turned = false): string {
  const man = look.sex === 'male';
  // Both jaws run from (-41, -238) to (46, -238), the points where the skull curve below joins on;
  // moving an end would break the outline.
  const jaw = man
    ? 'M-41-238C-42-208-28-189 5-186C36-189 47-208 46-238'
    : 'M-41-238C-42-210-24-190 5-185C33-190 47-210 46-238';
  return [
    solid('M-40-232C-52-236-52-212-39-212Z', look.skin, 2),
    solid(`${jaw}C46-285-41-285-41-238Z`, look.skin, 5),
    ...(turned ? profile(look, expression) : front(look, expression)),
  ].join('');
}

function front(look: Look, expression: Expression): string[] {
  return [
    cheek(-21, look),
    cheek(35, look),
    eye(-15, look, expression),
    eye(26, look, expression),
    line('M7-211q3 2 1 3', mix(look.skin, ink, 0.5), 1.8),
    lips(look, expression),
  ];
}

/** The far eye is narrower, and the nose stands out. */
function profile(look: Look, expression: Expression): string[] {
  // Scaling comes before the shift, so the far eye goes from 26 to 26 times 0.76 plus 15, about
  // 35.
  return [
    cheek(-10, look),
    group(eye(-15, look, expression), `translate(${sideways})`),
    group(eye(26, look, expression), 'translate(15 0) scale(.76 1)'),
    line('M23-214q6 5 0 7', mix(look.skin, ink, 0.5), 2.2),
    group(lips(look, expression), `translate(${sideways})`),
  ];
}

function cheek(x: number, { sex }: Look): string {
  const path = `M${x - 9}-209a9 5 0 1 0 18 0a9 5 0 1 0-18 0`;
  return patch(path, '#f0604a', sex === 'male' ? 0.1 : 0.28);
}

function lips(look: Look, expression: Expression): string {
  return expression === 'open' || expression === 'closed' ? mouth(look) : cry(expression);
}

function eye(x: number, look: Look, expression: Expression): string {
  if (expression === 'closed') return lid(x, look);
  if (expression === 'hurt') return squint(x, look);
  const man = look.sex === 'male';
  const [inner, outer] = brows[look.mood];
  // side points away from the nose. The test works for turned heads too, because profile moves the
  // finished eye in a group and leaves x alone.
  const side = x < 5 ? -1 : 1;
  const rx = man ? 6.2 : 7.4;
  const ry = look.mood === 'merry' ? 8 : man ? 8 : 10.5;
  const iris = mix(look.robe, '#3a1d12', 0.55);
  // y has to stay negative: the paths below set it right behind x, and its minus sign is all that
  // separates the two numbers.
  const y = -221;
  return [
    `<ellipse cx="${x}" cy="${y}" rx="${rx + 1.5}" ry="${ry}" fill="#fffaf2"/>`,
    `<ellipse cx="${x + 1}" cy="${y + 0.5}" rx="${rx - 0.6}" ry="${ry - 0.8}" fill="${iris}"/>`,
    `<ellipse cx="${x + 1}" cy="${y - 2}" rx="${rx - 2}" ry="${ry - 3.5}" fill="#1c0d0a"/>`,
    `<ellipse cx="${x + 1}" cy="${y + ry * 0.55}" rx="${rx - 3}" ry="${ry * 0.25}" fill="${tint(iris, 0.45)}"/>`,
    `<circle cx="${x - 1.5}" cy="${y - ry * 0.4}" r="2.4" fill="#fff"/>`,
    line(
      `M${x - rx - 2}${y - ry * (side < 0 ? 0.2 : 0.55)}Q${x}${y - ry - 4} ${x + rx + 2}${y - ry * (side < 0 ? 0.55 : 0.2)}`,
      ink,
      man ? 3 : 3.6,
    ),
    man ? '' : line(`M${x + side * (rx + 2)}${y - 3}l${side * 4}-3`, ink, 2.4),
    line(
      `M${x - side * 8}${y - ry - 8 - inner}Q${x}${y - ry - 12} ${x + side * 10}${y - ry - 7 - outer}`,
      mix(look.hair, ink, 0.5),
      man ? 4 : 2.6,
    ),
  ].join('');
}

function lid(x: number, look: Look): string {
  return line(`M${x - 8}-219Q${x}-212 ${x + 9}-219`, ink, 3.4) + brow(x, look, -236);
}

function squint(x: number, look: Look): string {
  // The tip of the angle points to the nose: the left eye at -15 has its open side at -23 and its
  // tip at -8.
  const side = x < 5 ? -1 : 1;
  return (
    line(`M${x + side * 8}-227L${x - side * 7}-220L${x + side * 8}-213`, ink, 3.6) +
    brow(x, look, -238)
  );
}

function brow(x: number, look: Look, y: number): string {
  const width = look.sex === 'male' ? 4 : 2.6;
  // Closed and hurt eyes take this even arch, which is the same for every mood; only eye itself
  // reads brows.
  return line(`M${x - 9}${y + 2}Q${x}${y - 3} ${x + 9}${y + 2}`, mix(look.hair, ink, 0.5), width);
}

function cry(expression: Expression): string {
  const open =
    expression === 'hurt'
      ? 'M-3-196Q5-204 13-196Q8-190 5-192Q1-190-3-196Z'
      : 'M-3-202Q5-205 13-202Q14-190 5-188Q-4-190-3-202Z';
  return solid(open, '#8a2420', 0);
}

function mouth({ mood, sex }: Look): string {
  const lip = sex === 'male' ? '#8a3a2c' : '#c23b34';
  if (mood === 'merry') return patch('M-3-201Q5-203 13-201Q10-192 5-192Q0-192-3-201', '#a5302a');
  if (mood === 'calm') return line('M0-199Q5-195 10-199', lip, 2.6);
  if (mood === 'bold') return line('M-1-198Q6-195 12-201', lip, 2.8);
  return line('M0-197Q5-199 10-197', lip, 2.8);
}

export function beard({ beard: kind, hair }: Look): string {
  if (kind === 'none') return '';
  const moustache = solid(
    'M5-204C-2-206-12-202-15-194C-8-197 0-197 5-199C10-197 18-197 25-194C22-202 12-206 5-204Z',
    hair,
    2,
  );
  if (kind === 'short') {
    return (
      solid('M-20-196C-12-186 22-186 30-196C28-176 18-168 5-166C-8-168-18-176-20-196Z', hair, 3) +
      moustache
    );
  }
  // The long beard ends at y = -128, below the collar, so it has to be painted after the torso to
  // hang over the clothes.
  return (
    solid('M-22-198C-12-186 22-186 32-198C32-172 20-150 6-128C-8-150-22-172-22-198Z', hair, 4) +
    line('M0-182Q2-160 6-138M14-182Q12-160 8-144', tint(hair, -0.25), 1.6) +
    moustache
  );
}
