/** Old notice names of the logic side; nothing sends them. */
export class AvatarNotice {
  static readonly LOGIC_TARGET_INFO_BROAD = 'cpp_0x070f';
  static readonly LOGIC_CLASS_CHANGE = 'cpp_0x073d';
  static readonly LOGIC_AVATAR_PK_VALUE_CHANGE = 'cpp_0x0923';
}
