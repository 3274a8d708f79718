import type { Label, List, Picture, ProgressBar, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { rowWidth } from '../rowWidth';

/** What has become of rewards: still to be earned, waiting for the player, or taken. */
export type ClaimState = 'open' | 'ready' | 'taken';

/** Rewards for something that is to be done. */
export interface Claim {
  text: string;
  rewards: readonly ItemRecord[];
  /** How much is done of how much. */
  progress?: readonly [done: number, needed: number];
  state: ClaimState;
  /** Asks the server for the rewards. */
  take: () => void;
  /** Leads to what is still to do. */
  go?: () => void;
}

interface Controls {
  listRwd: List;
  /** Text and progress, which follow the rewards. */
  boxText: Sprite;
  labDesc: Label;
  boxProgress: Sprite;
  labProgress: Label;
  proTask: ProgressBar;
  btnGet: ScaleButton;
  imgTip: Picture;
  imgGet: Picture;
}

const gap = 15;

/** Wider rewards are drawn smaller: text and button need their places too. */
const mostWidth = 250;
const middle = 65;

/** A row of rewards: what they are for, and the way to it or to them. */
export class ClaimCell extends Cell<Claim, Controls> {
  override built(): void {
    super.built();
    this.controls.btnGet.on('click', this, this.takeOrGo);
  }

  protected override showRecord({ text, rewards, progress, state, go }: Claim): void {
    const { labDesc, boxProgress, labProgress, proTask, btnGet, imgTip, imgGet } = this.controls;
    const [counted, needed] = progress ?? [0, 1];
    const ready = state === 'ready';
    const done = ready ? needed : Math.min(counted, needed);
    this.showRewards(rewards);
    labDesc.text = text;
    boxProgress.visible = !!progress;
    labProgress.text = `${done}/${needed}`;
    proTask.value = done / needed;
    imgGet.visible = state === 'taken';
    btnGet.visible = ready || (state === 'open' && !!go);
    btnGet.label = ready ? '领 取' : '前 往';
    btnGet.skin = ResLoader.getFullResUrl('uiACBase', ready ? 'sbtn_red.png' : 'sbtn_blue.png');
    imgTip.visible = ready;
  }

  private showRewards(rewards: readonly ItemRecord[]): void {
    const { listRwd, boxText } = this.controls;
    listRwd.width = rowWidth(listRwd, rewards.length);
    listRwd.array = [...rewards];
    const scale = Math.min(1, mostWidth / listRwd.width);
    listRwd.scale(scale);
    listRwd.y = middle - (listRwd.height! * scale) / 2;
    boxText.x = listRwd.x + listRwd.width * scale + gap;
  }

  private takeOrGo(): void {
    const { state, take, go } = this.dataSource!;
    if (state === 'ready') take();
    else go?.();
  }
}
