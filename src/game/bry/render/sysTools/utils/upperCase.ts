/** Upper-cases letter by letter, so that every letter keeps its place in the text. */
export function upperCase(text: string): string {
  return text.replace(/\p{Ll}/gu, (letter) => {
    const upper = letter.toUpperCase();
    return upper.length === letter.length ? upper : letter;
  });
}
