/** Loads the fonts that the first screens need. */
import { loader } from '../../engine/loader/loader';
import { Common } from '../util/Common';

/**
 * `files` maps font names to file names. `done` runs once, when every font has loaded or failed. It goes on with the
 * start of the game, and an error in it is only logged.
 */
export function loadFonts(files: Readonly<Record<string, string>>, done?: () => void): void {
  let remaining = Object.keys(files).length;
  const finish = () => {
    try {
      done?.();
    } catch (error) {
      Common.log(`load font err: ${JSON.stringify(error instanceof Error ? error.message : error)}`);
    }
  };
  if (!remaining) return finish();
  for (const [family, file] of Object.entries(files)) {
    loader.loadFont(family, `font/${file}`, () => {
      // Fonts that have failed are named, too.
      console.log(`load font ${family}`);
      remaining -= 1;
      if (!remaining) finish();
    });
  }
}
