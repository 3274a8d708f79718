type Area = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

/**
 * Texts and JSON values that the device keeps across starts. What is absent or damaged reads as
 * null; where storing is blocked, nothing is kept and nothing fails.
 */
export class DeviceStorage {
  /** Gives the platform's store, and may throw; tests put their own in its place. */
  source: () => Area = () => localStorage;

  getText(key: string): string | null {
    return this.attempt((area) => area.getItem(key));
  }

  setText(key: string, text: string): void {
    this.attempt((area) => area.setItem(key, text));
  }

  getJson(key: string): unknown {
    return this.attempt((area) => JSON.parse(area.getItem(key) ?? 'null'));
  }

  setJson(key: string, value: unknown): void {
    this.setText(key, JSON.stringify(value));
  }

  remove(key: string): void {
    this.attempt((area) => area.removeItem(key));
  }

  private attempt<T>(use: (area: Area) => T): T | null {
    try {
      return use(this.source());
    } catch {
      return null;
    }
  }
}

export const storage = new DeviceStorage();
