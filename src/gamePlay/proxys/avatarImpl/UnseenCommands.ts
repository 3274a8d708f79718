import { AvatarScene } from './AvatarScene';

/** What the avatar layer is told of and no figure shows: levels, teams, mines, clan wars and the like. */
export class UnseenCommands extends AvatarScene {
  roleLevelUp(_body: { id: number }): void {}

  acceptTeamMember(): void {}

  acceptTeamQuit(): void {}

  changeTeamLeader(): void {}

  setPetMaster(): void {}

  changeMining(): void {}

  vipChange(): void {}

  masterVipMsg(): void {}

  guildWarForceChange(): void {}

  familyStatus(): void {}

  spriteChange(): void {}

  showHurtTips(): void {}

  roleTaskCluing(): void {}
}
