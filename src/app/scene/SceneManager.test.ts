import { expect, it } from 'vitest';
import { runFrame } from '../../engine/frames';
import { useTestClock } from '../../engine/testing';
import { Scene_Base } from './Scene_Base';
import { SceneManager } from './SceneManager';

useTestClock();

it('moves a scene by one step in each frame of a display that is as fast, however uneven its clock', () => {
  const steps: number[] = [];
  class Running extends Scene_Base {
    override isReady = () => true;
    override update(): void {
      steps[steps.length - 1]! += 1;
    }
  }
  SceneManager.run(Running);
  let clock = 0;
  for (let frame = 0; frame < 600; frame++) {
    clock += frame % 3 ? 16.7 : 16.5;
    steps.push(0);
    runFrame(16, clock);
  }
  expect(new Set(steps)).toEqual(new Set([1]));
});
