/*
 * Paints the clothed body from SVG paths in one coordinate system: the feet stand near y = 0, up
 * is negative, and the body's middle is x = 4. Later pieces cover earlier ones, so the order in
 * which they are joined decides what lies in front. torso picks the garment by the outfit, and leg
 * and arm read the same outfit so that boots, cloth and sleeves match it. hands gives the points
 * where arm sets its palms.
 */
import { mix, tint } from '../color';
import type { Look, Outfit } from './Look';
import { bead, disc, line, patch, solid } from './pen';

const torsos: Record<Outfit, (look: Look) => string> = { robe, gown, armour, jacket };

export function torso(look: Look): string {
  // The neck goes first, since the garment has to cover its lower end.
  return neck(look) + torsos[look.outfit](look);
}

function neck({ skin }: Look): string {
  return solid('M-8-196L-10-176L16-176L14-196Z', tint(skin, -0.12), 0);
}

function collar({ under, trim }: Look): string {
  return (
    solid('M-14-184L4-150L24-184L12-186L4-176L-4-186Z', under, 2) +
    solid('M-18-185L12-136L18-142L-8-187Z', trim, 1) +
    solid('M28-185L6-146L0-153L18-187Z', trim, 1)
  );
}

function sash({ trim, under }: Look, y: number, half: number): string {
  // half is measured from the middle line: the robe's 28 gives ends at -24 and 32, just where its
  // waist narrows.
  return (
    solid(
      `M${4 - half} ${y - 9}Q4 ${y - 3} ${4 + half} ${y - 9}L${5 + half} ${y + 7}Q4 ${y + 13} ${3 - half} ${y + 7}Z`,
      trim,
      3,
    ) +
    line(`M${5 - half} ${y - 1}Q4 ${y + 5} ${3 + half} ${y - 1}`, tint(trim, -0.3), 1.8) +
    solid(`M-4 ${y + 6}L-12 ${y + 48}L-2 ${y + 50}L4 ${y + 8}Z`, under, 2) +
    bead(2, y + 3, 5.5, '#5cb592') +
    line(`M2 ${y + 9}v18`, '#c8352b', 2.5) +
    bead(2, y + 28, 3, '#5cb592')
  );
}

function robe(look: Look): string {
  return [
    solid(
      'M-30-184C-14-190 22-190 38-184C38-160 34-140 32-124C42-90 54-50 58-14Q30-4 4-6Q-24-4-50-14C-46-50-34-90-24-124C-26-140-30-160-30-184Z',
      look.robe,
      8,
    ),
    patch('M-46-34Q4-18 55-34L58-16Q30-6 4-8Q-24-6-49-16Z', look.trim),
    line('M-46-34Q4-18 55-34', mix(look.trim, '#2b1712', 0.5), 1.6),
    line('M18-112Q28-70 32-30M-12-112Q-22-70-26-30', tint(look.robe, -0.3), 2),
    collar(look),
    sash(look, -124, 28),
  ].join('');
}

function gown(look: Look): string {
  // The skirt starts at -150 and the bodice, painted later, ends at -144, so the two overlap and
  // the sash then covers the seam.
  return [
    solid(
      'M-24-150C-36-110-62-50-66-12Q-36 2-22-6Q-6 4 6-5Q22 4 34-6Q50 2 74-12C68-50 44-110 32-150Z',
      look.robe,
      9,
    ),
    solid('M-14-146C-20-100-26-50-24-10Q4 0 32-10C32-50 28-100 22-146Z', look.under, 4),
    line('M-2-140Q-8-70-8-12M12-140Q18-70 18-12', tint(look.under, -0.18), 2),
    patch('M-64-26Q-36-10-24-18L-24-8Q-36 0-65-14ZM32-18Q50-10 72-26L73-14Q50 0 32-8Z', look.trim),
    solid(
      'M-28-184C-14-190 22-190 36-184C36-168 34-156 30-144L-22-144C-26-156-28-168-28-184Z',
      look.robe,
      4,
    ),
    collar(look),
    sash(look, -144, 27),
  ].join('');
}

function armour(look: Look): string {
  const metal = mix(look.robe, '#8c8f99', 0.35);
  const scales = [-172, -160, -148, -136].map((y) => {
    const arcs = [-20, -8, 4, 16, 28].map((x) => `M${x - 6} ${y}q6 9 12 0`).join('');
    return line(arcs, tint(metal, -0.4), 1.8);
  });
  // Hip plates and cloth come before the breastplate, which covers their upper ends; the belt then
  // covers its lower edge.
  return [
    solid('M-30-130L-44-80Q-30-72-16-78L-6-126ZM38-130L52-80Q38-72 24-78L14-126Z', metal, 5),
    solid('M-16-126L-14-66Q4-58 22-66L24-126Z', look.under, 4),
    patch('M-13-76Q4-68 21-76L22-68Q4-60-13-68Z', look.trim),
    solid(
      'M-34-184C-14-190 22-190 42-184C42-160 36-140 34-122L-26-122C-28-140-34-160-34-184Z',
      metal,
      7,
    ),
    ...scales,
    solid('M-16-186L4-170L24-186L30-182L4-160L-22-182Z', look.trim, 2),
    solid('M-30-132Q4-124 38-132L38-116Q4-108-30-116Z', look.trim, 3),
    disc(4, -122, 11, tint(look.trim, 0.15)),
    bead(4, -122, 5, '#c8352b'),
  ].join('');
}

