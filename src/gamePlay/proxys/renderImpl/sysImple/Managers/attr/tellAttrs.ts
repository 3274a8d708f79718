import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { AttrType } from './AttrType';

/** Tells by how much attributes have grown. */
export function tellAttrs(attrs: readonly AttrEntry[]): void {
  const parts = attrs.map(
    ({ type, value }) => `${AttrType.toName(type, false)}+${AttrType.toStr(type, value)}`,
  );
  SendMsgTools.message(parts.join('  '));
}
