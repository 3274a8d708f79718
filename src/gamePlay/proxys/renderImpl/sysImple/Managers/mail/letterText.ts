import { plainText } from '#src/game/bry/render/sysTools/utils/plainText';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';

/** A run in braces, as tables write it: "{c:ff0000 s:28 words}" or "{i:ui/a/b.png}". */
const run = /\{([^{}]*)\}/;
const color = /c:([0-9a-f]{6}) /i;
const size = /s:(\d+) /;
const picture = /^i:(.*)$/;

const largest = 40;
const longestLine = 2000;

/**
 * The markup of what a letter says. Players' names may stand in the game's letters: runs can have
 * colours and sizes or be a picture of the game, all else is text.
 */
export function letterText(words: string, plainColor: string, plainSize: number): string {
  const runs = words.replaceAll('{br}', '\n').split(run);
  // Every other one has stood in braces.
  return runs
    .map((text, index) => (index % 2 ? markedRun : plainRun)(text, plainColor, plainSize))
    .join('');
}

function markedRun(text: string, plainColor: string, plainSize: number): string {
  const ownColor = color.exec(text)?.[1];
  const ownSize = Number(size.exec(text)?.[1] ?? plainSize);
  const words = text.replace(color, '').replace(size, '');
  const address = picture.exec(words)?.[1];
  if (address) return RTTool.img(address);
  return plainRun(words, ownColor ? `#${ownColor}` : plainColor, Math.min(ownSize, largest));
}

function plainRun(text: string, textColor: string, textSize: number): string {
  return linesOf(text.replaceAll('/n', '\n'), textColor, textSize);
}

/** Text that stays in its lines: what a player writes has no other form. */
export function linesOf(text: string, textColor: string, textSize: number): string {
  return text
    .split('\n')
    .map((line) => (line ? RTTool.cStr(plainText(line, longestLine), textColor, textSize) : ''))
    .join('<br/>');
}
