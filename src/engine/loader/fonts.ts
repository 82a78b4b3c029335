/** Makes a font file a face that texts can name. */
import { renderer } from '../render/Renderer';

export async function addFace(family: string, file: ArrayBuffer): Promise<void> {
  if (typeof document === 'undefined') return;
  const face = await new FontFace(family, file).load();
  document.fonts.add(face);
  renderer.fontsChanged();
}
