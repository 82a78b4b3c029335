import { beforeEach, expect, it, vi } from 'vitest';
import { finishLoading, serveFiles, useTestClock } from '../../engine/testing';
import type { AnimationRow } from '../../state/rows';
import { AudioManager } from '../sound/AudioManager';
import { GameSprite } from './GameSprite';
import type { Sprite_Animation } from './Sprite_Animation';
import { Sprite_Base } from './Sprite_Base';

const HEAD = 0;
const SCREEN = 3;
const TARGET = 1;
const WHOLE_SCREEN = 2;
const HIDES = 3;

useTestClock();
serveFiles({ 'GameResource/img/animations/fire.png': { width: 960, height: 384 } });
const playSe = vi.spyOn(AudioManager, 'playSe').mockImplementation(() => {});

/** Three frames. The single cell of each shows the pattern with the frame's number. */
const animation = (position: number, ...timings: Partial<AnimationRow['timings'][number]>[]) =>
  ({
    animation1Name: 'fire',
    animation2Name: '',
    position,
    frames: [0, 1, 6].map((pattern) => [[pattern, 0, 0, 50, 0, 1, 255]]),
    timings: timings.map((timing) => ({
      frame: 0,
      flashScope: 0,
      flashDuration: 0,
      flashColor: [255, 0, 0, 200],
      se: { name: 'burn' },
      ...timing,
    })),
  }) as unknown as AnimationRow;

let scene: GameSprite;
let hero: Sprite_Base;

beforeEach(() => {
  scene = new GameSprite();
  hero = scene.addChild(new Sprite_Base().at({ x: 300, y: 200 }));
  hero.height = 80;
  playSe.mockClear();
});

const animationOf = (sprite: Sprite_Base) => sprite._animationSprites[0] as Sprite_Animation;
/** Position in the sheet of the picture that the first cell shows. */
function shown(sprite: Sprite_Animation): number[] | null {
  const [cell] = sprite.children;
  const [drawn] = cell!.graphics.commands;
  return cell!.visible && drawn?.kind === 'image' ? [drawn.texture.x, drawn.texture.y] : null;
}

it("shows each cell for four steps above its target's head after a delay, then removes itself", async () => {
  hero.startAnimation(animation(HEAD), true, 2);
  await finishLoading();
  const sprite = animationOf(hero);
  const frames: unknown[] = [];
  for (let step = 0; step < 15; step++) {
    scene.update();
    frames.push(shown(sprite)?.join());
  }
  const four = (frame: string) => Array(4).fill(frame);
  expect(frames).toEqual([undefined, undefined, ...four('0,0'), ...four('192,0'), ...four('192,192'), '192,192']);
  expect(sprite.x).toBe(300);
  expect(sprite.y).toBe(120);
  expect(sprite.children[0]!.scaleX).toBe(0.5);
  expect(hero.isAnimationPlaying()).toBe(true);
  scene.update();
  expect([hero.isAnimationPlaying(), sprite.parent]).toEqual([false, null]);
});

it('flashes and hides its target, and restores it afterwards', async () => {
  const flash = animation(HEAD, { flashScope: TARGET, flashDuration: 5 }, { flashScope: HIDES, flashDuration: 9 });
  hero.startAnimation(flash, false, 0);
  await finishLoading();
  scene.update();
  expect([hero.getBlendColor(), hero.visible]).toEqual([[255, 0, 0, 190], false]);
  for (let step = 0; step < 13; step++) scene.update();
  expect([hero.getBlendColor(), hero.visible]).toEqual([[0, 0, 0, 0], true]);
});

it('is drawn and played once if it covers the screen for several targets', async () => {
  const storm = animation(SCREEN, { flashScope: WHOLE_SCREEN, flashDuration: 1 });
  const heroes = [hero, scene.addChild(new Sprite_Base())];
  for (const target of heroes) target.startAnimation(storm, false, 0, -60, -40);
  await finishLoading();
  const [first, second] = heroes.map(animationOf) as [Sprite_Animation, Sprite_Animation];
  expect([first.numChildren, second.numChildren]).toEqual([17, 0]);
  const flash = first.children.at(-1) as GameSprite;
  const alphas = Array.from({ length: 4 }, () => {
    scene.update();
    return flash.visible && Math.round(flash.opacity);
  });
  expect([alphas, playSe.mock.calls.length]).toEqual([[150, 100, 50, false], 1]);
  expect(flash.localToStage(0, 0)).toMatchObject({ x: 0, y: 0 });
});

it('does not block a game whose sheet is missing', async () => {
  const row = { ...animation(HEAD), animation1Name: 'lost' };
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  hero.startAnimation(row, false, 0);
  scene.update();
  expect(hero.isAnimationPlaying()).toBe(true);
  await finishLoading();
  for (let step = 0; step < 14; step++) scene.update();
  expect([hero.isAnimationPlaying(), scene.children]).toEqual([false, [hero]]);
});