function jacket(look: Look): string {
  return [
    solid(
      'M-30-184C-14-190 22-190 38-184C38-160 34-140 32-124L44-76Q24-68 4-70Q-16-68-36-76L-24-124C-26-140-30-160-30-184Z',
      look.robe,
      7,
    ),
    patch('M-34-86Q4-74 42-86L44-77Q24-69 4-71Q-16-69-36-77Z', look.trim),
    line('M6-116L8-74', tint(look.robe, -0.35), 2),
    collar(look),
    sash(look, -122, 28),
  ].join('');
}

/** A leg from the hip down to the boot; under long clothes only the shoe shows. */
export function leg(look: Look, x: number): string {
  const shoe = mix(look.trim, '#2b1712', 0.6);
  const boot = (top: number) =>
    solid(
      `M${x - 12} ${top}L${x + 11} ${top}L${x + 12}-12Q${x + 24}-10 ${x + 24}-1L${x - 13}-1Z`,
      shoe,
      3,
    ) + line(`M${x - 13}-3H${x + 23}`, '#e8dcc0', 2.4);
  // Long hems hang lower than y = -22, so a short boot top is enough and no leg is drawn.
  if (look.outfit === 'robe' || look.outfit === 'gown') return boot(-22);
  const cloth = mix(look.under, look.robe, 0.35);
  return (
    solid(`M${x - 14}-100L${x + 15}-100L${x + 13}-34L${x - 13}-34Z`, cloth, 4) +
    boot(-42) +
    line(`M${x - 12}-40H${x + 11}`, look.trim, 4)
  );
}

/** Where the two hands hold, seen from the front: the free one left, the armed one right. */
export const hands = { free: { x: -56, y: -106 }, armed: { x: 66, y: -114 } };

export function arm(look: Look, side: 'free' | 'armed'): string {
  const hand = hands[side];
  const palm = disc(hand.x, hand.y, 9.5, look.skin, 2.4);
  // Sleeve paths are written for the free side and flipped for the other. Palms do not go through
  // flip, because the armed hand has a place of its own: the mirror of the free one would be (64,
  // -106), not (66, -114).
  const mirror = (path: string) => (side === 'free' ? path : flip(path));
  if (look.outfit === 'robe' || look.outfit === 'gown') {
    const sleeve = 'M-22-182C-40-182-46-160-66-128L-82-88C-66-74-48-84-38-92L-22-140Z';
    // A wide sleeve falls over the hand, so the palm is painted before it; with the narrow sleeves
    // below it comes after the cuff.
    return (
      palm +
      solid(mirror(sleeve), look.robe, 6) +
      patch(mirror('M-68-124L-82-90C-70-79-56-82-46-87L-50-99C-58-94-66-96-70-100Z'), look.trim) +
      line(mirror('M-34-166Q-44-140-58-116'), tint(look.robe, -0.3), 2)
    );
  }
  const cuff = look.outfit === 'armour' ? look.trim : look.under;
  return (
    solid(mirror('M-22-182C-38-184-44-166-50-146L-66-120L-50-106L-32-132L-20-150Z'), look.robe, 5) +
    solid(mirror('M-58-136L-42-124L-50-108L-68-118Z'), cuff, 2) +
    palm +
    (look.outfit === 'armour'
      ? solid(mirror('M-18-186C-46-192-56-170-54-150C-40-146-26-152-18-160Z'), look.trim, 4)
      : '')
  );
}

/** Mirrors a path about the body's middle line, which stands at x = 4. */
function flip(path: string): string {
  // Only absolute commands with x and y in pairs work here, as the flag takes numbers in turn and
  // starts again at a letter; H, V or A would upset the count. M-22-182 becomes M 30 -182, since 8
  // + 22 = 30.
  let horizontal = true;
  return path.replace(/([MLCQZ])|(-?\d+(?:\.\d+)?)/g, (text, command) => {
    if (command) {
      horizontal = true;
      return text;
    }
    const value = horizontal ? 8 - Number(text) : Number(text);
    horizontal = !horizontal;
    return ` ${value}`;
  });
}

export function cloak({ cloak: color, trim }: Look): string {
  if (!color) return '';
  // The cloak reaches from x = -84 to 94, wider than even the gown, so it must be painted beneath
  // the body to show at its sides.
  return (
    solid(
      'M-30-186C-52-150-74-70-84-20Q-50-10-30-18Q-4-6 8-16Q34-6 48-18Q70-8 94-22C82-70 58-150 38-186Z',
      color,
      8,
    ) +
    line('M-50-120Q-62-70-66-26M58-120Q70-70 74-28', tint(color, -0.35), 2.4) +
    line('M-82-28Q-50-18-30-26M48-26Q70-16 92-30', trim, 4)
  );
}
