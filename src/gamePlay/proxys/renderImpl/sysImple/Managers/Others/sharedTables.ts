import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AchTpl } from '../task/AchTpl';
import { SelectBoxTpl } from '../tips/SelectBoxTpl';
import { VIPTpl } from '../vip/VIPTpl';
import { ActHideTpl } from './tpl/ActHideTpl';
import { CoinTpl } from './tpl/CoinTpl';
import { GetItemTpl } from './tpl/GetItemTpl';
import { LocalizationTpl } from './tpl/LocalizationTpl';
import { SkipBattleTpl } from './tpl/SkipBattleTpl';
import { StringTpl } from './tpl/StringTpl';

/** The tables that screens of several features read, with their decoders. */
export const sharedTables = {
  [TplType.STRING]: StringTpl,
  [TplType.LOCAL_TEXT]: LocalizationTpl,
  [TplType.COIN]: CoinTpl,
  [TplType.GET_ITEM_WAY]: GetItemTpl,
  [TplType.SKIP_BATTLE]: SkipBattleTpl,
  [TplType.ACT_HIDE]: ActHideTpl,
  [TplType.VIP_CONFIG]: VIPTpl,
  [TplType.ACHIEVEMENT]: AchTpl,
  [TplType.SELECT_BOX]: SelectBoxTpl,
};
