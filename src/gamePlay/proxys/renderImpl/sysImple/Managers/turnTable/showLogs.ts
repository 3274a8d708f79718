import { create, RichLabel, type Sprite } from '#engine';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { itemOf } from '../item/itemOf';
import { QualityType } from '../item/QualityType';

const gap = 2;

/** Lists what players have won, the latest first. */
export function showLogs(box: Sprite, logs: readonly netData.pbSingleZhuanPanLog[]): void {
  for (const old of [...box.children]) old.destroy();
  let y = 0;
  for (const log of [...logs].sort((a, b) => b.timelog - a.timelog)) {
    const line = create(RichLabel);
    line.width = box.width;
    line.style = { fontSize: 22 };
    line.innerHTML = textOf(log);
    line.y = y;
    y += line.height + gap;
    box.addChild(line);
  }
  box.height = y;
}

/** Names of players are shown as they stand. */
function textOf({ name, itemid }: netData.pbSingleZhuanPanLog): string {
  const { baseInfo } = itemOf(itemid);
  const who = RTTool.cStr(String(name), QualityType.getColor(QualityType.BLUE));
  const what = RTTool.cStr(baseInfo?.name ?? '', QualityType.getColor(QualityType.ORANGE));
  return who + RTTool.cStr(' 获得 ', textColor.white) + what;
}
