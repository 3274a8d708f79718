/*
 * Shows one opponent of the ring with name, points, power and figure, and passes a click on to the
 * manager. Robots are read from their table, players from the glance in the record; with neither,
 * power is 0 and there is no body.
 */
import type { Box, Label } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { SysRef } from '../../../../SysRef';
import { HeroFigure } from '../../../card/cardBase/HeroFigure';
import { FeatureTool } from '../../../feature/shared/FeatureTool';
import { lookOf, openPowerOf, robotOf } from '../ringPeople';

interface Controls {
  name: Label;
  pt: Label;
  cp: Label;
  model: Box;
  /** For a ticket, whose icon is `img`, or for free. */
  chlg: ScaleButton;
  img: EditorImg;
  chlg2: ScaleButton;
}

/** Somebody in the ring who can be challenged. */
export class CsModelBox extends Cell<netData.pbLeiTaiFightTargets, Controls> {
  /**
   * Made in `built`, since it needs the `model` control; `showRecord` relies on it.
   */
  private figure!: HeroFigure;

  override built(): void {
    super.built();
    const { model, chlg, chlg2 } = this.controls;
    this.figure = new HeroFigure(model);
    // Both buttons do the same; `showRecord` leaves just one of them visible.
    for (const button of [chlg, chlg2]) button.on('click', this, this.meet);
  }

  protected override showRecord({ botid, target, point }: netData.pbLeiTaiFightTargets): void {
    const { name, pt, cp, chlg, chlg2, img } = this.controls;
    const { isFreeChlg, ticket } = SysRef.csArenaManager;
    const robot = robotOf(botid);
    const body = target ? FeatureTool.getCosUIModelID(target.bodyId, target.sex) : null;
    name.text = lookOf(botid, target).name;
    pt.text = point;
    // The first team of a robot is always hidden.
    cp.text = StrTools.getShortStr(
      robot ? robot.cp2 + robot.cp3 : target ? openPowerOf(target) : 0,
    );
    this.figure.show(robot ? robot.body : body);
    img.resID = ticket.icon;
    chlg.visible = !isFreeChlg;
    chlg2.visible = isFreeChlg;
  }

  private meet(): void {
    // The record is read at the click, so a cell that has been filled anew challenges whoever it
    // shows now.
    SysRef.csArenaManager.meet(this.dataSource!);
  }
}
