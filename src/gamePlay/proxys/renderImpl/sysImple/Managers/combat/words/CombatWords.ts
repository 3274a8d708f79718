import { combatTweener, create, pool } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { RelicGrid } from '../../relic/RelicGrid';
import type { CombatStage } from '../field/CombatStage';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import { CastWord } from './CastWord';
import { FlyQueue } from './FlyQueue';
import { ToggleWord } from './ToggleWord';
import { withinField } from './withinField';

const poolName = 'combatWordImg';

/** How long a word stays, and how far from the edge the name of a skill comes in. */
const stayTime = 1000;
const edgeDistance = 150;
const slideTime = 100;

/** Words of a relic begin below it, or they would hide how it strikes. */
const relicFoot = 90;

/** The words that fly up from units: the names of skills and statuses. */
export class CombatWords {
  private readonly queue = new FlyQueue();

  constructor(private readonly field: CombatFieldBase) {}

  clear(): void {
    this.queue.clear();
  }

  /** The picture that belongs to a status of the unit. */
  flyBuff(stage: CombatStage, status: number): void {
    const level = stage.cret?.states[status]?.dwLevel ?? 0;
    const row = TplTable.getTbl(TplType.STATUS).getTplInfo(status)?.[level];
    this.flyImgWord(stage, row?.toggleWord);
  }

  flyImgWord(stage: CombatStage, picture: string | undefined): void {
    if (!picture || picture === '0') return;
    this.field.timeRun(this.queue.take(stage), () => this.showPicture(stage, picture));
  }

  /**
   * A word of the tables: text, colour and kind joined by "_". Kind 0 stands across the field with
   * the portrait of the unit or the relic, any other rises from the unit itself, or from the relic.
   */
  flyWord(stage: CombatStage, word: string | undefined, relic: RelicGrid | null = null): void {
    if (!word || word === '0') return;
    const [text = '', color, kind] = word.split('_');
    this.field.timeRun(this.queue.take(stage), () => {
      if (Number(kind)) this.showToggleWord(stage, text, color, relic);
      else this.showCastWord(stage, text, color, relic);
    });
  }

  private showPicture(stage: CombatStage, picture: string): void {
    const layer = this.field.view.boxWordLayer;
    const { x, y } = stage.modelStage.toNode(layer, 0, 0);
    const image = pool.take(poolName, () => create(IconApe));
    image.resID = picture;
    image.anchorX = 0.5;
    image.anchorY = 0.5;
    layer.addChild(image).scale(1);
    image.pos(withinField(x, image, this.field.view), y);
    const end = () => pool.give(poolName, image);
    const rise = () => {
      combatTweener.to(image, { scaleX: 1, scaleY: 1 }, 200);
      combatTweener.to(image, { y: y - 120 }, 800, { end });
    };
    combatTweener.to(image, { y: y - 60, scaleX: 2, scaleY: 2 }, 200, { end: rise });
  }

  private showToggleWord(
    { root, isFoe }: CombatStage,
    text: string,
    color: string | undefined,
    relic: RelicGrid | null,
  ): void {
    const word = ToggleWord.getIns();
    word.setWord(text, color);
    // The units of the enemies are drawn mirrored, and words are not.
    word.scaleX = isFoe && !relic ? -1 : 1;
    const y = relic ? relicFoot : 0;
    (relic ?? root).addChild(word).pos(0, y);
    combatTweener.to(word, { y: y - 60 }, stayTime, { end: () => word.recover() });
  }

  private showCastWord(
    { cret, isFoe }: CombatStage,
    text: string,
    color: string | undefined,
    relic: RelicGrid | null,
  ): void {
    const layer = this.field.view.boxWordLayer;
    const { width, height } = this.field.view;
    const word = CastWord.getIns();
    const caster = relic ? relic.dataSource?.tpl : cret?.getTplInfo();
    word.setCastInfo(iconFile(caster), text, color);
    layer.addChild(word).pos(isFoe ? width - edgeDistance : edgeDistance, height / 2);
    combatTweener.to(word, { x: width / 2 }, slideTime);
    this.field.timeRun(stayTime, () => word.recover());
  }
}
