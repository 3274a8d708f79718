import type { Output } from './Output';

/** One part of the resource set, built as a whole when any of its sources has changed. */
export interface Group {
  name: string;
  /**
   * Files and folders, from the project's root, that decide what the group writes; or a function
   * that gives a text which changes whenever the group must be built again.
   */
  inputs: string[] | (() => string);
  build(output: Output): Promise<void> | void;
}
