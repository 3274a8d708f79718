import type { Label, Picture } from '#engine';
import { label, makeNode } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { RoundImg } from '#src/game/bry/render/sysTools/comp/RoundImg';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { MyClanData } from '../MyClanData';
import type { ClanRedBagInfo } from './ClanRedBagTpl';
import type { Grab } from './RedBags';

export interface GrabRecord {
  grab: Grab;
  kind: ClanRedBagInfo | null;
  /** The luckiest one, once nothing is left. */
  top: boolean;
}

interface Controls {
  sex: RoundImg;
  res: Picture;
  top: Picture;
  me?: Label;
  name: Label;
  num: Label;
  time: Label;
}

/** Somebody's part of a red bag. */
export class RedBagGrabCell extends Cell<GrabRecord, Controls> {
  private readonly job = makeNode(label({ fontSize: 24, color: '#7cc623' }));

  override built(): void {
    super.built();
    this.addChild(this.job);
  }

  protected override showRecord({ grab, kind, top }: GrabRecord): void {
    const { controls, job } = this;
    const { name } = controls;
    controls.sex.resID = SexType.toPortrait(grab.sex);
    controls.res.skin = (kind && WealthType.getIconByBaseInfo(kind.resType)) ?? '';
    controls.top.visible = top;
    if (controls.me) controls.me.visible = grab.name === LoginInfo.loginRole;
    name.text = grab.name;
    job.text = ` (${MyClanData.getJobByName(grab.name)})`;
    job.pos(name.x + name.textWidth + 10, name.y - 1);
    controls.num.text = grab.amount;
    controls.time.text = TimerServer.formatByMiniSec('[hh]:[mm]:[ss]', grab.time * 1000);
  }
}
