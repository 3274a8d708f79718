import { type HttpRequest, looseEquals, stage } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { plainName, plainText } from '#src/game/bry/render/sysTools/utils/plainText';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { yingxiongxinxi1UI } from '#src/gamePlay/ui/card/yingxiongxinxi1UI';
import { QualityType } from '../../item/QualityType';
import { ManagerBase } from '../../ManagerBase';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import {
  type CommentAnswer,
  CommentService,
  type CommentVotes,
  type HeroComment,
  type HeroLikes,
} from './CommentService';

type CommentId = HeroComment['commentid'];

const hotRows = 5;
const firstPage = 1;

/** More than the field takes. */
const longest = 100;

/** Constant with the largest number of comments that is told. */
const mostTold = 261;

/** What players say of a hero: to read, to write, to like. */
export class CardCommentPanel extends ManagerBase<yingxiongxinxi1UI> {
  private _card!: Card;
  private _comments: HeroComment[] = [];
  private _liked = false;

  /** What the player has written last, until the service has answered. */
  private posted: string | null = null;

  constructor() {
    super(yingxiongxinxi1UI, 'yingxiong.json');
  }

  open(card: Card): void {
    this._card = card;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnSend: this.reqComment, btnLike: this.reqLike });
  }

  override afterOpen(): void {
    const { boxCard, labName, inputWords } = this.view;
    boxCard.dataSource = this._card;
    labName.text = this._card.Name;
    labName.color = QualityType.getColor(this._card.Quality);
    inputWords.text = '';
    this.posted = null;
    this.showComments([]);
    this.showLikes();
    this.reqComments();
  }

  // ---- requests ----

  private reqComments(): void {
    this.ask(CommentService.GET_COMMENT, { page: firstPage });
  }

  private reqComment(): void {
    if (!this.isOwned() || stage.pointer.isSecondTap) return;
    const { text } = this.view.inputWords;
    const comment = StrTools.filtBannedWords(text);
    if (comment) this.post(text, comment);
    else SendMsgTools.message('评论不能为空');
  }

  private post(text: string, comment: string): void {
    if (this.posted === text) return;
    this.posted = text;
    const answered = () => {
      if (this.posted === text) this.posted = null;
    };
    const body = { rolename: LoginInfo.loginRole, comment };
    const request = this.ask(CommentService.REQ_COMMENT, body);
    request.once('complete', null, answered).once('error', null, answered);
  }

  private reqLike(): void {
    if (this.isOwned()) this.ask(CommentService.REQ_LIKE, { state: this._liked ? 0 : 1 });
  }

  /** With `cancel` the player's vote against the comment is taken back first. */
  reqThumb(commentid: CommentId, state = 1, cancel = false): void {
    this.vote(
      CommentService.REQ_THUMBSUP,
      { commentid, state },
      cancel && CommentService.REQ_STAMP,
    );
  }

  /** The same the other way round. */
  reqStamp(commentid: CommentId, state = 1, cancel = false): void {
    this.vote(
      CommentService.REQ_STAMP,
      { commentid, state },
      cancel && CommentService.REQ_THUMBSUP,
    );
  }

  private vote(
    cmd: string,
    body: { commentid: CommentId; state: number },
    first: string | false,
  ): void {
    const { Sign } = this._card;
    if (!first) this.ask(cmd, body);
    else CommentService.send(first, { ...body, state: 0 }, () => this.ask(cmd, body, Sign));
  }

  private isOwned(): boolean {
    const owned = CardTool.getCardsBySign(this._card.Sign).length > 0;
    if (!owned) SendMsgTools.message('未持有该英雄');
    return owned;
  }

  /** An answer that comes when another hero is shown is for nobody. */
  private ask(cmd: string, body: object, heroid = this._card.Sign): HttpRequest {
    return CommentService.ask(cmd, { ...body, heroid }, (answer) => {
      if (this.isOpen && this._card.Sign === heroid) this.take(answer);
    });
  }

  // ---- answers ----

  private take(answer: CommentAnswer): void {
    const { cmd, errCode, errMsg, errHeroMsg } = answer;
    if (errCode !== 0) SendMsgTools.message(String(errMsg));
    if (cmd === CommentService.GET_COMMENT) {
      this.showComments(errCode === 0 ? listOf<HeroComment>(errMsg).map(inPlace) : []);
      this.showLikes(listOf<HeroLikes>(errHeroMsg)[0]);
    } else if (errCode === 0) this.takeDone(cmd, errMsg);
  }

  private takeDone(cmd: string, result: unknown): void {
    if (cmd === CommentService.REQ_COMMENT) {
      SendMsgTools.message('评论成功');
      const { inputWords } = this.view;
      // The player may be writing something else by now.
      if (inputWords.text === this.posted) inputWords.text = '';
      this.reqComments();
    } else if (cmd === CommentService.REQ_LIKE) {
      SendMsgTools.message('设置成功');
      this.showLikes(listOf<HeroLikes>(result)[0]);
    } else {
      SendMsgTools.message('操作成功');
      this.takeVotes(listOf<CommentVotes>(result)[0]);
    }
  }

  private takeVotes(votes: CommentVotes | undefined): void {
    const comment = this._comments.find((one) => looseEquals(one.commentid, votes?.commentid));
    if (!comment || !votes) return;
    const { sumthumbsup: thumbsup, sumstamp: stamp, histhumbsup, hisstamp } = votes;
    Object.assign(comment, { thumbsup, stamp, histhumbsup, hisstamp });
    this.view.listComment.refresh();
  }

  private showComments(comments: HeroComment[]): void {
    const { listComment, labNum, imgNull } = this.view;
    this._comments = comments;
    listComment.array = comments.map((comment, index) => ({ comment, hot: index < hotRows }));
    labNum.text = `评论数：${Math.min(comments.length, constantOf(mostTold))}`;
    imgNull.visible = comments.length === 0;
  }

  private showLikes({ sumlike, hislike }: HeroLikes = { sumlike: 0, hislike: 0 }): void {
    const { btnLike, labLike } = this.view;
    this._liked = btnLike.selected = Number(hislike) > 0;
    labLike.text = sumlike;
  }
}

/** Neither the name nor the words leave their lines. */
function inPlace(comment: HeroComment): HeroComment {
  const rolename = plainName(String(comment.rolename));
  return { ...comment, rolename, comment: plainText(String(comment.comment), longest) };
}

function listOf<T>(value: unknown): T[] {
  return Array.isArray(value) ? value : [];
}
