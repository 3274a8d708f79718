/*
 * Turns framework notices and commands into work for the preload chain, the template parser and
 * the loader. Boot commands and notices drive the stages of the chain, while logic commands answer
 * requests through the callback in their body. Map configurations are unpacked here into the
 * shared ResourceStored.
 */
import { ByteArray, inflate, loader, type Picture, timer } from '#engine';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { ResourceStored } from '../pattern/resource/stored/ResourceStored';
import { TplParser } from '../pattern/resource/templates/TplParser';
import { LoaderNotice } from './LoaderNotice';
import { LoaderTask } from './LoaderTask';
import { PreloadChain } from './PreloadChain';
import { ResLoader } from './ResLoader';
import { urlPatterns, urlProperty } from './urlPatterns';

/** Asks for a picture. */
interface PictureQuery {
  id: string;
  backFunction(picture: Picture['texture']): void;
}

/** The leader of the resource bundle. */
export class ResLeader extends ResLoader {
  private readonly parser = TplParser.getIns();
  private readonly chain = new PreloadChain(this, this.parser);

  override initializeLeader(): void {
    for (const type of Object.keys(urlPatterns)) {
      // Overwrites the static table that ResLoader builds addresses from, so a property changed
      // before this point takes effect for all later requests.
      ResLoader.patterns[type] = this.context.getText(urlProperty(type));
    }
  }

  override getLeaderNoticeList(): readonly string[] {
    return [LoaderNotice.START_SECOND_LOADING, '1.7'];
  }

  override execute(notice: TotemNotice): void {
    // The other branch serves the remaining notice and does nothing unless template bytes are
    // waiting to be parsed; the chain is passed as the caller for the delayed method.
    if (notice.getName() === LoaderNotice.START_SECOND_LOADING) this.chain.startSecondStage();
    else if (ResourceStored.rawTplData) timer.once(50, this.chain, this.chain.parseTemplates);
  }

  handleBootCommand(cmd: string): void {
    if (cmd === LoaderNotice.START_PRELOADING) this.chain.start();
    else if (cmd === LoaderNotice.SCREEN_SHOWN) this.chain.screenShown();
    else if (cmd === LoaderNotice.ADD_FEATURES) this.chain.addFeatures();
  }

  handleLogicCommand(cmd: string, body?: unknown): void {
    switch (cmd) {
      case LoaderNotice.GET_RANDOM_NAME:
        this.parser.getRandomRoleName(body as { sex: unknown; szName?: string });
        break;
      case LoaderNotice.BASE_UI_GET: {
        // The body is cast without a check, so it must be an object; backFunction is called
        // detached and cannot rely on its own this.
        const { id, backFunction } = body as PictureQuery;
        backFunction(loader.get(ResLoader.getFullResUrl('uiACBase', id)));
        break;
      }
      case LoaderNotice.GET_ICON_RESOURCE: {
        const { id, backFunction } = body as PictureQuery;
        LoaderTask.getTask('icon').run(id, backFunction);
        break;
      }
    }
  }

  /** Reads a pack of map configurations; of a damaged one those before the damage. */
  mapCfgLoaded(file: Uint8Array | null): void {
    if (!file || !readMapConfigs(new ByteArray(file))) {
      this.logger.error('加载地图配置文件错误', this);
    }
  }
}

/** Names with compressed data, each behind its length; false when the bytes are damaged. */
function readMapConfigs(bytes: ByteArray): boolean {
  try {
    while (bytes.bytesAvailable > 0) {
      // An entry is a length byte, the name, a length int and the data: a four-letter name takes 1
      // + 4 bytes before the int. A repeated name replaces the earlier entry.
      const name = bytes.readUTFBytes(bytes.readByte());
      ResourceStored.mapCfg[name] = inflate(bytes.readBytes(bytes.readInt()));
    }
    // An empty pack also ends here and counts as intact.
    return true;
  } catch {
    return false;
  }
}
