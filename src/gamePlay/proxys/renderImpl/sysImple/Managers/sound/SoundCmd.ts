declare module '#src/game/bry/render/NoticeBodies' {
  interface NoticeBodies {
    /** A set bit turns the music (1) or the effects (2) off. */
    [SoundCmd.UPDATE_SETTING]: { nSetting: number };
  }
}

/** Names of the sound settings in an older protocol; neither travels on the connection. */
export class SoundCmd {
  static readonly UPDATE_SETTING = 'cpp_0x02dd';
  static readonly REQ_CHANGE_SETTING = '02de';
}
