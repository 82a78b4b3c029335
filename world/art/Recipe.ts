/** How one kind of file that the client asks for is made. */
export interface Recipe {
  /** Plain name of the kind, for the build's report and the contact sheets: "hero cards". */
  kind: string;
  /** Every address of this kind, also of things that nobody has listed. */
  matches: RegExp;
  /** What else a file depends on besides the sources that make it, as a text. */
  state?(address: string): string;
  /** The addresses that the build makes beforehand. */
  addresses(): readonly string[];
  /** Another address with the same bytes, where there is one: they are only copied then. */
  sameAs?(address: string): string;
  /** The file's bytes: the same address always gives the same ones. */
  make(address: string): Uint8Array | Promise<Uint8Array>;
  /**
   * The module whose sources decide whether the files are out of date (its `import.meta.url`), where that is less than
   * everything that the folder's index stands on.
   */
  source?: string;
}
