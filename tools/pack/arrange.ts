export interface Size {
  width: number;
  height: number;
}

export interface Arrangement extends Size {
  /** Where each size went, in the order in which they were given. */
  places: { x: number; y: number }[];
}

/** A level stretch of the upper rim of what has been placed so far. */
interface Step {
  x: number;
  y: number;
  width: number;
}

/** Places rectangles side by side in a plane of the given width, each as low as it can go. */
export function arrange(sizes: Size[], width: number): Arrangement {
  const places: { x: number; y: number }[] = [];
  const order = sizes.map((_, index) => index);
  order.sort((a, b) => sizes[b]!.height - sizes[a]!.height || sizes[b]!.width - sizes[a]!.width);
  let steps: Step[] = [{ x: 0, y: 0, width }];
  let height = 0;
  for (const index of order) {
    const size = sizes[index]!;
    const place = lowestPlace(steps, size.width, width);
    places[index] = place;
    height = Math.max(height, place.y + size.height);
    steps = raise(steps, { x: place.x, y: place.y + size.height, width: size.width });
  }
  return { width, height, places };
}

function lowestPlace(steps: Step[], needed: number, width: number): { x: number; y: number } {
  let best: { x: number; y: number } | undefined;
  for (const { x } of steps) {
    if (x + needed > width) break;
    const below = steps.filter((step) => step.x < x + needed && step.x + step.width > x);
    const y = Math.max(...below.map((step) => step.y));
    if (!best || y < best.y) best = { x, y };
  }
  if (!best) throw new Error(`A picture is ${needed} wide, its atlas only ${width}`);
  return best;
}

/** Puts a new stretch over the old ones, which keep what sticks out on either side. */
function raise(steps: Step[], top: Step): Step[] {
  const end = top.x + top.width;
  const left = steps
    .filter((step) => step.x < top.x)
    .map((step) => ({ ...step, width: Math.min(step.width, top.x - step.x) }));
  const right = steps
    .filter((step) => step.x + step.width > end)
    .map((step) => {
      const x = Math.max(step.x, end);
      return { x, y: step.y, width: step.x + step.width - x };
    });
  return [...left, top, ...right];
}
