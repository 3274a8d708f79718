import { classes, List } from '#engine';
import * as controlList from './controlList';

type ControlList = typeof controlList;

declare module '#src/engine/scene/ControlClasses' {
  interface ControlClasses extends ControlList {}
}

/** Makes the classes of the game known to the layouts that name them, and its look to the stock ones. */
export function registerControls(): void {
  List.moreSkin = 'ui/baseUI/more_mark.png';
  for (const [name, type] of Object.entries(controlList)) classes.register(name, type);
}
