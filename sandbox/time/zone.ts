const hour = 3600;
export const day = 24 * hour;

/** Days begin at midnight in China: the client counts its limits so. */
export const zone = 8 * hour;

/** The first day of all was a Thursday. */
export const monday = 4 * day - zone;
