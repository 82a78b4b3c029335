/** An empty weapon rack with a text, shown in place of things that aren't there. */
import { column, Image, note } from '../../engine/index';

export const bareRack = (words: string) =>
  column({ gap: 20 }, new Image('image/forge/rack.png').at({ width: 300, height: 180 }), note(words, { size: 34 }));
