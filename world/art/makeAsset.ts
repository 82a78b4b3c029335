/** Makes one file by its address, for whoever asks for something that the build has not made beforehand. */
import { type Family, loadFamilies, matchFor } from './recipes';

let families: Promise<Family[]> | null = null;

/** The file's bytes, or null when nothing is known of such an address. */
export async function makeAsset(address: string): Promise<Uint8Array | null> {
  families ??= loadFamilies();
  const match = matchFor(await families, address);
  return match ? match.recipe.make(address) : null;
}
