import { IconApe } from './IconApe';

/** The icon that layouts place: it keeps the size that they give it. */
export class EditorImg extends IconApe {
  constructor(resID = '', baseUI = false, resize2Text = false, unloadedIcon = true) {
    super(resID, baseUI, resize2Text, unloadedIcon);
  }
}
