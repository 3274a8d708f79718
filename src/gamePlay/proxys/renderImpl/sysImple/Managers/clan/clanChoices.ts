import type { TextInput } from '#engine';
import type { Flipper } from '#src/game/bry/render/sysTools/comp/Flipper';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';

interface Choosers {
  boxVerify: Flipper;
  boxLevel: Flipper;
  boxCP: Flipper;
}

/** The constants whose texts have the levels and the combat powers to choose from. */
const [levelChoices, powerChoices] = [198, 199];

const longestName = 7;

/** Clans are called by a few Chinese characters. */
export function limitClanName(input: TextInput): void {
  input.maxChars = longestName;
  input.restrict = '\u4e00-\u9fa5';
}

export function offerJoinChoices({ boxVerify, boxLevel, boxCP }: Choosers): void {
  boxVerify.setSelections(['不需要验证', '需要验证']);
  boxLevel.setSelections(choices(levelChoices).map((level) => `${level}级`));
  boxCP.setSelections(choices(powerChoices).map(String));
}

/** Shows what a clan asks for; what is no longer among the choices stays open. */
export function chooseJoin(view: Choosers, { nLevLimit, ...clan }: netData.stClanDB): void {
  view.boxVerify.selectedIndex = clan.AutoAgreeType ? 1 : 0;
  view.boxLevel.selectedIndex = choices(levelChoices).indexOf(nLevLimit);
  view.boxCP.selectedIndex = choices(powerChoices).indexOf(Number(clan.nScoreValLimit));
}

/** What was chosen, undefined for what is still open. */
export function chosenJoin({ boxVerify, boxLevel, boxCP }: Choosers) {
  return {
    approval: boxVerify.selectedIndex,
    level: choices(levelChoices)[boxLevel.selectedIndex],
    power: choices(powerChoices)[boxCP.selectedIndex],
  };
}

function choices(constant: number): number[] {
  const row = TplTable.getTbl(TplType.GAME_PLAY).getTplInfo(constant);
  return StrTools.splitAsInt(row?.desc, '|');
}
