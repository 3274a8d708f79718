import { BRYAvatarNotice } from '#src/game/bry/avatar/BRYAvatarNotice';
import { UINotice } from '#src/game/bry/render/UINotice';
import { LoaderNotice } from '#src/game/resource/loader/LoaderNotice';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { Leader } from '#src/vemo/framework/Leader';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';

/** The operation of the avatar layer that takes each notice. */
const notices = {
  [BRYAvatarNotice.LAYER_INITIALIZE]: 'layerInit',
  [BRYAvatarNotice.AVATAR_TASK_CLUING]: 'roleTaskCluing',
  [BRYAvatarNotice.AVATAR_MASTER_VIP_MSG]: 'masterVipMsg',
  [UINotice.TEAM_QUIT_BACK]: 'acceptTeamQuit',
  [BRYAvatarNotice.DRINK_DRUG_WORD]: 'drinkDrugWord',
  [BRYAvatarNotice.FAMILY_STATUS]: 'familyStatus',
  [BRYAvatarNotice.BOSS_OWNER_CHANGE]: 'bossOwnerChange',
  [BRYAvatarNotice.PASSIVE_SKILL_NOTICE]: 'passiveSkillNotice',
  [BRYAvatarNotice.AVATAR_SHOUHOUSHENFU_OPEN]: 'setMPOpen',
} as const;

/** The operation of the avatar layer that takes each direct call, `null` for one that changes nothing. */
const commands = {
  [BRYAvatarNotice.AVATAR_CREATE_MASTER]: 'createMaster',
  [BRYAvatarNotice.AVATAR_CREATE_MUDULE]: 'createModule',
  [BRYAvatarNotice.AVATAR_REMOVE_MUDULE]: 'removeModule',
  [BRYAvatarNotice.AVATAR_PLAY_DEAD]: 'roleDead',
  [BRYAvatarNotice.AVATAR_MOVE_MUDULE]: 'moduleMove',
  [BRYAvatarNotice.AVATAR_ATTACK_CRET]: 'attackAction',
  [BRYAvatarNotice.AVATAR_CHANGER_ALPHA]: 'setRoleAlpha',
  [BRYAvatarNotice.AVATAR_PLAYER_SKILL]: 'playerSkill',
  [BRYAvatarNotice.AVATAR_ROLE_BEATEN]: 'roleBeaten',
  [BRYAvatarNotice.AVATAR_ROLE_RELIVE]: 'roleRelive',
  [BRYAvatarNotice.AVATAR_NAME_CHANGE]: 'roleNameChange',
  [BRYAvatarNotice.AVATAR_HP_CHANGE]: 'masterHpChange',
  [BRYAvatarNotice.AVATAR_MP_CHANGE]: 'masterMpChange',
  [BRYAvatarNotice.AVATAR_CRETHP_CHANGE]: 'roleHpChange',
  [BRYAvatarNotice.AVATAR_CRETMP_CHANGE]: 'roleMpChange',
  [BRYAvatarNotice.AVATAR_PLAYER_LEVUP]: 'roleLevelUp',
  [BRYAvatarNotice.AVATAR_CHANGETYPE_MUDULE]: 'changeRoleModel',
  [BRYAvatarNotice.AVATAR_CHANGE_MASTER_TEMP_ID]: 'changeMasterTmpId',
  [BRYAvatarNotice.AVATAR_TEAM_PANEL_FRESH]: 'acceptTeamMember',
  [BRYAvatarNotice.AVATAR_SELECT_PLAYER]: 'acceptSelectTarget',
  [BRYAvatarNotice.AVATAR_CHANGE_TEAM_LEADER]: 'changeTeamLeader',
  [BRYAvatarNotice.AVATAR_ACCEPT_STATE_BUFF]: 'acceptStateBuff',
  [BRYAvatarNotice.AVATAR_REMOVE_STATE_BUFF]: 'removeStateBuff',
  [BRYAvatarNotice.AVATAR_REFRESH_NAME_COLOR]: 'refreshNameColor',
  [BRYAvatarNotice.AVATAR_SET_GUILD_INFO]: 'setGuildInfo',
  [BRYAvatarNotice.AVATAR_SET_PET_MASTER]: 'setPetMaster',
  [BRYAvatarNotice.AVATAR_MOVEALL_CRETS]: 'clearScene',
  [BRYAvatarNotice.AVATAR_CHANGE_MOVE_SPEED]: 'changeMoveSpeed',
  [BRYAvatarNotice.AVATAR_CHANGE_MINING]: 'changeMining',
  [BRYAvatarNotice.AVATAR_ROLE_DYEING]: 'roleDyeing',
  [BRYAvatarNotice.AVATAR_VIP_CHANGE]: 'vipChange',
  [BRYAvatarNotice.AVATAR_MAP_CHANGE]: 'mapChange',
  [BRYAvatarNotice.AVATAR_DROP_ITEM]: 'addDropItem',
  [BRYAvatarNotice.AVATAR_GUILD_WAR_FORCE_CHANGE]: 'guildWarForceChange',
  [BRYAvatarNotice.AVATAR_SPRITE_CHANGE]: 'spriteChange',
  [BRYAvatarNotice.BEATEN_AND_ATTACK_SHOW]: 'showHurtTips',
  [BRYAvatarNotice.AVATAR_CHANT]: 'chant',
  [BRYAvatarNotice.AVATAR_TAO_CHANGE]: 'taoChange',
  [BRYAvatarNotice.AVATAR_SHIELD_CHANGE]: 'shieldChange',
  [BRYAvatarNotice.SKILL_SPACE_MOVE]: 'skillSpaceMove',
  [BRYAvatarNotice.AVATAR_CHANGE_PLAYER_TITLE]: null,
  [BRYAvatarNotice.AVATAR_CHILD_CHANGE]: null,
  [BRYAvatarNotice.BROTHER_TITLE_CHANGE]: null,
} as const;

