import type { Label, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { path } from '#src/gamePlay/ui/chapionship/chapionParts';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { isReal, type Pairing } from './bracket';
import { RecordInfoPanel } from './RecordInfoPanel';
import { sidesOf, undecided } from './sides';

interface Controls {
  labAttackName: Label;
  labEnemyName: Label;
  imgPlayer0: Picture;
  imgPlayer1: Picture;
  imgLine0: Picture;
  imgLine1: Picture;
  imgLine2?: Picture;
  btnLook: ScaleButton;
  /** Where a tree ends stands the portrait of its winner. */
  imgHead?: IconApe;
  imgBorder?: Picture;
}

const plain = HTMLColor.WORD_RICE;
const won = textColor.sentence;
const unknown = '待定';

/** A place in the tree of fights. */
export class ChapionTop32Box extends Cell<Pairing, Controls> {
  override built(): void {
    super.built();
    this.controls.btnLook.on('click', this, this.look);
  }

  protected override showRecord({ attackername, enemyname, winside }: Pairing): void {
    const { othersManager } = SysRef;
    this.showNames(
      othersManager.getPlatformName(attackername),
      othersManager.getPlatformName(enemyname),
      winside,
    );
    this.showWinner();
  }

  protected override showNothing(): void {
    this.showNames(unknown, unknown, undecided);
    this.showWinner();
  }

  private showNames(attacker: string, enemy: string, winside: number): void {
    const { controls } = this;
    controls.labAttackName.text = attacker;
    controls.labEnemyName.text = enemy;
    const rows = [
      [controls.labAttackName, controls.imgPlayer0, controls.imgLine0],
      [controls.labEnemyName, controls.imgPlayer1, controls.imgLine1],
    ] as const;
    for (const [side, [name, plate, line]] of rows.entries()) {
      const hasWon = side === winside;
      name.color = hasWon ? won : plain;
      plate.skin = path(hasWon ? 'tx_di1.png' : 'tx_di.png');
      line.gray = !hasWon;
    }
    if (controls.imgLine2) controls.imgLine2.gray = winside !== 0 && winside !== 1;
  }

  private showWinner(): void {
    const { imgHead, imgBorder } = this.controls;
    if (!imgHead || !imgBorder) return;
    const fight = this.dataSource;
    const winner = fight && isReal(fight) ? sidesOf(fight)[fight.winside] : undefined;
    imgHead.visible = winner !== undefined;
    imgBorder.visible = winner !== undefined;
    if (!winner) return;
    imgHead.resID = FeatureTool.getIcon(winner.head, winner.sex);
    FeatureTool.setCosPortBorder(imgBorder, winner.border);
  }

  private look(): void {
    const fight = this.dataSource;
    const isKnown =
      fight &&
      isReal(fight) &&
      (fight.attackBotId || fight.enemyBotId || fight.attackercard.some((id) => id > 0));
    if (isKnown) RecordInfoPanel.getMe().showPanel(fight);
    else SendMsgTools.message('比赛尚未开始');
  }
}
