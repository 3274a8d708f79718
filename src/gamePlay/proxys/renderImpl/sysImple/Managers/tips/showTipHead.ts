import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { fuwentipsUI } from '#src/gamePlay/ui/kit/fuwentipsUI';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { QualityType } from '../item/QualityType';

/** Icon and name of what the tip is about. It lies above the window of things got. */
export function showTipHead(view: fuwentipsUI, { baseInfo }: ItemRecord): void {
  const { name, icon, quality } = baseInfo!;
  view.zOrder = ItemGetPanel.getMe().isOpen ? 2 : 0;
  view.imgCtn.resID = `${icon}.png`;
  view.imgQuality.resID = QualityType.getGridBg(quality);
  view.labName.text = name;
  view.labName.color = QualityType.getColor(quality);
}