export type AvatarCommands = typeof commands;

type ValueOf<T> = T[keyof T];

/** What this leader asks of the avatar layer. */
export type AvatarFacade = Record<
  ValueOf<typeof notices> | NonNullable<ValueOf<typeof commands>>,
  (body: never, type: string) => void
>;

/** Connects the avatar layer to the notice bus. */
export class BRYAvatar extends Leader {
  /** Makes the avatar layer, which lies above the leaders; set before the start. */
  static makeProxy: ((leader: BRYAvatar, context: BundleContext) => AvatarFacade) | null = null;

  private static instance: BRYAvatar;

  avatarProxy: AvatarFacade | null = null;

  constructor(context: BundleContext, level = 0) {
    super(context, level);
    BRYAvatar.instance = this;
  }

  static getInstance(): BRYAvatar {
    return BRYAvatar.instance;
  }

  override initializeLeader(): void {
    this.avatarProxy = BRYAvatar.makeProxy?.(this, this.context) ?? null;
  }

  override getLeaderNoticeList(): readonly string[] {
    return [
      BRYAvatarNotice.AVATAR_CREATE_MASTER,
      BRYAvatarNotice.AVATAR_CREATE_MUDULE,
      BRYAvatarNotice.AVATAR_REMOVE_MUDULE,
      BRYAvatarNotice.AVATAR_CHANGETYPE_MUDULE,
      BRYAvatarNotice.LAYER_INITIALIZE,
      BRYAvatarNotice.AVATAR_ATTACK_CRET,
      BRYAvatarNotice.AVATAR_CHANGER_ALPHA,
      BRYAvatarNotice.AVATAR_ROLE_RELIVE,
      BRYAvatarNotice.AVATAR_ROLE_BEATEN,
      BRYAvatarNotice.AVATAR_TASK_CLUING,
      BRYAvatarNotice.AVATAR_MASTER_VIP_MSG,
      UINotice.TEAM_QUIT_BACK,
      BRYAvatarNotice.DRINK_DRUG_WORD,
      BRYAvatarNotice.BOSS_OWNER_CHANGE,
      BRYAvatarNotice.FAMILY_STATUS,
      BRYAvatarNotice.PASSIVE_SKILL_NOTICE,
      LoaderNotice.GAME_PLAY_LOADED,
      BRYAvatarNotice.AVATAR_SHOUHOUSHENFU_OPEN,
    ];
  }

  override execute(notice: TotemNotice): void {
    const name = notice.getName();
    this.logger.debug(`execute:${name}`);
    this.run(notices[name as keyof typeof notices], notice.getBody());
  }

  /** Direct calls of the logic, map and behaviour layers and of screens. */
  handleLogicCommand(command: keyof AvatarCommands, body?: unknown, type = ''): void {
    this.run(commands[command], body, type);
  }

  private run(operation: keyof AvatarFacade | null | undefined, body: unknown, type = ''): void {
    if (operation) this.avatarProxy?.[operation](body as never, type);
  }
}
