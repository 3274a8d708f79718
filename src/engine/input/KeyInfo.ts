import { EventRecord } from '../core/EventRecord';

/** What the stage's 'keyDown' and 'keyUp' carry. */
export class KeyInfo extends EventRecord {
  constructor(
    override readonly type: 'keyDown' | 'keyUp',
    /** Upper-case character code of letters and digits; Escape is 27. */
    readonly keyCode: number,
    readonly ctrlKey = false,
  ) {
    super(type);
  }
}
