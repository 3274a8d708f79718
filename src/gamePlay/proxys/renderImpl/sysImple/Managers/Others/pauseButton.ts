import type { Button } from '#engine';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';

/** A button that cannot be tapped again for some milliseconds, which it counts. */
export function pauseButton(button: Button, time: number, format = '[ss]秒'): void {
  const { label } = button;
  button.disabled = true;
  countDown(button.text, time, {
    format,
    ended: () => {
      button.disabled = false;
      button.label = label;
    },
  });
}
