import { afterEach, expect, it } from 'vitest';
import { stageSize } from '../../../src/engine/display/stageSize';
import { serveFiles } from '../../../src/engine/testing';
import '../../../src/map/interpreter/Game_Interpreter';
import { openMap, steps } from '../../../src/map/testing';
import { ObjectManager } from '../../../src/state/ObjectManager';
import { finished, tells } from './commands';
import { momentOf } from './moments';

const { width } = stageSize;
afterEach(() => void Object.assign(stageSize, { width }));

it('the pictures of a great moment load while people still talk, and keep their shape on a phone', () => {
  stageSize.width = width * 1.25;
  openMap(['...']);
  const loaded = serveFiles({});
  const interpreter = ObjectManager.$gameMap.getInterpreter();
  const moment = momentOf('granary', [], '烧了整整一夜。');
  interpreter.setup(finished([...tells('火起！'), ...moment]));
  expect(loaded.join()).toContain('granary-sky');
  interpreter.setup(finished(moment));
  steps(60);
  const picture = ObjectManager.$gameScreen.picture(1)!;
  // As wide as the stage, and as much higher than it was painted as the stage is wider.
  expect([picture.scaleX(), picture.scaleY()]).toEqual([0, 50 * 1.25]);
});
