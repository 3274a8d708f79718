import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { plainText } from '#src/game/bry/render/sysTools/utils/plainText';
import { spanText } from '../Others/agoText';
import { letterPicture } from './letterPicture';
import { ageText, timeLeft } from './mailTimes';

interface Controls {
  imgMail: Picture;
  /** The letter waits to be read. */
  imgTip: Picture;
  labTitle: Label;
  labTime: Label;
  labExpire: Label;
}

const longestTitle = 16;
const faded = '#878787';

/** A letter in the list. */
export class MailItem extends Cell<netData.stMailSummary, Controls> {
  protected override showRecord(mail: netData.stMailSummary): void {
    const { imgMail, imgTip, labTitle, labTime, labExpire } = this.controls;
    const { boRead } = mail;
    imgMail.skin = letterPicture(boRead);
    imgTip.visible = !boRead;
    labTitle.text = plainText(mail.szTitle, longestTitle);
    labTitle.color = boRead ? faded : '#493333';
    labTime.text = ageText(mail);
    labTime.color = boRead ? faded : '#50bc83';
    labExpire.text = `${spanText(timeLeft(mail))}后过期`;
    labExpire.color = boRead ? faded : '#87655e';
  }
}
