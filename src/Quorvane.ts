import { BmpFontLabel, classes } from '#engine';
import { ScaleButton } from '#src/customUI/ScaleButton';
import { framework_start } from '#src/start/framework_start';

/** The main class: creating it starts the client. */
export class Quorvane {
  constructor() {
    classes.register('BmpFontLabel', BmpFontLabel);
    classes.register('ScaleButton', ScaleButton);
    new framework_start();
  }
}
