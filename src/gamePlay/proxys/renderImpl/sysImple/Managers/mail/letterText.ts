import { plainText } from '#src/game/bry/render/sysTools/utils/plainText';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';

/** A run in braces, as tables write it: "{c:ff0000 s:28 words}". */
const run = /\{([^{}]*)\}/;
const color = /c:([0-9a-f]{6}) /i;
const size = /s:(\d+) /;

const largest = 40;
const longestLine = 2000;

/**
 * The markup of what a letter says. Players' names may stand in the game's letters: runs can have
 * colours and sizes, all else is text.
 */
export function letterText(words: string, plainColor: string, plainSize: number): string {
  const runs = words.replaceAll('{br}', '\n').replaceAll('/n', '\n').split(run);
  // Every other one has stood in braces.
  return runs
    .map((text, index) => (index % 2 ? markedRun : linesOf)(text, plainColor, plainSize))
    .join('');
}

function markedRun(text: string, plainColor: string, plainSize: number): string {
  const ownColor = color.exec(text)?.[1];
  const ownSize = Number(size.exec(text)?.[1] ?? plainSize);
  return linesOf(
    text.replace(color, '').replace(size, ''),
    ownColor ? `#${ownColor}` : plainColor,
    Math.min(ownSize, largest),
  );
}

/** Text that stays in its lines: what a player writes has no other form. */
export function linesOf(text: string, textColor: string, textSize: number): string {
  return text
    .split('\n')
    .map((line) => (line ? RTTool.cStr(plainText(line, longestLine), textColor, textSize) : ''))
    .join('<br/>');
}
