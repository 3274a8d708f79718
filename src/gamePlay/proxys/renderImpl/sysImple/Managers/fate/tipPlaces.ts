/** From where the tip of a fortune is opened: that decides its buttons. */
export const tipPlaces = { elsewhere: 0, bag: 1, worn: 2, pack: 3, bagAlone: 5 } as const;

export type TipPlace = (typeof tipPlaces)[keyof typeof tipPlaces];
