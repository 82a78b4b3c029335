/** Registers a font file under a name that texts can use. */
import { renderer } from '../display/Renderer';

export async function addFace(family: string, file: ArrayBuffer): Promise<void> {
  if (typeof document === 'undefined') return;
  const face = await new FontFace(family, file).load();
  document.fonts.add(face);
  renderer.fontsChanged();
}
