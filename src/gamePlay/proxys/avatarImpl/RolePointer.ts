import { looseEquals, type PointerInfo, type Sprite } from '#engine';
import { BRYMapNotice } from '#src/game/bry/map/BRYMapNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import { MonsterType } from '../logicImpl/types/MonsterType';
import { AvatarScene } from './AvatarScene';
import { RoleBase } from './role/RoleBase';

/** Tells the map which role the player clicks, and lights up the one under the pointer. */
export class RolePointer {
  constructor(layer: Sprite) {
    layer.on('over', this, this.pointed).on('out', this, this.left);
    layer.on('down', this, this.pressed).on('click', this, this.clicked);
    layer.on('move', this, this.pointed);
  }

  private pointed({ target }: PointerInfo): void {
    AvatarScene.current.mouseOverRole = target instanceof RoleBase ? target : null;
  }

  private left(): void {
    AvatarScene.current.mouseOverRole = null;
  }

  /** The map below does not take it for the start of a walk. */
  private pressed(info: PointerInfo): void {
    if (info.target instanceof RoleBase) info.stop();
  }

  private clicked({ target, ctrlKey }: PointerInfo): void {
    if (!(target instanceof RoleBase) || isOurs(target)) return;
    const body = { id: target.data.cret?.tmpID, isDouble: false, isCtrl: ctrlKey };
    BRYRender.bryMap?.handleAvatarCommand(BRYMapNotice.MAP_CREATURE_CLICKED, body);
  }
}

/** Boxes of the player's own clan cannot be attacked. */
function isOurs({ data }: RoleBase): boolean {
  const guild = data.cret?.feature?.dwGuildId;
  const own = ModelRoot.data.mainRole.feature?.dwGuildId;
  return data.templateInfo?.type === MonsterType.BOXES_HP && !!guild && looseEquals(guild, own);
}
