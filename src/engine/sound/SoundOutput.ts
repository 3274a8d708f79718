/** One sound on the loudspeaker. */
export interface SoundVoice {
  volume: number;
  stop(): void;
}

/** What really plays; tests put a silent one in its place. */
export interface SoundOutput {
  /** Streams a file over and over. Before the player's first tap it waits for that. */
  playMusic(address: string, volume: number): SoundVoice;

  /** Gets an effect ready, so that it sounds at once. */
  prepareEffect?(address: string): void;

  /**
   * Plays a file once. `ended` runs later, after a natural end or when the file cannot be played,
   * which before the player's first tap is every file.
   */
  playEffect(address: string, volume: number, ended: () => void): SoundVoice;
}
