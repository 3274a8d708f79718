import { beforeDraw, looseEquals, Sprite } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { MonsterType } from '#src/gamePlay/proxys/logicImpl/types/MonsterType';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { RoleFigure } from '../role/RoleFigure';
import { RoleType } from '../role/RoleType';
import type { HPBar } from './HPBar';
import type { NameBar } from './NameBar';
import { TextBar } from './TextBar';

const rulersColor = HTMLColor.NORMAL_ORANGE;
const guildColor = HTMLColor.NORMAL_GREEN;

export interface GuildInfo {
  /** None after the role has left its clan. */
  guildName?: string;
  guildId?: netData.Id;
  /** The clan that holds the royal city. */
  kingGuildId?: netData.Id;
  /** The member's post, which is not shown. */
  btGuildPost?: number;
}

export interface NameChange {
  szName: string;
  /** These two have lines of their own, which `changeGuildInfo` and `changeTitle` keep. */
  szGuildName?: string;
  szTitle?: string;
}

/** What stands over the head of a role: lines from the hit points upwards to the title. */
export class OverHeadInfo extends Sprite {
  /** Made by whoever wants them; roles of this game have neither. */
  nameBar: NameBar | null = null;
  hpBar: HPBar | null = null;

  /** The lowest line ends this far above the head. */
  lineStart = -180;

  private guildBar: TextBar | null = null;
  private titleIcon: IconApe | null = null;
  private titleID = 0;

  constructor(private readonly role: RoleFigure) {
    super();
    this.size(0, 0);
  }

  nameChange({ szName }: NameChange): void {
    this.nameBar?.changeText(szName);
    this.layOut();
  }

  /** With `ofCret` the role's creature tells the values, and the bar's filling stays. */
  hpChange(now: number, max: number, ofCret = false): void {
    const bar = this.hpBar;
    if (!bar) return;
    const { cret } = this.role.data;
    const [hp, full] = ofCret ? [cret?.curHP, cret?.maxHP] : [now, max];
    if (!ofCret) bar.hpChange(now, max);
    this.attach(bar, this.isMyRole || hp !== full);
  }

  mpChange(now: number): void {
    if (this.isMyRole) this.hpBar?.mpChange(now);
  }

  setMPOpen(open: boolean): void {
    this.hpBar?.setMPOpen(open);
  }

  changeGuildInfo({ guildName, guildId, kingGuildId }: GuildInfo): void {
    if (guildName) {
      this.guildBar ??= this.addChild(new TextBar());
      this.guildBar.changeText(guildName);
      this.guildBar.changeColor(looseEquals(guildId, kingGuildId) ? rulersColor : guildColor);
    } else {
      this.guildBar?.destroy();
      this.guildBar = null;
    }
    this.layOut();
  }

  /** Monsters show their names while they are chosen. */
  refreshChosen(): void {
    const { roleType, data, chosen } = this.role;
    const isFriend = data.templateInfo?.type === MonsterType.MIR_ROLE_FRIEND;
    if (this.nameBar && roleType === RoleType.MONSTER && !isFriend) {
      this.attach(this.nameBar, chosen);
    }
  }

  updateNameColor(): void {
    const { roleType, data } = this.role;
    if (roleType !== RoleType.PLAYER) return;
    const { dwGuildId, dwKingGuildId } = data.cret?.feature ?? {};
    this.nameBar?.changeColor(HTMLColor.NORMAL_WHITE);
    this.guildBar?.changeColor(looseEquals(dwGuildId, dwKingGuildId) ? rulersColor : guildColor);
  }

  changeTitle(titleID: number): void {
    if (titleID === this.titleID) return;
    this.titleID = titleID;
    const titles = TplTable.getTbl<{ titleRes: string }>(TplType.TITLE);
    const row = titleID ? titles.getTplInfo(titleID) : null;
    if (row) this.showTitle(row.titleRes);
    else this.removeTitle();
    this.layOut();
  }

  /** Puts the lines on top of one another. */
  updatePos(): void {
    let y = this.lineStart;
    const lines = [this.hpBar, this.nameBar, this.guildBar, this.titleIcon];
    for (const [index, line] of lines.entries()) {
      if (line?.parent !== this) continue;
      y -= line.height + gaps[index]!;
      line.y = y;
    }
  }

  override destroy(children = true): void {
    const { cret } = this.role.data;
    if (cret && !this.destroyed) Logger.getMe().debug(`删除人物.....${cret.tmpID}`, this);
    super.destroy(children);
  }

  private get isMyRole(): boolean {
    const tmpID = this.role.data.cret?.tmpID;
    return tmpID !== undefined && ModelRoot.data.isMyRole(tmpID);
  }

  private attach(line: Sprite, shown: boolean): void {
    if (shown) this.addChild(line);
    else line.removeSelf();
    this.layOut();
  }

  private showTitle(picture: string): void {
    if (!this.titleIcon) {
      this.titleIcon = this.addChild(new IconApe());
      this.titleIcon.anchorX = 0.5;
      this.titleIcon.on('loaded', this, this.layOut);
    }
    this.titleIcon.resID = picture;
  }

  private removeTitle(): void {
    this.titleIcon?.destroy();
    this.titleIcon = null;
  }

  private layOut(): void {
    beforeDraw.call(this, this.updatePos);
  }
}

/** Room below the hit points, the name, the clan and the title. */
const gaps = [0, 5, 5, 3];
