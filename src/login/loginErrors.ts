type Texts = { readonly [code: number]: string | undefined };

const loginTexts: Texts = {
  [-1]: '账号已登录',
  [-2]: '服务器异常',
  [-4]: '密码错误',
  [-5]: '错误次数太多，封停账号10分钟',
  [-6]: '登录间隔太短',
  [-7]: '账号不存在',
  [-8]: '账号未在本服务器激活',
  [-15]: '账号被封停',
  [-20]: '通知网关失败，联系系统管理员',
  [-25]: '登录超时',
  [-26]: '登录验证错误',
  [-27]: '服务器已满员',
  [-30]: '找不到该账号或IP不正常',
  [-50]: '该用户账号未登录',
  [-51]: '该用户账号已登录',
  [-55]: '服务器维护中',
  [-56]: '角色数据正在存档',
  [-100]: '该服务器不存在角色',
  [-101]: '角色已在其他服务器登录',
};

const selectionTexts: Texts = {
  [-40]: '选择的角色不存在',
  [-41]: '角色所在服务器正在维护中',
  [-42]: '角色已被删除',
  [-43]: '游戏服务器维护中',
};

const creationTexts: Texts = {
  [-10]: '角色名存在非法字符',
  [-11]: '角色数量过多',
  [-12]: '正在游戏中',
  [-13]: '其他区存在角色',
  [-14]: '角色名存在非法字符',
  [-15]: '角色名重复',
  [-16]: '角色名过长',
  [-21]: '角色名服务器异常',
  [-31]: '游戏数据库异常',
  [-32]: '插入角色数据失败',
  [-33]: '角色名服务器异常',
  [-34]: '操作过快,请稍后再试',
  [-35]: '编码错误',
};

/** Somebody has the name that a new role was to get. */
export const nameTaken = 241;

const unknown = '未知错误';

/** One of the messages carries the code without its sign. */
export function loginError(code: number): string {
  return loginTexts[code | 0] ?? unknown;
}

export function selectionError(code: number): string {
  return selectionTexts[code] ?? '';
}

/** The code comes as an unsigned byte. */
export function creationError(code: number): string {
  return creationTexts[code - 256] ?? unknown;
}
