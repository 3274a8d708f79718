import { tint } from '../color';
import { twoTone } from '../paint';

export const ink = '#2b1712';

/** A filled shape with the figure's dark outline and a shadow on its lower right side. */
export function solid(path: string, color: string, depth = 5): string {
  return (
    `<path d="${path}" fill="${color}" stroke="${ink}" stroke-width="2.6" stroke-linejoin="round" ` +
    `filter="${twoTone(depth, depth)}"/>`
  );
}

/** A filled shape without outline: patterns and lights on a solid one. */
export function patch(path: string, color: string, opacity = 1): string {
  return `<path d="${path}" fill="${color}" opacity="${opacity}"/>`;
}

export function line(path: string, color = ink, width = 2): string {
  return (
    `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" ` +
    `stroke-linecap="round" stroke-linejoin="round"/>`
  );
}

export function disc(x: number, y: number, radius: number, color: string, outline = 2.2): string {
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}" stroke="${ink}" stroke-width="${outline}"/>`;
}

/** A jewel or metal knob: a disc with a light spot. */
export function bead(x: number, y: number, radius: number, color: string): string {
  return (
    disc(x, y, radius, color, Math.min(2, radius / 2)) +
    `<circle cx="${x - radius * 0.3}" cy="${y - radius * 0.35}" r="${radius * 0.3}" fill="${tint(color, 0.7)}"/>`
  );
}

export function group(content: string, transform: string): string {
  return `<g transform="${transform}">${content}</g>`;
}
