import { image, input } from '#engine';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** Frame of the account panels, with a picture as its title. */
export const accountFrame = (height: number, title: string) =>
  ({
    imgFrame: image({ ...skins.dialog, width: 590, height }),
    imgBar: image({ ...skins.titleBar, centerX: 0, y: -18, width: 360 }),
    imgTitle: image({ centerX: 0, y: -14, skin: title }),
  }) as const;

/** A field for an account or a password. */
export const accountInput = (y: number, prompt: string, password = false) =>
  input({
    ...skins.inputPaper,
    x: 75,
    y,
    width: 440,
    height: 56,
    padding: '0,16,0,16',
    fontSize: fontSize.normal,
    color: textColor.onPaper,
    prompt,
    password,
    maxChars: 12,
    restrict: 'a-zA-Z0-9',
  });
