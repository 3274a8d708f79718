/** More characters than any role's name has, with the mark of its server. */
const longestName = 18;

/** Line ends, control characters, and marks that turn the direction of what follows. */
const unseen = /[\p{Cc}\u061c\u200e\u200f\u2028-\u202e\u2066-\u2069]+/gu;

/** Accents that pile up over the neighbouring lines. */
const piles = /(\p{M}{2})\p{M}+/gu;

/** What a player wrote, as one line that stays in its place. */
export function plainText(text: string, most: number): string {
  // Longer ones are cut first: nobody should have to look through all that somebody sends.
  const start = text.slice(0, 2 * most + 2);
  const chars = [...start.replace(unseen, ' ').replace(piles, '$1')];
  return chars.length > most ? `${chars.slice(0, most).join('')}…` : chars.join('');
}

/** What nobody sees in a name. */
const hidden =
  /[\p{Cc}\p{Cf}\p{Zl}\p{Zp}\p{Default_Ignorable_Code_Point}\u2800]+|^\s+|\s+$|\s{2,}/gu;

/** Stands for it, so that two names that differ in nothing else do not look the same. */
const blank = '□';

/** Nearly all names: one look tells that there is nothing to clean. */
const clean = new RegExp(`^[!-~\\u4e00-\\u9fff]{0,${longestName}}$`);

/** A name as one line in which everything can be seen. */
export function plainName(name: string): string {
  if (clean.test(name)) return name;
  return plainText(name.slice(0, 2 * longestName + 2).replace(hidden, blank), longestName);
}
