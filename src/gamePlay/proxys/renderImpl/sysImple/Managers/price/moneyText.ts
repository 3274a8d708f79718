/**
 * A sum of money, in yuan, as texts name it. The labels of packs follow the edition instead:
 * `PfApi.rmb2PFMoneyDesc`.
 */
export const moneyText = (yuan: number | string): string => `${yuan}元`;
