/** Takes the files of one group. */
export class Output {
  readonly files = new Map<string, string | Uint8Array>();

  /** Adds a file under its path in the resource base, such as "icon/701001.png". */
  write(path: string, data: string | Uint8Array): void {
    this.files.set(path, data);
  }
}
