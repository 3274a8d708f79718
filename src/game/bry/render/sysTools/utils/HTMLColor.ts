/** Named text colours. A name tells the role of a text, so several names may share a value. */
export class HTMLColor {
  static readonly SYS_TIP = '#c7ff3c';
  static readonly WORD_BROWN = '#6d4226';
  static readonly WORD_GREEN = '#489e0b';
  static readonly WORD_BLUE = '#0a85e8';
  static readonly NORMAL_GREEN = '#15d334';
  static readonly NORMAL_BLUE = '#32bff9';
  static readonly NORMAL_RED = '#fa5050';
  static readonly CHAT_CHANNEL_WORLD = '#f6e41f';
  static readonly CHAT_CHANNEL_GUILD = '#15d334';
  static readonly CHAT_CHANNEL_SYS = '#32bff9';
  static readonly CHAT_SELF_NAME = '#dda93f';
}
