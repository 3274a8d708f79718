import { button, label, view } from '#engine';
import { pushButton } from '../kit/frames';
import { textColor } from '../kit/theme';
import { accountFrame, accountInput } from './accountUI';

/** Says whether a field is filled in well. */
const mark = (y: number) =>
  button({
    x: 470,
    y,
    width: 34,
    height: 34,
    skin: 'ui/baseUI/btn_tf.png',
    looks: 2,
    input: 'off',
    visible: false,
  });

/** A guest gets an account of the web channel. */
export class denglu5UI extends view(
  'denglu5',
  {
    ...accountFrame(470, 'ui/denglu/tx_zczh.png'),
    labHint: label({
      x: 75,
      y: 76,
      width: 440,
      align: 'center',
      text: '输入8-12位数字或大小写字母',
      color: textColor.onPaperSoft,
    }),
    inID: accountInput(116, '请输入帐号'),
    inPwd: accountInput(186, '请输入密码', true),
    inPwdAgain: accountInput(256, '请确认密码', true),
    checkIDTip: mark(127),
    checkPwdTip: mark(197),
    checkPwdAgainTip: mark(267),
    btnReturn: pushButton('返 回', 'blue', { x: 180, y: 384, labelSize: 26 }),
    btnRegNBind: pushButton('注册并绑定', 'orange', { x: 410, y: 384, labelSize: 26 }),
  },
  { width: 590, height: 470, centerX: 0, centerY: 200 },
) {}
