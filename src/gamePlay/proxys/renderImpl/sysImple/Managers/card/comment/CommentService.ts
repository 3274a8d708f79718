import { HttpRequest } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { alertDevelopers } from '#src/game/bry/render/sysTools/utils/alertDevelopers';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';

export interface HeroComment {
  commentid: number | string;
  rolename: string;
  /** The words of a player, as they are. */
  comment: string;
  thumbsup: number | string;
  stamp: number | string;
  /** 1 when the player has voted so. */
  histhumbsup: number | string;
  hisstamp: number | string;
}

export interface HeroLikes {
  sumlike: number | string;
  hislike: number | string;
}

export interface CommentVotes {
  commentid: number | string;
  sumthumbsup: number | string;
  histhumbsup: number | string;
  sumstamp: number | string;
  hisstamp: number | string;
}

export interface CommentAnswer {
  cmd: string;
  /** 0 for success; of others `errMsg` is what the player is told. */
  errCode: number;
  errMsg?: unknown;
  errHeroMsg?: unknown;
}

type Hear = (answer: CommentAnswer) => void;

/** The web service that keeps what players say of heroes. */
export class CommentService {
  static readonly GET_COMMENT = 'get_comment';
  static readonly REQ_COMMENT = 'id_comment';
  static readonly REQ_LIKE = 'id_like';
  static readonly REQ_THUMBSUP = 'id_thumbsup';
  static readonly REQ_STAMP = 'id_stamp';
  static readonly RET_COMMENT = 'cm_operTip';

  /** What cannot be read is not heard. */
  static ask(cmd: string, body: object, hear: Hear): HttpRequest {
    return CommentService.send(cmd, body, (text) => {
      const answer = read(text);
      if (answer) hear(answer);
    });
  }

  /** For requests of which only the end matters. */
  static send(cmd: string, body: object, done: (text: string) => void): HttpRequest {
    const request = new HttpRequest();
    request.once('complete', null, done).once('error', null, tellFault);
    const guid = MyLogicData.data.OnlyId;
    const text = JSON.stringify({ cmd, body: { guid, ...body } });
    request.send(LoginInfo.commentURL, { method: 'POST', body: text });
    return request;
  }
}

function read(text: string): CommentAnswer | null {
  try {
    const answer = JSON.parse(text) as { cmd?: string; body?: CommentAnswer } | null;
    return answer?.cmd === CommentService.RET_COMMENT ? (answer.body ?? null) : null;
  } catch {
    tellFault(text);
    return null;
  }
}

function tellFault(text: string): void {
  alertDevelopers(text, 'CommentService');
}
