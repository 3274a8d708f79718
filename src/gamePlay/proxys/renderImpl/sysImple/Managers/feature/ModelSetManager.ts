import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { changeappearance2UI } from '#src/gamePlay/ui/feature/changeappearance2UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { AttrType } from '../attr/AttrType';
import { CardTool } from '../card/cardBase/CardTool';
import { HeroFigure } from '../card/cardBase/HeroFigure';
import { CardCmd } from '../card/cmd/CardCmd';
import { ManagerBase } from '../ManagerBase';
import type { FeatureInfo } from './FeatureTpl';
import { hasHero, heroOf, inOrder, type LookChoice } from './LookChoice';
import { FeatureTool } from './shared/FeatureTool';

/** The group of the figures that skins unlock. */
const ofSkins = 3;

const plain = HTMLColor.NORMAL_COFFEE;

/** The page of figures, and what all heroes gain by those that are unlocked. */
export class ModelSetManager extends ManagerBase<changeappearance2UI> {
  private rows: FeatureInfo[] = [];
  private figure!: HeroFigure;
  private gains: AttrEntry[] | null = null;

  constructor() {
    super(changeappearance2UI, 'xingxiang.json');
  }

  override initManager(): void {
    this.bePageOf(SysRef.featureManager, 'tabFeature', 2, 'boxContent');
    CardTool.bindBounsAttrByID(this.getAttrs, this);
    this.onCall(CardCmd.BAG_REFRESH, this.followHeroes);
    this.onCall(CardCmd.CARD_REFRESH, this.followHeroes);
    this.hear(CardCmd.MSG_FASHION, () => {
      this.gains = null;
    });
  }

  /** What every hero of the player gains. */
  getAttrs(): AttrEntry[] {
    this.gains ??= gainsNow();
    return this.gains;
  }

  /** A new hero, or one with another star, unlocks figures for all. */
  private followHeroes(): void {
    const before = JSON.stringify(this.gains);
    this.gains = gainsNow();
    if (JSON.stringify(this.gains) !== before) CardTool.attrsChanged();
  }

  override initPanel(): void {
    const { boxModel, listModel, tabType } = this.view;
    this.place({ free: true });
    this.figure = new HeroFigure(boxModel);
    const all = TplTable.getTbl(TplType.Feature).getTplUnits();
    this.rows = all.filter(({ uiModel, sceneModel }) => uiModel && sceneModel);
    listModel.on('change', this, this.showChoice);
    tabType.on('change', this, this.showGroup);
    this.onClick({ btnChange: this.change, imgStage: () => this.figure.stir() });
  }

  /** Opens on the group that was looked at last. */
  override afterOpen(): void {
    const { tabType } = this.view;
    if (tabType.selectedIndex < 0) tabType.selectedIndex = 0;
    else this.showGroup();
  }

  /** The figure that the player wears stands first in its group. */
  private showGroup(): void {
    const { listModel, tabType } = this.view;
    const group = this.rows.filter(({ type }) => type === tabType.selectedIndex);
    listModel.array = inOrder(group.map(choiceOf));
    listModel.scrollTo(0);
    if (listModel.selectedIndex === 0) this.showChoice();
    else listModel.selectedIndex = 0;
  }

  private get choice(): LookChoice | null | undefined {
    const { listModel } = this.view;
    return listModel.array?.[listModel.selectedIndex];
  }

  private showChoice(): void {
    const { choice, view } = this;
    if (!choice) return;
    const attrs = AttrType.splitAsPair(choice.row.attrs, '|', '_');
    view.listAttr.array = attrs;
    view.labNil.visible = attrs.length === 0;
    view.htmlDesc.innerHTML = conditionOf(choice);
    this.figure.show(FeatureTool.getCosUIModelID(choice.row.id));
  }

  private change(): void {
    const { choice } = this;
    if (!choice) SendMsgTools.message('未选择形象');
    else if (!choice.open) SendMsgTools.message('未解锁该形象');
    else {
      SysRef.roleInfoManager.changeSetting('bodyId', choice.row.id);
      this.closeMe();
    }
  }
}

function choiceOf(row: FeatureInfo): LookChoice {
  const hero = row.type === ofSkins ? null : heroOf(row);
  return {
    row,
    hero,
    icon: `${hero?.icon ?? row.head}.png`,
    worn: MyLogicData.role.feature?.model === row.id,
    open: row.free || isUnlocked(row),
  };
}

function gainsNow(): AttrEntry[] {
  const sum: AttrEntry[] = [];
  for (const row of TplTable.getTbl(TplType.Feature).getTplUnits()) {
    const attrs = AttrType.splitAsPair(row.attrs, '|', '_');
    if (attrs.length > 0 && isUnlocked(row)) AttrType.addAttrs(sum, attrs);
  }
  return sum;
}

function isUnlocked(row: FeatureInfo): boolean {
  if (row.type !== ofSkins) return hasHero(row, row.req[1]);
  return row.reqFashion.some((skin) => SysRef.cardFeatureTip.isActivedOnce(skin));
}

function conditionOf({ row, hero, open }: LookChoice): string {
  if (open) return RTTool.cStr('当前形象已解锁', textColor.jade);
  const unmet = RTTool.cStr('(未达成)', textColor.badLight);
  if (row.type !== ofSkins) {
    const wanted = RTTool.cStr(hero ? `${hero.name}${hero.star}星` : '', textColor.badLight);
    return `${RTTool.cStr('获取伙伴', plain)}${wanted}${unmet}`;
  }
  const skins = TplTable.getTbl(TplType.CARD_FEATURE);
  const names = row.reqFashion.map((id) => `[${skins.getTplInfo(id)?.name ?? id}]`).join('');
  const any = RTTool.cStr('中任意一个', plain);
  return `${RTTool.cStr('激活皮肤', plain)}${RTTool.cStr(names, textColor.badLight)}${any}${unmet}`;
}
