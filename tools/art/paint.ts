/**
 * Gradients and filters for the SVG recipes. Each names itself by its own values, so that a
 * recipe only writes `fill="${down('#fff', '#ccc')}"` and `drawing` adds the definitions.
 */

/** Colours from top to bottom. A colour is "#rrggbb" or "#rrggbbaa", with " 40%" for its place. */
export const down = (...colors: string[]) => gradient('down', colors);
/** Colours from left to right. */
export const across = (...colors: string[]) => gradient('across', colors);
/** Colours from the middle to the rim. */
export const round = (...colors: string[]) => gradient('round', colors);
/** Colours from a bright spot at the upper left to the rim, as on a ball. */
export const ball = (...colors: string[]) => gradient('ball', colors);

export const blur = (radius: number) => reference('blur', [radius]);
/** A soft shadow under the shape. */
export const shadow = (dy: number, radius: number, color = '#000000', opacity = 0.5) =>
  reference('shadow', [dy, radius, color, opacity]);
/** Light from above on the shape's inner rim: bright at the top, dark at the bottom. */
export const emboss = (size: number, light = 0.5, dark = 0.5) =>
  reference('emboss', [size, light, dark]);
/** The inner shadow of something sunk into its ground. */
export const sunk = (dy: number, radius: number, opacity = 0.6) =>
  reference('sunk', [dy, radius, opacity]);
/** Grain on the shape: `size` of the spots in pixels, `strength` from 0 to 1. */
export const grain = (size: number, strength: number, seed = 1) =>
  reference('grain', [size, strength, seed]);
/** Long soft fibres, as in hand-made paper or brushed ink. */
export const fibre = (sizeX: number, sizeY: number, strength: number, seed = 1) =>
  reference('fibre', [sizeX, sizeY, strength, seed]);
/** Frayed edges, as of a dry brush. */
export const frayed = (size: number, amount: number, seed = 1) =>
  reference('frayed', [size, amount, seed]);

/** Takes most of the colours away; `left` of them stay. */
export const grey = (left: number) => reference('grey', [left]);

/** A hard-edged shadow on the side away from the light: the two tones of a drawn figure. */
export const twoTone = (dx: number, dy: number, opacity = 0.28) =>
  reference('tone', [dx, dy, opacity]);

function gradient(kind: string, colors: string[]): string {
  return reference(
    kind,
    colors.map((color) => color.replace(' ', '.').replace('%', '')),
  );
}

function reference(kind: string, values: (string | number)[]): string {
  return `url(#${kind}_${values.join('_').replaceAll('#', '')})`;
}

/** The definitions of everything that an SVG text refers to. */
export function definitionsFor(body: string): string {
  const names = new Set(Array.from(body.matchAll(/url\(#([a-z]+_[^)]*)\)/g), (match) => match[1]!));
  return Array.from(names, define).join('');
}

function define(id: string): string {
  const [kind = '', ...values] = id.split('_');
  const place = places[kind];
  if (place) return place(id, stops(values));
  const content = filters[kind];
  if (!content) throw new Error(`Unknown paint "${id}"`);
  return (
    `<filter id="${id}" x="-30%" y="-30%" width="160%" height="160%" ` +
    `color-interpolation-filters="sRGB">${content(values)}</filter>`
  );
}

function stops(values: string[]): string {
  return values
    .map((value, index) => {
      const [color = '', at] = value.split('.');
      const offset = at ? Number(at) / 100 : index / Math.max(1, values.length - 1);
      const opacity = color.length === 8 ? Number.parseInt(color.slice(6), 16) / 255 : 1;
      return `<stop offset="${offset}" stop-color="#${color.slice(0, 6)}" stop-opacity="${opacity}"/>`;
    })
    .join('');
}

const linear = (x2: number, y2: number) => (id: string, content: string) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${x2}" y2="${y2}">${content}</linearGradient>`;

const places: Record<string, (id: string, stops: string) => string> = {
  down: linear(0, 1),
  across: linear(1, 0),
  round: (id, content) => `<radialGradient id="${id}">${content}</radialGradient>`,
  ball: (id, content) =>
    `<radialGradient id="${id}" cx="0.5" cy="0.5" r="0.6" fx="0.35" fy="0.28">${content}</radialGradient>`,
};

const filters: Record<string, (values: string[]) => string> = {
  blur: ([radius]) => `<feGaussianBlur stdDeviation="${radius}"/>`,

  shadow: ([dy, radius, color, opacity]) =>
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${radius}"/><feOffset dy="${dy}" result="s"/>` +
    `<feFlood flood-color="#${color}" flood-opacity="${opacity}"/><feComposite in2="s" operator="in"/>` +
    '<feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge>',

  emboss: ([size, light, dark]) =>
    `${rim(Number(size), 'ffffff', light, 'l')}${rim(-Number(size), '000000', dark, 'd')}` +
    '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="d"/><feMergeNode in="l"/></feMerge>',

  sunk: ([dy, radius, opacity]) =>
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${radius}"/><feOffset dy="${dy}" result="s"/>` +
    '<feComposite in="SourceAlpha" in2="s" operator="out" result="r"/>' +
    `<feFlood flood-color="#000000" flood-opacity="${opacity}"/><feComposite in2="r" operator="in" result="f"/>` +
    '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="f"/></feMerge>',

  grey: ([left]) => `<feColorMatrix type="saturate" values="${left}"/>`,

  tone: ([dx, dy, opacity]) =>
    `<feOffset in="SourceAlpha" dx="${-Number(dx)}" dy="${-Number(dy)}" result="o"/>` +
    '<feComposite in="SourceAlpha" in2="o" operator="out" result="e"/>' +
    `<feFlood flood-color="#2a1030" flood-opacity="${opacity}"/><feComposite in2="e" operator="in" result="d"/>` +
    '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="d"/></feMerge>',

  grain: ([size, strength, seed]) => texture(1 / Number(size), 1 / Number(size), strength, seed),

  fibre: ([sizeX, sizeY, strength, seed]) =>
    texture(1 / Number(sizeX), 1 / Number(sizeY), strength, seed),

  frayed: ([size, amount, seed]) =>
    `<feTurbulence type="fractalNoise" baseFrequency="${1 / Number(size)}" numOctaves="3" seed="${seed}"/>` +
    `<feDisplacementMap in="SourceGraphic" scale="${amount}" xChannelSelector="R" yChannelSelector="G"/>`,
};

/** The part of the shape's rim that `size` pixels of light from above (or below) reach. */
function rim(size: number, color: string, opacity: string | undefined, result: string): string {
  return (
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${Math.abs(size) / 2}"/><feOffset dy="${size}" result="o"/>` +
    '<feComposite in="SourceAlpha" in2="o" operator="out" result="e"/>' +
    `<feFlood flood-color="#${color}" flood-opacity="${opacity}"/><feComposite in2="e" operator="in" result="${result}"/>`
  );
}

/** Turns noise into darker and lighter spots of the shape's own colours. */
function texture(
  frequencyX: number,
  frequencyY: number,
  strength: string | undefined,
  seed: string | undefined,
): string {
  const s = Number(strength);
  return (
    `<feTurbulence type="fractalNoise" baseFrequency="${frequencyX} ${frequencyY}" numOctaves="4" seed="${seed}"/>` +
    `<feColorMatrix values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  ${s * 3} 0 0 0 ${-s * 1.35}" result="n"/>` +
    '<feComposite in="n" in2="SourceAlpha" operator="in" result="d"/>' +
    '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="d"/></feMerge>'
  );
}
