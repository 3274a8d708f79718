import { EventRecord } from '#engine';

/** What the screens of the login tell their leader. */
export class LoginEvent extends EventRecord {
  static readonly LOGIN_CLICK = 'login_click';
  static readonly CREATE_ROLE = 'createRole';
  static readonly SHOW_CREATE_PANEL = 'showCreatePanel';
  static readonly SELECT_ROLE_N_START = 'selectRoleNStart';
  static readonly DELETE_ROLE = 'deleteRole';
  static readonly RESUME_ROLE = 'resumeRole';
  static readonly GET_RANDOM_NAME = 'getRandomName';
  static readonly ROLE_DELETE_TIME = 'roleDeleteTime';
  static readonly BACK_2_SELECT = 'back2Select';

  constructor(
    type: string,
    readonly data: unknown = 'default data',
  ) {
    super(type);
  }
}
