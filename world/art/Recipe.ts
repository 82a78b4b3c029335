/** A recipe makes all files of one kind that the client asks for. */
export interface Recipe {
  /** Plain name of the kind, for the build's report and the contact sheets: "hero cards". */
  kind: string;
  /** Matches every address of this kind, also of things that are in no list. */
  matches: RegExp;
  /** Text that changes when a file is out of date for another reason than its source code. */
  state?(address: string): string;
  /** Addresses that the build makes beforehand. */
  addresses(): readonly string[];
  /** Another address with the same content, if there is one. The file is then copied. */
  sameAs?(address: string): string;
  /** Makes the file's content. The same address always gives the same content. */
  make(address: string): Uint8Array | Promise<Uint8Array>;
  /**
   * Address (`import.meta.url`) of the module whose code decides whether the files are out of date. Without it, the
   * whole folder's code does.
   */
  source?: string;
}
