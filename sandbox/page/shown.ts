import { hitAt, type Sprite, stage } from '#engine';
import { rectHolds } from '#src/engine/display/geometry';

/** Texts that differ by less lie in one line. */
const lineHeight = 16;

interface Shown {
  node: Sprite;
  x: number;
  y: number;
}

/** Spaces and line breaks do not count: titles are often spaced out. */
export function sameText(one: unknown, other: string): boolean {
  return typeof one === 'string' && squeezed(one) === squeezed(other);
}

/** All texts that a player can read now, line by line. */
export function readableTexts(): string[] {
  const texts = shownNodes().filter(({ node }) => textOf(node));
  const lines: Shown[][] = [];
  for (const text of texts.sort((a, b) => a.y - b.y)) {
    const line = lines.at(-1);
    if (line && text.y - line[0]!.y < lineHeight) line.push(text);
    else lines.push([text]);
  }
  return lines.map((line) =>
    line
      .sort((a, b) => a.x - b.x)
      .map(({ node }) => textOf(node))
      .join('  '),
  );
}

/** The names of all controls that a player can see now, those of the top window first. */
export function shownNames(): string[] {
  const names = shownNodes().map(({ node }) => node.name);
  return [...new Set(names.filter(Boolean).reverse())];
}

/** What is on the screen and not under another window, in the order of drawing. */
function shownNodes(): Shown[] {
  return visibleBelow(stage).flatMap((node) => {
    const { x, y } = node.toStage(node.width / 2, node.height / 2);
    const isInside = x > 0 && y > 0 && x < stage.width && y < stage.height;
    return isInside && !isCutOff(node, x, y) && !isCovered(node, x, y) ? { node, x, y } : [];
  });
}

function visibleBelow(node: Sprite): Sprite[] {
  const seen = node.children.filter((child) => child.visible && child.alpha > 0);
  return seen.flatMap((child) => [child, ...visibleBelow(child)]);
}

/** Whether a tap there would reach another window. */
export function isCovered(node: Sprite, x: number, y: number): boolean {
  const { chain } = hitAt(stage, x, y);
  const window = windowIn(chain);
  return window !== undefined && window !== windowIn(lineOf(node));
}

/** Whether it ends before that point of the stage, as rows do at the edge of their list. */
export function isCutOff(node: Sprite, x: number, y: number): boolean {
  return lineOf(node).some((one) => {
    const point = one.fromStage(x, y);
    return one.clip !== null && !rectHolds(one.clip, point.x, point.y);
  });
}

/** Windows stand on the layers, which stand on the stage. */
function windowIn(line: readonly Sprite[]): Sprite | undefined {
  return line.at(-3);
}

function lineOf(node: Sprite): Sprite[] {
  return node.parent ? [node, ...lineOf(node.parent)] : [node];
}

function textOf(node: Sprite): string {
  const { text } = node as Sprite & { text?: unknown };
  return typeof text === 'string' || typeof text === 'number' ? squeezed(String(text)) : '';
}

function squeezed(text: string): string {
  return text.replace(/\s+/g, '');
}
