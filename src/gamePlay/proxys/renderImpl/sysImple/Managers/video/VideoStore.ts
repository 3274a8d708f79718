import { latestFirst } from './Video';

type Briefing = netData.pbFightBriefing;
type Count = 'replaycount' | 'sharecount' | 'thumbupcount';

/** The battle videos that the client knows: those of the hall, and the player's collection. */
export class VideoStore {
  /** The list that came last, the latest first, and its kind. */
  hall: Briefing[] = [];
  kind = 0;

  collection: Briefing[] = [];

  /** The battles that the player has liked today, by their numbers. */
  private liked = new Set<string>();

  takeHall(kind: number, videos: readonly Briefing[]): void {
    this.kind = kind;
    this.hall = latestFirst(videos);
  }

  takeCollection(videos: readonly Briefing[]): void {
    this.collection = latestFirst(videos);
  }

  takeLiked(ids: readonly netData.Id[]): void {
    this.liked = new Set(ids.map(String));
  }

  hasLike(id: netData.Id): boolean {
    return this.liked.has(String(id));
  }

  hasCollect(id: netData.Id): boolean {
    return this.collection.some((video) => isSame(video, id));
  }

  /** The same battle may stand in both lists, as two records. */
  raise(id: netData.Id, count: Count): void {
    const raised = (video: Briefing) =>
      isSame(video, id) ? { ...video, [count]: video[count] + 1 } : video;
    this.hall = this.hall.map(raised);
    this.collection = this.collection.map(raised);
  }

  collect(id: netData.Id): void {
    const video = this.hall.find((one) => isSame(one, id));
    if (video && !this.hasCollect(id)) this.takeCollection([...this.collection, video]);
  }

  drop(id: netData.Id): void {
    this.collection = this.collection.filter((video) => !isSame(video, id));
  }
}

function isSame({ fightindex }: Briefing, id: netData.Id): boolean {
  return String(fightindex) === String(id);
}
