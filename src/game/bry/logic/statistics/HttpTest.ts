import { pingUrl } from '#engine';
import type { HttpTestValue } from './HttpTestValue';

/** Sends one report. Whatever goes wrong with it, the game does not notice. */
export class HttpTest {
  constructor(value: HttpTestValue) {
    try {
      pingUrl(encodeURI(value.getResult()));
    } catch {
      // A text that is no valid Unicode cannot be encoded.
    }
  }
}
