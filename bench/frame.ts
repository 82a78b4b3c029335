/** The game's own frames, one after the other, beside those of the bare drawing library with the same pictures. */
import { Container, Graphics, NineSliceSprite, type Renderer, Sprite } from 'pixi.js';
import { SceneManager } from '../src/app/scene/SceneManager';
import type { DisplayNode } from '../src/engine/display/DisplayNode';
import { host } from '../src/engine/host/host';
import { pixi } from '../src/engine/render/pixi';
import { runFrame } from '../src/engine/time/frames';
import { median } from './Measure';
import { finishDrawing, stage } from './stage';

const [TURNS, FRAMES] = [120, 4];
export const STEP = 1000 / 60;

let clock = host.clock();

export function frame(ms = STEP): void {
  clock += ms;
  runFrame(ms, clock);
  pixi.draw(stage.drawn);
}

/** One frame of the game, and then a moment for what is on its way. */
export async function pass(ms = 250): Promise<void> {
  frame(ms);
  await new Promise((done) => setTimeout(done));
}

/** Everything that the scene shows, in a flat container of the drawing library's own. */
function bareCopy(view: Container): Container {
  const copy = new Container();
  const take = (node: Container) => {
    if (!node.visible) return;
    if (node instanceof NineSliceSprite) {
      const { texture, leftWidth, topHeight, rightWidth, bottomHeight, width, height } = node;
      const look = { texture, leftWidth, topHeight, rightWidth, bottomHeight, width, height };
      copy.addChild(new NineSliceSprite(look)).setFromMatrix(node.getGlobalTransform());
    }
    if (node instanceof Sprite) copy.addChild(new Sprite(node.texture)).setFromMatrix(node.getGlobalTransform());
    if (node instanceof Graphics) copy.addChild(new Graphics(node.context)).setFromMatrix(node.getGlobalTransform());
    for (const child of node.children) take(child);
  };
  take(view);
  return copy;
}

/** Milliseconds until a few frames have been drawn: the page's clock is coarse. */
function timeOf(draw: (turn: number) => void): number {
  finishDrawing();
  const start = performance.now();
  for (let turn = 0; turn < FRAMES; turn++) draw(turn);
  finishDrawing();
  return performance.now() - start;
}

/**
 * A frame of the running scene, or of what a screen shows, with everything that lives in it, until it is drawn, beside the
 * drawing library that only moves and draws the same pictures.
 */
export function besideBare(shown: DisplayNode = SceneManager._scene!): number {
  const { web } = pixi as unknown as { web: Renderer };
  const { view } = shown.drawn as unknown as { view: Container };
  const bare = () => {
    // Copied anew each time: moving water changes its pictures.
    const copy = bareCopy(view);
    web.render(copy);
    return timeOf((turn) => {
      for (const child of copy.children) child.x += turn % 2 ? 2 : -2;
      web.render(copy);
    });
  };
  const costs = Array.from({ length: TURNS }, () => [bare(), timeOf(() => frame())] as const).slice(TURNS / 4);
  return median(costs.map(([, ours]) => ours)) / median(costs.map(([plain]) => plain));
}
