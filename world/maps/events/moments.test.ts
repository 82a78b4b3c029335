import { afterEach, expect, it } from 'vitest';
import { stageSize } from '../../../src/engine/display/stageSize';
import { serveFiles } from '../../../src/engine/testing';
import '../../../src/map/interpreter/Game_Interpreter';
import { openMap, steps } from '../../../src/map/testing';
import { ObjectManager } from '../../../src/state/ObjectManager';
import { finished, tells } from './commands';
import { momentOf } from './moments';

const { width, height } = stageSize;
afterEach(() => void Object.assign(stageSize, { width, height }));

it('the pictures of a great moment load while people still talk, and keep their shape on phones and tablets', () => {
  openMap(['...']);
  const loaded = serveFiles({});
  const moment = momentOf('granary', [], '烧了整整一夜。');
  ObjectManager.$gameMap.getInterpreter().setup(finished([...tells('火起！'), ...moment]));
  expect(loaded.join()).toContain('granary-sky');
  // As wide as the stage, and as much higher than it was painted as it is wider.
  for (const { stage, scaleY } of [
    { stage: { width: width * 1.25, height }, scaleY: 50 * 1.25 },
    { stage: { width, height: height * 1.25 }, scaleY: 50 },
  ]) {
    Object.assign(stageSize, stage);
    openMap(['...']);
    ObjectManager.$gameMap.getInterpreter().setup(finished(moment));
    steps(60);
    const picture = ObjectManager.$gameScreen.picture(1)!;
    expect([picture.scaleX(), picture.scaleY()]).toEqual([0, scaleY]);
  }
});
