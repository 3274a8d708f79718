import type { Button, Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { CardCommentPanel } from './CardCommentPanel';
import type { HeroComment } from './CommentService';

export interface CommentRow {
  comment: HeroComment;
  /** Among the first of the list. */
  hot: boolean;
}

interface Controls {
  name: Label;
  comment: Label;
  like: Button;
  dislike: Button;
  likeNum: Label;
  dislikeNum: Label;
  fire: Sprite;
}

/** What one player says of a hero, with the votes on it. */
export class CardCommentBox extends Cell<CommentRow, Controls> {
  override built(): void {
    super.built();
    this.controls.like.on('click', this, this.pressLike);
    this.controls.dislike.on('click', this, this.pressDislike);
  }

  protected override showRecord({ comment, hot }: CommentRow): void {
    const { controls } = this;
    controls.name.text = comment.rolename;
    controls.comment.text = comment.comment;
    controls.likeNum.text = comment.thumbsup || '0';
    controls.dislikeNum.text = comment.stamp || '0';
    controls.like.selected = Number(comment.histhumbsup) === 1;
    controls.dislike.selected = Number(comment.hisstamp) === 1;
    controls.fire.visible = hot;
  }

  /** A vote is given or taken back; the other one goes first. */
  private pressLike(): void {
    const { commentid, histhumbsup, hisstamp } = this.dataSource!.comment;
    const given = Number(histhumbsup) === 1;
    CardCommentPanel.getMe().reqThumb(commentid, given ? 0 : 1, !given && Number(hisstamp) === 1);
  }

  private pressDislike(): void {
    const { commentid, histhumbsup, hisstamp } = this.dataSource!.comment;
    const given = Number(hisstamp) === 1;
    CardCommentPanel.getMe().reqStamp(
      commentid,
      given ? 0 : 1,
      !given && Number(histhumbsup) === 1,
    );
  }
}
