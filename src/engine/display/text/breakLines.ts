const opening = '（《「『【“‘(\\[';
const closing = '，。！？；：、）》」』】”’…)\\]!?;';

/** Blanks; or a number such as "3 / 10", a word or one character with the marks that must stay at it. */
const piece = new RegExp(
  `[ \\t]+|[${opening}]*(?:\\d+ / \\d+|[\\w.,:%+\\-/'&#@]+|[^ \\t])[${closing}]*`,
  'gu',
);

/** The parts of a text between which a line may end. */
export function splitPieces(text: string): string[] {
  return text.match(piece) ?? [];
}

const startsWithClosing = new RegExp(`^[${closing}]+`, 'u');
const endsWithOpening = new RegExp(`[${opening}]$`, 'u');

/** What of the next text must stay in the line in which this one ends. */
export function heldBy(text: string, next: string): string {
  if (endsWithOpening.test(text)) return splitPieces(next)[0] ?? '';
  return startsWithClosing.exec(next)?.[0] ?? '';
}

/** Gives the widths of parts, which add up to that of the line. */
type Measure = (part: string) => number;

/**
 * Splits a text into lines of at most the given width. Breaks are made between characters, but not
 * inside numbers and words, and no line begins with a closing mark.
 */
export function breakLines(text: string, width: number, measure: Measure): string[] {
  return text.split('\n').flatMap((line) => breakLine(line, width, measure));
}

function breakLine(text: string, width: number, measure: Measure): string[] {
  const lines: string[] = [];
  let line = '';
  let used = 0;
  for (const part of splitPieces(text)) {
    if (used + measure(part.trimEnd()) <= width) {
      line += part;
      used += measure(part);
      continue;
    }
    if (line !== '') lines.push(line.trimEnd());
    line = part.trimStart();
    for (let start = fittingStart(line, width, measure); start !== line; ) {
      lines.push(start);
      line = line.slice(start.length);
      start = fittingStart(line, width, measure);
    }
    used = measure(line);
  }
  return [...lines, line];
}

/** As many characters of an overlong word as fit, at least one. */
export function fittingStart(text: string, width: number, measure: Measure): string {
  let length = 0;
  let used = 0;
  for (const char of text) {
    used += measure(char);
    if (length > 0 && used > width) break;
    length += char.length;
  }
  return text.slice(0, length);
}
