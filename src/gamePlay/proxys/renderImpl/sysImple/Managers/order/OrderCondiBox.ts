import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';

/** Something that the crew of an order needs. */
export interface OrderCondition {
  icon: string;
  /** How many stars; empty for a camp. */
  star: number | '';
  /** Nobody in the crew has it. */
  gray: boolean;
}

/** Shows it, grey until somebody brings it. */
export class OrderCondiBox extends Cell<OrderCondition, { icon: IconApe; star: Label }> {
  protected override showRecord({ icon, star, gray }: OrderCondition): void {
    this.controls.icon.resID = icon;
    this.controls.star.text = star;
    this.gray = gray;
  }
}
