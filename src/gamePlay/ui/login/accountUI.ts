import { image } from '#engine';
import { textField } from '../kit/frames';
import { skins } from '../kit/skins';

/** Frame of the account panels, with a picture as its title. */
export const accountFrame = (height: number, title: string) =>
  ({
    imgFrame: image({ ...skins.dialog, width: 590, height }),
    imgBar: image({ ...skins.titleBar, centerX: 0, y: -18, width: 360 }),
    imgTitle: image({ centerX: 0, y: -14, skin: title }),
  }) as const;

/** A field for an account or a password. */
export const accountInput = (y: number, prompt: string, password = false) =>
  textField({
    x: 75,
    y,
    width: 440,
    height: 56,
    prompt,
    password,
    maxChars: 12,
    restrict: 'a-zA-Z0-9',
  });
