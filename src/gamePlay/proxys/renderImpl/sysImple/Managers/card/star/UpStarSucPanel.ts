import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shengxingchenggongUI } from '#src/gamePlay/ui/card/shengxingchenggongUI';
import { SysRef } from '../../../SysRef';
import { AttrType } from '../../attr/AttrType';
import { HitRwdType } from '../../hitrwd/HitRwdType';
import { ManagerBase } from '../../ManagerBase';
import { EventSoundRes } from '../../sound/EventSoundRes';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { skillOfLevel } from '../cardBase/heroSkills';
import { CardCmd } from '../cmd/CardCmd';
import { recipeBefore } from '../shared/StarCost';
import type { CardStarInfo } from '../tpl/CardStarTpl';
import type { CardInfo } from '../tpl/CardTpl';
import { levelCap, risingSkills } from './whatRises';

/** The hero after its star, and the recipe that it has used. */
interface UpStarInfo {
  tpl: CardStarInfo;
  card: Card;
}

const success = '1001';

/** The result of a new star, and the trigger of the gift packs that pop up then. */
export const starRisen = 11;

/** The result of a task on the way to it. */
export const taskDone = 15;

/** What a new star has brought. */
export class UpStarSucPanel extends ManagerBase<shengxingchenggongUI> {
  /** The hero for whom a star, or a task on the way to it, was asked last: results do not name it. */
  asked = 0;

  private _info!: UpStarInfo;

  constructor() {
    super(shengxingchenggongUI, 'yingxiong.json');
  }

  override initManager(): void {
    SendMsgTools.addOperMsgHandler(CardCmd.REQ_UPSTAR, this.starDone);
  }

  /** Asks for the next star of a hero. */
  raise(request: netData.stHeroConvert): void {
    this.sendRpcNotice(CardCmd.REQ_UPSTAR, request);
    this.asked = request.HeroOnlyId;
  }

  /** The hero has its new template by now. */
  private readonly starDone: OperHandler = (_cmd, result) => {
    if (result !== starRisen) return;
    const card = CardTool.getCard(this.asked);
    const tpl = card && recipeBefore(card.CardID);
    if (tpl) this.showPanel({ tpl, card });
    SysRef.hitRwdManager?.checkHitRwd(HitRwdType.UPSTAR);
  };

  showPanel(info: UpStarInfo): void {
    this._info = info;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true, strict4Close: true });
  }

  override mouse_click(): void {
    this.closeMe();
  }

  override afterOpen(): void {
    const { view } = this;
    const { tpl, card } = this._info;
    const heroes = TplTable.getTbl(TplType.CARD);
    const old = heroes.getTplInfo(tpl.id);
    const next = heroes.getTplInfo(tpl.newID);
    if (!old || !next) return;
    view.boxOld.dataSource = old;
    view.boxNew.dataSource = next;
    view.labLev1.text = levelCap(old.star);
    view.labLev2.text = levelCap(next.star);
    view.listAttrs.array = changes(card, old, next);
    this.showSkills(old, next);
    ResGetTools.playSkEffect(view.boxNew, success);
    SysRef.soundCtrl?.playEffectSound(EventSoundRes.SUCCESS);
  }

  /** One raised skill with its levels, or all skills of the hero. */
  private showSkills(old: CardInfo, next: CardInfo): void {
    const { view } = this;
    const risen = risingSkills(old, next);
    const [first] = risen;
    view.boxSkill.visible = risen.length === 1;
    view.listSkill.visible = risen.length > 1;
    if (risen.length === 1) {
      const icon = skillOfLevel(first!.id, first!.after)?.resID;
      view.imgSkill1.resID = icon;
      view.imgSkill2.resID = icon;
      view.labSkillLev1.text = first!.before;
      view.labSkillLev2.text = first!.after;
    }
    view.listSkill.array = StrTools.splitAsInts(next.skills).map(([id = 0, labLev = 1]) => {
      return { imgIcon: { resID: skillOfLevel(id, labLev)?.resID }, labLev };
    });
  }
}

/** The base attributes of the hero before and after. */
function changes({ Level: lev, Insqua: insqua }: Card, old: CardInfo, next: CardInfo) {
  const valuesOf = (tpl: CardInfo) => {
    const attrs = CardTool.getBaseAttr({ lev, insqua }, tpl);
    return new Map(attrs.map(({ type, value }) => [type, Math.round(value)]));
  };
  const before = valuesOf(old);
  const after = valuesOf(next);
  const types = [...new Set([...before.keys(), ...after.keys()])].sort((a, b) => a - b);
  return types.map((type) => ({
    labName: AttrType.toName(type, false),
    labAttr: before.get(type) ?? 0,
    labNew: after.get(type) ?? 0,
  }));
}
