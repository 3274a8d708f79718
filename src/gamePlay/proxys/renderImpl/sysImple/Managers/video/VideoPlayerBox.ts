import type { Label, List, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';

export interface VideoPlayer {
  player: netData.pbFightBriefingPlayer;
  won: boolean;
  /** Places count in the arena only. */
  isArena: boolean;
}

interface Controls {
  name: Label;
  lev: Label;
  /** Won or lost. */
  state: Picture;
  card: List<FlatCardGrid>;
  cp: Label;
  rank: Label;
}

const gap = 5;

/** One side of a battle video with its heroes. */
export class VideoPlayerBox extends Cell<VideoPlayer, Controls> {
  protected override showRecord({ player, won, isArena }: VideoPlayer): void {
    const { name, lev, state, card, cp, rank } = this.controls;
    name.text = SysRef.othersManager.getPlatformName(player.name);
    lev.text = `${player.level}级`;
    lev.x = name.x + name.textWidth + gap;
    state.skin = ResLoader.getFullResUrl(
      'uiAtlasClip',
      'vedio',
      won ? 'img_sheng.png' : 'img_bai.png',
    );
    cp.text = StrTools.getCurrencyStr(Number(player.fightscore));
    rank.text = player.racerank ? `第${player.racerank}名` : '暂未上榜';
    rank.visible = isArena;
    // The relic stands before the first place.
    const heroes = player.fightobjs.filter(({ fightpos }) => fightpos >= 0);
    card.array = heroes.map(({ cardid, cardlev }) => CardTool.genCard(cardid, cardlev));
  }
}
