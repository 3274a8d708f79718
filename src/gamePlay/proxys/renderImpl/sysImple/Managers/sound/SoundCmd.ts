/** Names of the sound settings in an older protocol; neither travels on the connection. */
export class SoundCmd {
  static readonly UPDATE_SETTING = 'cpp_0x02dd';
  static readonly REQ_CHANGE_SETTING = '02de';
}
