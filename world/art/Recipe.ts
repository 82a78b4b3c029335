/** How one kind of file that the client asks for is made. */
export interface Recipe {
  /** Plain name of the kind, for the build's report and the contact sheets: "hero cards". */
  kind: string;
  /** Every address of this kind, also of things that nobody has listed. */
  matches: RegExp;
  /** The addresses that the build makes beforehand. */
  addresses(): readonly string[];
  /** The file's bytes: the same address always gives the same ones. */
  make(address: string): Uint8Array | Promise<Uint8Array>;
}
