import { Box, type Label, type Picture, type Sprite } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { CoinType } from '../shop/CoinType';
import { lastPlainVip } from '../vip/shared/vipLevels';

/** The kinds of wealth that may have a counter in a head box: "coin" and the number. */
const counters = 39;

/**
 * The player's own bar at the top of many screens: portrait, name, level, power and currencies. All
 * of them show the same record. What a layout lacks is left out.
 */
export class RoleHeadBox extends Box {
  /** Every box that was ever made. */
  private static readonly dataMap: RoleHeadBox[] = [];

  /** Properties by the names of the controls that they go to. */
  private static _data: object | null = null;

  /** Width of the full experience bar. */
  private static _expW = 0;

  /** Shows the player's present values in all boxes. */
  static refreshData(): void {
    const vip = MyLogicData.VipLev;
    const special = vip > lastPlainVip;
    RoleHeadBox._data = {
      name: StrTools.cutSrvSuffix(LoginInfo.loginRole),
      level: MyLogicData.getLevel(),
      imgExp: { width: RoleHeadBox._expW * shareOfLevel() },
      head: { resID: SexType.getMyIcon() },
      cp: StrTools.getShortStr(MyLogicData.Ability.FightScore),
      vip: ResLoader.getFullResUrl('uiACBase', special ? 'svip.png' : 'vip.png'),
      vipNum: special ? `SV${vip - lastPlainVip}` : `V${vip}`,
    };
    for (const box of RoleHeadBox.dataMap) box.dataSource = RoleHeadBox._data;
  }

  override get dataSource(): unknown {
    return super.dataSource;
  }

  override set dataSource(value: unknown) {
    super.dataSource = value;
    const border = this.childByName('imgBorder') as Picture | null;
    if (border) FeatureTool.setCosPortBorder(border, 0, 0, true);
  }

  override built(): void {
    super.built();
    this.childByName('head')?.on('click', this, this.showRole);
    const headTip = this.childByName('headTip');
    if (headTip) RDBinder.bindRD(headTip, RDType.ROLE);
    this.bindCoins();
    RoleHeadBox.dataMap.push(this);
    this.showData();
  }

  /**
   * The first box tells how wide a full bar is, which a record made before it does not know.
   * Without a record the bar is empty.
   */
  private showData(): void {
    const exp = this.childByName('imgExp');
    const known = RoleHeadBox._expW > 0;
    RoleHeadBox._expW ||= exp?.width ?? 0;
    if (exp) exp.width = 0;
    if (RoleHeadBox._data && !known) RoleHeadBox.refreshData();
    else this.dataSource = RoleHeadBox._data;
  }

  private bindCoins(): void {
    let tip: Sprite | null = null;
    for (let type = 1; type <= counters; type++) {
      const coin = this.childByName(`coin${type}`);
      if (!coin) continue;
      SysRef.othersManager?.bindWealth(type, coin.childByName('num') as Label | null, coin);
      const icon = coin.childByName('icon') as IconApe | null;
      if (icon) icon.resID = CoinType.getCoinResId(CoinType.getTypeByWealthType(type));
      tip ??= coin.childByName('tip');
    }
    if (tip) RDBinder.bindRD(tip, RDType.GOLD);
  }

  private showRole(): void {
    openManager(SysRef.roleInfoManager);
  }
}

function shareOfLevel(): number {
  const { curExp, maxExp } = MyLogicData.data.wealth;
  return maxExp > 0 ? Math.min(1, curExp / maxExp) : 0;
}
