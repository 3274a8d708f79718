import type { Label, Picture, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../SysRef';
import { minuteText } from '../Others/momentText';
import { FightType } from './FightType';
import { OperType } from './OperType';
import type { Video } from './Video';
import { VideoOperType } from './VideoOperType';
import type { VideoPlayerBox } from './VideoPlayerBox';

interface Controls {
  boxLeft: VideoPlayerBox;
  boxRight: VideoPlayerBox;
  /** Who attacked, and who defended. */
  cha: Sprite;
  def: Sprite;
  round: Label;
  like: Label;
  replay: Label;
  share: Label;
  type: Label;
  time: Label;
  btnShare: ScaleButton;
  btnLike: ScaleButton;
  btnData: ScaleButton;
  btnCollect: ScaleButton;
  btnLook: ScaleButton;
  tip: Picture;
}

/** A battle video with all that can be done with it. */
export class VideoBox extends Cell<Video, Controls> {
  override built(): void {
    super.built();
    const { btnShare, btnLike, btnData, btnCollect, btnLook } = this.controls;
    btnShare.on('click', this, () => this.dataSource!.share(btnShare));
    btnLike.on('click', this, () => SysRef.videoManager.like(this.dataSource!.info));
    btnData.on('click', this, () => this.fetch(OperType.STATUS));
    btnCollect.on('click', this, () => SysRef.videoManager.collect(this.dataSource!.info));
    btnLook.on('click', this, () => this.fetch(OperType.VIDEO));
  }

  protected override showRecord({ info, liked, collected, tip }: Video): void {
    const { controls } = this;
    const { resulttype, winside, leftPlayer, rightPlayer } = info;
    const isArena = resulttype === FightType.ARENA;
    const leftWon = winside === 0;
    controls.boxLeft.dataSource = leftPlayer && { player: leftPlayer, won: leftWon, isArena };
    controls.boxRight.dataSource = rightPlayer && { player: rightPlayer, won: !leftWon, isArena };
    controls.cha.visible = resulttype !== FightType.CHAPION;
    controls.def.visible = resulttype !== FightType.CHAPION;
    controls.round.text = `${info.rounds}/${info.roundsmax}回合`;
    controls.type.text = VideoOperType.getDesc(resulttype);
    controls.time.text = minuteText(info.timetick);
    controls.like.text = info.thumbupcount;
    controls.replay.text = info.replaycount;
    controls.share.text = info.sharecount;
    controls.like.gray = liked;
    controls.btnLike.disabled = liked;
    controls.btnCollect.gray = collected;
    controls.btnCollect.label = collected ? '已收藏' : '收藏';
    controls.tip.visible = tip;
  }

  private fetch(kind: number): void {
    const { resulttype, fightindex } = this.dataSource!.info;
    SysRef.videoManager.replay(resulttype, fightindex, kind);
  }
}
