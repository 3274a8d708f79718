/** Names what a loader task has loaded: by id and clip, or by address. */
export interface LoaderArgs {
  resType: string;
  resID?: string | number;
  resClip?: string | number;
  url?: string;
}
