import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { plainText } from '#src/game/bry/render/sysTools/utils/plainText';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { spanText } from '../Others/agoText';
import { letterPicture } from './letterPicture';
import { ageText, timeLeft } from './mailTimes';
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

const longestTitle = 12;
const placeOfTitle = { alone: 42, above: 26 };

/** A letter in the list. */
export class MailItem extends Cell<netData.stMailSummary, Controls> {
  protected override showRecord(mail: netData.stMailSummary): void {
    const { imgMail, imgTip, labTitle, labWriter, labTime, labExpire } = this.controls;
    const { boRead } = mail;
    imgMail.skin = letterPicture(boRead);
    imgTip.visible = !boRead;
    labTitle.text = plainText(mail.szTitle, longestTitle);
    labTitle.color = boRead ? textColor.faded : '#493333';
    const writer = writerOf(mail);
    labTitle.y = writer ? placeOfTitle.above : placeOfTitle.alone;
    labWriter.text = writer && `来自 ${writer}`;
    labTime.text = ageText(mail);
    labTime.color = boRead ? textColor.faded : textColor.jade;
    labExpire.text = `${spanText(timeLeft(mail))}后过期`;
    labExpire.color = boRead ? textColor.faded : '#87655e';
  }
}
