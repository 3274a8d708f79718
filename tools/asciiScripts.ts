import type { Plugin } from 'vite';

/**
 * Writes the other characters of scripts as `\u4e00`. Browsers keep the text of a script as long as the page, and
 * a single Chinese character in it makes each character take two bytes.
 */
export const asciiScripts: Plugin = {
  name: 'ascii-scripts',
  generateBundle(_options, bundle) {
    for (const file of Object.values(bundle)) {
      if (file.type === 'chunk') file.code = inAscii(file.code);
    }
  },
};

function inAscii(code: string): string {
  return code.replace(
    /[^\0-\x7f]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
}
