type Area = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

/**
 * Texts and JSON values that the device keeps across starts. What is absent or damaged reads as
 * null. Where storing is blocked, or the store is full, they are kept until the page is left.
 */
export class DeviceStorage {
  /** Gives the platform's store, and may throw; tests put their own in its place. */
  source: () => Area = () => localStorage;

  /** What the device did not take; null for what it did not remove. */
  private readonly refused = new Map<string, string | null>();

  getText(key: string): string | null {
    const refused = this.refused.get(key);
    if (refused !== undefined) return refused;
    try {
      return this.source().getItem(key);
    } catch {
      return null;
    }
  }

  setText(key: string, text: string): void {
    this.change(key, text, (area) => area.setItem(key, text));
  }

  getJson(key: string): unknown {
    try {
      return JSON.parse(this.getText(key) ?? 'null');
    } catch {
      return null;
    }
  }

  setJson(key: string, value: unknown): void {
    this.setText(key, JSON.stringify(value));
  }

  remove(key: string): void {
    this.change(key, null, (area) => area.removeItem(key));
  }

  private change(key: string, text: string | null, store: (area: Area) => void): void {
    try {
      store(this.source());
      this.refused.delete(key);
    } catch {
      this.refused.set(key, text);
    }
  }
}

export const storage = new DeviceStorage();
