import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { juqing2UI } from '#src/gamePlay/ui/level/juqing2UI';
import { juqingUI } from '#src/gamePlay/ui/level/juqingUI';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { CreateRolePanel } from './CreateRolePanel';
import { StoryDescPanel } from './StoryDescPanel';

const battle = 100;

/**
 * What a new player sees before there is a role: a page of pictures, a battle, another page, and
 * then the panel that asks for the name.
 */
export function tellOpeningStory(): void {
  SysRef.funEntranceManager?.hideMe(SysRef.stageField, true);
  const stack = UIStage.getInstance();
  stack.setUIShield(true);
  stack.shieldFloatUI();
  StoryDescPanel.showDesc(juqingUI, 'juqing', playBattle);
}

function playBattle(): void {
  const ending = StoryDescPanel.showDesc(juqing2UI, 'juqing2', askForRole, false);
  if (doors.playStory) doors.playStory(battle, ending);
  else ending.openMe();
}

function askForRole(): void {
  UIStage.getInstance().setUIShield(false);
  CreateRolePanel.getMe().openMe();
}
