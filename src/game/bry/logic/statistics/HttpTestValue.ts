/*
 * Holds the values of one milestone and turns them into the address that reports it. LogicLeader
 * makes a record, replaces the defaults and hands it to HttpTest, which encodes the result of
 * getResult and requests it.
 */
import { GameArgs } from '#src/vemo/tools/GameArgs';

/** One report to the statistics service. */
export class HttpTestValue {
  static readonly EVENT_BEFORE_LOAD_FLASH = 1;
  static readonly EVENT_PROGRAM_LOADED = 2;
  static readonly EVENT_LOGIN_GATE = 3;
  static readonly EVENT_GATE_LOGGED = 4;
  static readonly EVENT_REQ_LOGIN = 5;
  static readonly EVENT_LOGIN_SUC = 6;
  static readonly EVENT_ROLE_LIST_GOT = 7;
  static readonly EVENT_PRELOAD_OK = 8;
  static readonly EVENT_START_CREATE_ROLE = 9;
  static readonly EVENT_SEND_CREATE_ROLE = 10;
  static readonly EVENT_ROLE_CREATE_SUC = 11;
  static readonly EVENT_LOGIN_GAME_SRV = 12;
  static readonly EVENT_SECOND_LOAD_START = 13;
  static readonly EVENT_SECOND_LOAD_END = 14;
  static readonly EVENT_GAME_ENTERED = 15;
  static readonly EVENT_PING = 16;
  static readonly EVENT_DELETE_ROLE = 17;
  static readonly EVENT_LEVEL_UP = 18;
  static readonly EVENT_DISCONNECTED = 19;
  static readonly EVENT_ROLE_CREATE_FAIL = 20;
  static readonly EVENT_SHOW_INTRO_STORY = 20;

  static readonly clientVer = '1.0.5';
  static readonly seeintro = 0;

  platform = '';
  server: number | string = '0';
  qid = '';
  event = HttpTestValue.EVENT_PING as number;
  level: number | string = '0';
  inviter = '';
  fps = 0;
  os = 'unknown';
  browser = 'unknown';
  param1: unknown = '';
  /** Kept with the record, but not sent. */
  role = '';

  /** The address that reports this record; its values are not encoded yet. */
  getResult(): string {
    // The keys are the names that the service receives, and some differ from the fields: platform
    // is sent as pf, server as sid, level as lv. The order here is the order in the address.
    const values = {
      pf: this.platform,
      sid: this.server,
      qid: this.qid,
      event: this.event,
      lv: this.level,
      inviter: this.inviter,
      fps: this.fps,
      os: this.os,
      browser: this.browser,
      clientVer: HttpTestValue.clientVer,
      seeintro: HttpTestValue.seeintro,
      param1: this.param1,
    };
    // With platform 'x', server 7 and qid 'abc' the text begins with pf=x&sid=7&qid=abc.
    const pairs = Object.entries(values).map(([key, value]) => `${key}=${value}`);
    // The question mark is added here, so statisticsURL must come without a query; LogicLeader
    // makes no record while that setting is empty.
    return `${GameArgs.statisticsURL}?${pairs.join('&')}`;
  }
}
