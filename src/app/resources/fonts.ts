/** Loads the faces that the first screens need. */
import { loader } from '../../engine/loader/loader';
import { Common } from '../util/Common';

/** Family name to file name. `done` runs once, when every face has arrived or has been given up. */
export function loadFonts(files: Readonly<Record<string, string>>, done?: () => void): void {
  let waiting = Object.keys(files).length;
  const finish = () => {
    try {
      done?.();
    } catch (error) {
      Common.log(`load font err: ${JSON.stringify(error instanceof Error ? error.message : error)}`);
    }
  };
  if (!waiting) return finish();
  for (const [family, file] of Object.entries(files)) {
    loader.loadFont(family, `font/${file}`, () => {
      console.log(`load font ${family}`);
      waiting -= 1;
      if (!waiting) finish();
    });
  }
}
