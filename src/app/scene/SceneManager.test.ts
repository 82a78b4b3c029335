import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { root } from '../../engine/display/stage';
import { advance, host, useTestClock } from '../../engine/testing';
import { runFrame } from '../../engine/time/frames';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { Graphics } from './Graphics';
import { Scene_Base } from './Scene_Base';
import { SceneManager } from './SceneManager';

const STEP = 1000 / 60;
const story: string[] = [];
const tell = (scene: Scene_Base, what: string) => story.push(`${scene.constructor.name} ${what}`);

class Told extends Scene_Base {
  static isReady = true;
  steps = 0;

  override create(): void {
    tell(this, 'made');
  }
  override isReady(): boolean {
    return Told.isReady;
  }
  override start(): void {
    super.start();
    tell(this, 'started');
  }
  override update(): void {
    super.update();
    this.steps += 1;
  }
  override terminate(): void {
    tell(this, 'ended');
  }
}
class Town extends Told {}
class Scene_Battle extends Told {}
class Broken extends Told {
  override update(): void {
    throw new Error('坏了');
  }
}

const now = () => SceneManager._scene as Told;
const dialog = vi.fn();
let endClock: () => void;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  GameDataManager.isManZuRuQin = '';
  Object.assign(services, { TipsLayer: { getInstance: () => ({ showDetermineDialog: dialog }) } });
  endClock = useTestClock();
  Told.isReady = true;
  SceneManager.clearStack();
  SceneManager.run(Town);
  SceneManager.resume();
  advance(STEP);
  story.length = 0;
});
afterEach(() => {
  SceneManager.stop();
  advance(STEP);
  endClock();
});

it('runs sixty steps per second at every frame rate, and catches up at most a quarter of a second', () => {
  const { steps } = now();
  const [counted, frames] = [Graphics.stepCount, Graphics.frameCount];
  advance(1000, 30);
  expect(now().steps - steps).toBe(60);
  expect(Graphics.stepCount - counted).toBe(60);
  expect(Graphics.frameCount - frames).toBe(30);
  advance(2000, 1);
  expect(now().steps - steps).toBe(75);
});

it.each([75, 85, 280])('%i frames a second show the game at its usual speed', (rate) => {
  const { steps } = now();
  advance(10_000, 10 * rate);
  expect(Math.abs(now().steps - steps - 600)).toBeLessThan(10);
});

it('changes the scene after its fade, to the one requested last', () => {
  const town = now();
  town.startFadeOut(30);
  SceneManager.goto(Broken);
  SceneManager.goto(Scene_Battle);
  advance(STEP * 30);
  expect(now()).toBe(town);
  expect(town._fadeSprite!.opacity).toBe(255);
  expect(town.isActive()).toBe(false);
  expect(story).toEqual([]);
  advance(STEP);
  expect(story).toEqual(['Town ended', 'Scene_Battle made', 'Scene_Battle started']);
  expect([town.destroyed, now().parent]).toEqual([true, root]);
});

it('returns from a battle to a new scene of the previous class', () => {
  const town = now();
  SceneManager.push(Scene_Battle);
  advance(STEP * 2);
  SceneManager.pop();
  advance(STEP * 2);
  expect([now().constructor, now() === town]).toEqual([Town, false]);
  expect([SceneManager.previousIsBattle(), SceneManager.isPreviousScene(Scene_Battle)]).toEqual([true, true]);
  SceneManager.pop();
  expect(SceneManager.isSceneChanging()).toBe(false);
});

it('runs no steps while a scene is not ready', () => {
  Told.isReady = false;
  SceneManager.goto(Scene_Battle);
  const frames = Graphics.frameCount;
  advance(500);
  expect([now().steps, Graphics.frameCount - frames, story]).toEqual([0, 0, ['Town ended', 'Scene_Battle made']]);
  Told.isReady = true;
  advance(STEP);
  expect(now().steps).toBe(1);
});

it('runs no steps while it is stopped, and does not catch up afterwards', () => {
  SceneManager.stop();
  const { steps } = now();
  advance(1000);
  SceneManager.resume();
  advance(STEP * 3);
  expect(now().steps - steps).toBe(3);
});

it('shows an error to the player, stops, and returns to the start screen', () => {
  const returnToStart = vi.fn();
  Object.assign(services, { returnToStart });
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  SceneManager.goto(Broken);
  advance(1000);
  expect([dialog.mock.calls.length, dialog.mock.calls[0]![0], report.mock.calls.length]).toEqual([1, '坏了', 1]);
  dialog.mock.calls[0]![1]();
  expect(returnToStart).toHaveBeenCalledOnce();
});

it('opens the next game even if the last one failed during a fade', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  SceneManager.goto(Broken);
  advance(STEP);
  now().startFadeIn();
  SceneManager.run(Town);
  SceneManager.resume();
  advance(STEP * 2);
  expect(now().constructor).toBe(Town);
});

it('runs one step per frame on a display with sixty frames, however uneven its clock is', () => {
  const counts = new Set<number>();
  let clock = host.clock();
  for (let frame = 0; frame < 600; frame++) {
    clock += frame % 3 ? 16.7 : 16.5;
    const { steps } = now();
    runFrame(16, clock);
    counts.add(now().steps - steps);
  }
  expect(counts).toEqual(new Set([1]));
});
