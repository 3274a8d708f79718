/** Copies texts for other programs. Call it inside the player's tap: browsers ask for that. */
export class Clipboard {
  /** False when the platform refuses. */
  async write(text: string): Promise<boolean> {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return this.copySelection(text);
    }
  }

  /** The older way, which also works on pages that were not loaded securely. */
  private copySelection(text: string): boolean {
    if (typeof document === 'undefined') return false;
    const field = document.createElement('textarea');
    field.value = text;
    field.style.cssText = 'position: fixed; opacity: 0';
    document.body.append(field);
    field.select();
    const copied = document.execCommand('copy');
    field.remove();
    return copied;
  }
}

export const clipboard = new Clipboard();
