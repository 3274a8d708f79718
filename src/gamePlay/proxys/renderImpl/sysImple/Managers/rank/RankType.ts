const medals = ['mark_1st.png', 'mark_2nd.png', 'mark_3rd.png'];

/** What rank lists share. */
export class RankType {
  /** The medal of the first three ranks, a picture of the base UI; others have none. */
  static getRankIcon(rank: number): string {
    return medals[rank - 1] ?? '';
  }
}
