import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { Leader } from '#src/vemo/framework/Leader';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';

/** The operation of the avatar layer that takes each notice; the others have no effect any more. */
const notices = {
  layerInitialize: 'layerInit',
  cpp_0x0738: 'drinkDrugWord',
  cpp_0x02a2: 'bossOwnerChange',
  avatarShouHouShenFuOpen: 'setMPOpen',
} as const;

/** The operation of the avatar layer that takes each direct call; the others have no effect. */
const commands = {
  createMaster: 'createMaster',
  createMudule: 'createModule',
  removeMudule: 'removeModule',
  playerDead: 'roleDead',
  moveMudule: 'moduleMove',
  attackCret: 'attackAction',
  changeAlpha: 'setRoleAlpha',
  avatarPlayerSkill: 'playerSkill',
  avatarRoleBeaten: 'roleBeaten',
  avatarRoleRelive: 'roleRelive',
  avatarNameChange: 'roleNameChange',
  avatarHpChange: 'masterHpChange',
  avatarMpChange: 'masterMpChange',
  avatarCretHpChange: 'roleHpChange',
  avatarCretMpChange: 'roleMpChange',
  changeTypeMudule: 'changeRoleModel',
  avatarChangeMasterTempId: 'changeMasterTmpId',
  avatarSelectPlayer: 'acceptSelectTarget',
  avatarAcceptStateBuff: 'acceptStateBuff',
  avatarRemoveStateBuff: 'removeStateBuff',
  refreshNameColor: 'refreshNameColor',
  avatarSetGuildInfo: 'setGuildInfo',
  avatarMoveAllCrets: 'clearScene',
  avatarChangeMoveSpeed: 'changeMoveSpeed',
  avatarRoleDyeing: 'roleDyeing',
  avatarMapChange: 'mapChange',
  avatarDropItem: 'addDropItem',
  avatarChant: 'chant',
  skillSpaceMove: 'skillSpaceMove',
} as const;

export type AvatarCommands = typeof commands;

type ValueOf<T> = T[keyof T];

/** What this leader asks of the avatar layer. */
export type AvatarFacade = Record<
  ValueOf<typeof notices> | ValueOf<typeof commands>,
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
      'createMaster',
      'createMudule',
      'removeMudule',
      'changeTypeMudule',
      'layerInitialize',
      'attackCret',
      'changeAlpha',
      'avatarRoleRelive',
      'avatarRoleBeaten',
      'cpp_0x0909',
      'cpp_0x020b',
      'cpp_0x051a',
      'cpp_0x0738',
      'cpp_0x02a2',
      'cpp_0x0693',
      '2.57x',
      'gamePlayLoaded',
      'avatarShouHouShenFuOpen',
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

  private run(operation: keyof AvatarFacade | undefined, body: unknown, type = ''): void {
    if (operation) this.avatarProxy?.[operation](body as never, type);
  }
}
