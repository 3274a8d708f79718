import { MeshSimple, Sprite, Texture } from 'pixi.js';
import {
  type Armature,
  BaseObject,
  type BuildArmaturePackage,
  MeshDisplayData,
  PixiFactory,
  PixiSlot,
  type Slot,
  type SlotData,
} from 'pixi-dragonbones-runtime';

/** Builds the parts of skeletons. By itself the library gives each a mesh too, and only few ever bend. */
export class PartFactory extends PixiFactory {
  protected override _buildSlot(
    { skin }: BuildArmaturePackage,
    data: SlotData,
    armature: Armature,
  ): Slot {
    const slot = BaseObject.borrowObject(PixiSlot);
    const picture = new Sprite(Texture.EMPTY);
    const bends = skin?.getDisplays(data.name)?.some((one) => one instanceof MeshDisplayData);
    const bending = bends ? new MeshSimple({ texture: Texture.EMPTY }) : picture;
    slot.init(data, armature, picture, bending);
    return slot;
  }
}
