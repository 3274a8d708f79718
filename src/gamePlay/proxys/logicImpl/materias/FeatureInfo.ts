/** How a creature looks, and to whom it belongs; heroes and monsters have only the first fields. */
export interface FeatureInfo {
  /** A `CretType`. */
  btCretType?: number;
  /** Template id. */
  dwCretTypeId?: number;
  Feature: {
    sex?: number;
    btSex?: number;
    /** A `ClassType`. */
    job?: number;
    /** Model ids by `ModelType`. */
    arModels?: (number | string)[];
  };
  /** Portrait and figure. */
  head?: number;
  model?: number;
  i64OnlyId?: netData.Id;
  /** Whose mirrored role it is. */
  szMasterName?: string;
  szGuildName?: string;
  dwGuildId?: netData.Id;
  /** The clan that holds the royal city. */
  dwKingGuildId?: netData.Id;
  btVipLev?: number;
  dwCurHP?: number;
  dwMaxHP?: number;
  dwCurMP?: number;
  dwMaxMP?: number;
  dwLevel?: number;
  nTitleID?: number;
  dwMasterTmpID?: number;
  nCardLev?: number;
  bMainRole?: unknown;
  wPKValue?: number;
  /** Engine time and length in seconds of a grey name. */
  lastGrayTime?: number;
  btGrayTime?: number;
}
