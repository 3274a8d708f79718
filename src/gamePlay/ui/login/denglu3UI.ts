/*
 * Builds the login panel and, as a second view, the picture that lies behind it. The panel has two
 * faces of equal size in the same place, one for guests and one for accounts. Neither starts
 * hidden, so whoever opens the panel has to show one and hide the other. The ground is a separate
 * view that fills the stage, while the panel keeps to 590 by 390.
 */
import { box, checkBox, image, label, view } from '#engine';
import { fillsStage, pushButton, textButton, textField } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';
import { accountFrame, accountInput } from './accountUI';

/**
 * labGuestID is a text field with editing turned off: it looks like the inputs of the other face,
 * but the player cannot change the id.
 */
const guest = {
  labGuestCaption: label({ x: 75, y: 78, text: '游客账号', color: textColor.onPaperSoft }),
  labGuestID: textField({
    x: 75,
    y: 112,
    width: 440,
    height: 56,
    align: 'center',
    editable: false,
    fontSize: fontSize.large,
  }),
  btnLoginAsGuest: pushButton('游客登录', 'orange', { x: 295, y: 226, labelSize: 26 }),
  btnUserLogin: pushButton('账号登录', 'blue', { x: 180, y: 312, labelSize: 26 }),
  btnRegBind: pushButton('注册并绑定', 'green', { x: 410, y: 312, labelSize: 26 }),
};

/**
 * accountInput limits both fields to 12 letters or digits, and its third argument makes the second
 * one a password field. The lower buttons stand exactly where the guest face has its own, at 180
 * and 410.
 */
const user = {
  inputID: accountInput(78, '帐号'),
  inputPwd: accountInput(148, '密码', true),
  checkRememberPwd: checkBox({
    x: 78,
    y: 220,
    skin: 'ui/baseUI/check.png',
    label: '记住密码',
    labelSize: fontSize.normal,
    labelColor: textColor.onPaper,
  }),
  labForgotPwd: textButton('忘记密码', { x: 468, y: 239 }),
  btnReturnGuest: pushButton('返 回', 'blue', { x: 180, y: 312, labelSize: 26 }),
  btnLoginAsUser: pushButton('登 录', 'orange', { x: 410, y: 312, labelSize: 26 }),
};

/** The login of the web channel: as a guest or with an account. */
export class denglu3UI extends view(
  'denglu3',
  {
    ...accountFrame(390, 'ui/denglu/tx_zhdl.png'),
    boxGuest: box({ width: 590, height: 390 }, guest),
    boxUser: box({ width: 590, height: 390 }, user),
  },
  { width: 590, height: 390, centerX: 0, centerY: 200 },
) {}

/** What lies behind the panels of the accounts. */
export class accountGroundUI extends view(
  'accountGround',
  {
    imgBg: image({ skin: 'ui/common/dl_di.jpg', width: 750, height: 1625 }),
    imgTitle: image({ x: 572, y: 178, skin: 'ui/denglu/img_title.png' }),
  },
  { width: 750, height: 1625, centerX: 0, centerY: 0 },
  fillsStage,
) {}
