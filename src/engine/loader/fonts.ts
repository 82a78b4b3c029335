/** Registers a font file under a name that texts can use. */
import { renderer } from '../display/Renderer';

/** Fonts that have been requested and have not come yet. */
export const comingFaces = new Set<string>();

export async function addFace(family: string, file: ArrayBuffer): Promise<void> {
  if (typeof document === 'undefined') return;
  const face = await new FontFace(family, file).load();
  document.fonts.add(face);
  renderer.fontsChanged();
}
