/*
 * Turns a deflated file into entries of the static stores in TplBase. One pass over the bytes
 * notes where the cells of each table record begin; the decoders read them from the same bytes at
 * the first look-up. Creating the single instance registers the general decoders, and random role
 * names are drawn from a table loaded this way.
 */
import { ByteArray, parseXml } from '#engine';
import { Logger } from '#src/vemo/tools/log/Logger';
import { EffectConfigTpl } from './EffectConfigTpl';
import { EffectParticleTpl } from './EffectParticleTpl';
import { EquipTpl } from './EquipTpl';
import { ExpTpl } from './ExpTpl';
import { GamePlayTpl } from './GamePlayTpl';
import { ItemTpl } from './ItemTpl';
import { ModelConfigTpl } from './ModelConfigTpl';
import { ModelDyeTpl } from './ModelDyeTpl';
import { MonsterTpl } from './MonsterTpl';
import { NPCTpl } from './NPCTpl';
import { TplBase, type TplIndex } from './TplBase';
import { TplTable } from './TplTable';
import { TplType } from './TplType';

/** Reads template files into the table store: it indexes the records and leaves their cells. */
export class TplParser {
  private static instance: TplParser | null = null;

  constructor() {
    // A second instance would register the same decoders again, which registerTpl refuses.
    if (TplParser.instance) throw new Error('TplParser is a singleton');
    TplParser.instance = this;
    this.init();
  }

  static getIns(): TplParser {
    return TplParser.instance ?? new TplParser();
  }

  /** Registers the decoders that belong to no feature. */
  init(): void {
    TplBase.registerTpl(TplType.EXP, ExpTpl);
    TplBase.registerTpl(TplType.MONSTER, MonsterTpl);
    TplBase.registerTpl(TplType.NPC, NPCTpl);
    TplBase.registerTpl(TplType.ITEM, ItemTpl);
    TplBase.registerTpl(TplType.EQUIP, EquipTpl);
    TplBase.registerTpl(TplType.GAME_PLAY, GamePlayTpl);
    TplBase.registerTpl(TplType.EFFECT_CONFIG, EffectConfigTpl);
    TplBase.registerTpl(TplType.EFFECT_PARTICLE, EffectParticleTpl);
    TplBase.registerTpl(TplType.MODEL_CONFIG, ModelConfigTpl);
    TplBase.registerTpl(TplType.MODEL_DYE, ModelDyeTpl);
  }

  /** Reads a whole file: sections to the last byte, each a table or an XML document. */
  parse(buffer: Uint8Array | ArrayBuffer): void {
    const bytes = new ByteArray(buffer);
    bytes.inflate();
    while (bytes.bytesAvailable > 0) {
      const name = bytes.readUTF();
      if (name.includes('mydb_')) this.readTable(name, bytes);
      else TplBase.templates[name] = parseXml(bytes.readUTFBytes(bytes.readInt()));
    }
  }

  /** Writes a random name for the role's sex into `szName`. */
  getRandomRoleName(obj: { sex: unknown; szName?: string }): void {
    if (!TplBase.templates[TplType.ROLE_NAME]) {
      Logger.getMe().fatal('角色名称表不存在', 'TplParser');
      return;
    }
    // Joining the lists before the draw makes each text equally likely: with 2 texts of the sex
    // and 8 of mark 4, the former come up in one of five draws.
    const second = [...this.nameParts(obj.sex ? '2' : '3'), ...this.nameParts('4')];
    obj.szName = pick(this.nameParts('1')) + pick(second);
  }

  private readTable(name: string, bytes: ByteArray): void {
    const recordCount = bytes.readInt();
    const columnCount = bytes.readByte();
    const columns = Array.from({ length: columnCount }, () => bytes.readUTF());
    // Without a prototype, an id such as 'constructor' is not mistaken for one already known.
    const index: TplIndex = Object.create(null);
    for (let i = 0; i < recordCount; i++) this.readPlace(index, bytes);
    // Storing comes last, so a table that breaks off never replaces an earlier one.
    TplBase.storeTable(name, columns, index, bytes);
  }

  private readPlace(index: TplIndex, bytes: ByteArray): void {
    const length = bytes.readInt();
    const end = bytes.position + length;
    // Going back would read the same records for ever.
    if (length < 0 || end > bytes.length) throw new RangeError('A record leaves its file');
    const id = TplBase.readCell(bytes);
    const known = index[id];
    // The place lies behind the id, since the row reader puts the id in by itself. One row is kept
    // as a number, say 40; a second at 75 makes it [40, 75], in file order.
    const place = bytes.position;
    if (known === undefined || known === null) index[id] = place;
    else if (typeof known === 'number') index[id] = [known, place];
    else known.push(place);
    // Skips the cells left unread and lands on the next record's length.
    bytes.position = end;
  }

  private nameParts(mark: string): string[] {
    const units = TplTable.getTbl(TplType.ROLE_NAME).getTplUnits({ 字库标志: mark });
    return units.map((unit) => unit.字库内容_su8);
  }
}

/**
 * An empty list gives index 0, finds nothing there and yields ''.
 */
function pick(texts: string[]): string {
  return texts[Math.floor(Math.random() * texts.length)] ?? '';
}
