import type { Label } from '#engine';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';

const enough = '#00ff00';
const missing = '#ff0000';

/** What the player has of what something costs: green when it is enough. */
export function showCost(label: Label, held: number, needed: number): void {
  label.text = `${StrTools.getCurrencyStr(held)}/${StrTools.getCurrencyStr(needed)}`;
  label.color = held >= needed ? enough : missing;
}
