/*
 * Puts the view for making a role on the login stage and passes what the player does there to the
 * leader and the resource loader. Opening runs a loader task first, then builds the view and
 * switches the game to the login state. A refusal leaves the view up for another try, while
 * finishing removes it and switches to the normal state. The held view is the only state that
 * changes, and results that come while there is none are ignored.
 */
import { create } from '#engine';
import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import { HttpTestValue } from '#src/game/bry/logic/statistics/HttpTestValue';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import type { DisplayMaster } from '#src/game/display/master/DisplayMaster';
import { DisplayMasterNotice } from '#src/game/display/master/DisplayMasterNotice';
import { GameStageState } from '#src/game/display/master/GameStageState';
import { LoaderTask } from '#src/game/resource/loader/LoaderTask';
import type { ResLoader } from '#src/game/resource/loader/ResLoader';
import { LoginEvent } from './events/LoginEvent';
import type { LoginLeader } from './LoginLeader';
import { nameTaken } from './loginErrors';
import { CreateView } from './view/CreateView';

/** The login's own way to a new role. */
export class RoleCreation {
  private view: CreateView | null = null;

  constructor(private readonly leader: LoginLeader) {}

  get shown(): boolean {
    return this.view !== null;
  }

  open(): void {
    LoaderTask.getTask('uiAtlas').run('denglu.json', this.showView, this);
  }

  /** The server did not take the role; the player can try again. */
  refused(role: string, errorcode: number, text: string): void {
    if (!this.view) return;
    this.leader.send(LogicNotice.LOGIC_THROW_STATISTICS, {
      event: HttpTestValue.EVENT_ROLE_CREATE_FAIL,
      role,
      level: errorcode,
    });
    this.view.debugInfo(text);
    // Every refusal shows its text, but only a taken name also has the name replaced.
    if (errorcode === nameTaken) this.view.replaceName();
  }

  /** The role is there. */
  finish(): void {
    if (!this.view) return;
    // Clearing the view first means that a second call stops at the check above and sends no
    // second change of state.
    this.close();
    this.leader.send(DisplayMasterNotice.CHANGE_STATE, GameStageState.NORMAL);
  }

  connectionLost(): void {
    this.view?.handleDC();
  }

  private showView(): void {
    const display = this.leader.context.getLeaderByTotem('display') as DisplayMaster;
    this.view = create(CreateView)
      .on(LoginEvent.CREATE_ROLE, this, this.createRole)
      .on(LoginEvent.GET_RANDOM_NAME, this, this.getRandomName)
      .on(LoginEvent.BACK_2_SELECT, this, this.close);
    display.getGameStage().getBoot().addChild(this.view);
    this.leader.send(DisplayMasterNotice.CHANGE_STATE, GameStageState.LOGIN);
    LoginInfo.newPlayer = true;
  }

  private close(): void {
    this.view?.dispose();
    this.view?.destroy();
    this.view = null;
  }

  private createRole({ data }: LoginEvent): void {
    this.leader.createAvatar(data as { sex: number; roleName: string });
  }

  private getRandomName({ data }: LoginEvent): void {
    const resource = this.leader.context.getLeaderByTotem('resource') as ResLoader | null;
    const query = data as { sex: number; self?: boolean; szName?: string };
    // The name is read from the same query object as soon as this call returns, so one filled in
    // later does not reach the view.
    resource?.handleLogicCommand('getRandomName', query);
    if (query.self && query.szName) this.view?.setRoleName(query.szName);
  }
}
