const opening = '（《「『【“‘(\\[';
const closing = '，。！？；：、）》」』】”’…)\\]!?;';

/** Blanks; or a number, a word or one character with the marks that must stay at it. */
const piece = new RegExp(`[ \\t]+|[${opening}]*(?:[\\w.,:%+\\-/'&#@]+|[^ \\t])[${closing}]*`, 'gu');

/** The parts of a text between which a line may end. */
export function splitPieces(text: string): string[] {
  return text.match(piece) ?? [];
}

/**
 * Splits a text into lines of at most the given width. Breaks are made between characters, but not
 * inside numbers and words, and no line begins with a closing mark.
 */
export function breakLines(
  text: string,
  width: number,
  measure: (text: string) => number,
): string[] {
  return text.split('\n').flatMap((line) => breakLine(line, width, measure));
}

function breakLine(text: string, width: number, measure: (text: string) => number): string[] {
  const lines: string[] = [];
  let line = '';
  for (const part of splitPieces(text)) {
    if (measure(line + part.trimEnd()) <= width) {
      line += part;
      continue;
    }
    if (line !== '') lines.push(line.trimEnd());
    line = part.trimStart();
    for (let start = fittingStart(line, width, measure); start !== line; ) {
      lines.push(start);
      line = line.slice(start.length);
      start = fittingStart(line, width, measure);
    }
  }
  return [...lines, line];
}

/** As many characters of an overlong word as fit, at least one. */
export function fittingStart(
  text: string,
  width: number,
  measure: (text: string) => number,
): string {
  let start = '';
  for (const char of text) {
    if (start !== '' && measure(start + char) > width) break;
    start += char;
  }
  return start;
}
