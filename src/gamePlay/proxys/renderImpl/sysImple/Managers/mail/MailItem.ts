import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { fontSize, textColor } from '#src/gamePlay/ui/kit/theme';
import { spanText } from '../Others/agoText';
import { letterPicture } from './letterPicture';
import { ageText, timeLeft } from './mailTimes';
import { titleOf } from './titleOf';
import { writerOf } from './writerOf';

interface Controls {
  imgMail: Picture;
  /** The letter waits to be read. */
  imgTip: Picture;
  labTitle: Label;
  labWriter: Label;
  labTime: Label;
  labExpire: Label;
}

/** Longer titles take several lines. */
const mostInLine = 12;

/** A letter in the list. */
export class MailItem extends Cell<netData.stMailSummary, Controls> {
  protected override showRecord(mail: netData.stMailSummary): void {
    const { imgMail, imgTip, labTitle, labWriter, labTime, labExpire } = this.controls;
    const { boRead } = mail;
    imgMail.skin = letterPicture(boRead);
    imgTip.visible = !boRead;
    labTitle.text = titleOf(mail);
    labTitle.fontSize = labTitle.text.length > mostInLine ? fontSize.small : fontSize.large;
    labTitle.color = boRead ? textColor.faded : HTMLColor.NORMAL_BLACK_COFFEE;
    const writer = writerOf(mail);
    labWriter.text = `来自 ${writer}`;
    labWriter.visible = writer !== '';
    labTime.text = ageText(mail);
    labTime.color = boRead ? textColor.faded : textColor.jade;
    labExpire.text = `${spanText(timeLeft(mail))}后过期`;
    labExpire.color = boRead ? textColor.faded : HTMLColor.NORMAL_COFFEE;
  }
}
