/** Compares a frame of the game with one of the bare drawing library that shows the same pictures. */
import { Container, Graphics, NineSliceSprite, type Renderer, Sprite } from 'pixi.js';
import { SceneManager } from '../src/app/scene/SceneManager';
import type { DisplayNode } from '../src/engine/display/DisplayNode';
import { host } from '../src/engine/host/host';
import { pixi } from '../src/engine/render/pixi';
import { runFrame } from '../src/engine/time/frames';
import { median } from './Measure';
import { finishDrawing, stage } from './stage';

const TURNS = 120;
const FRAMES = 4;
export const STEP = 1000 / 60;

let clock = host.clock();

function frame(ms = STEP): void {
  clock += ms;
  runFrame(ms, clock);
  pixi.draw(stage.drawn);
}

/** Runs one frame of the game, and then lets waiting work be done, such as loading. */
export async function nextFrame(ms = 250): Promise<void> {
  frame(ms);
  await new Promise((done) => setTimeout(done));
}

/** Copies all visible pictures into one container of the drawing library. */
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

/** Milliseconds for several frames. A single one would be too short for the clock of the page. */
function timeOf(draw: (turn: number) => void): number {
  finishDrawing();
  const start = performance.now();
  for (let turn = 0; turn < FRAMES; turn++) draw(turn);
  finishDrawing();
  return performance.now() - start;
}

/**
 * Factor by which a frame of the game takes longer than the drawing library alone. The game does everything as usual;
 * the library only moves and draws the same pictures. Without `node`, the running scene is measured.
 */
export function besideBare(node: DisplayNode = SceneManager._scene!): number {
  const { web } = pixi as unknown as { web: Renderer };
  const { view } = node.drawn as unknown as { view: Container };
  const bare = () => {
    // The pictures change, as moving water does, so each round needs a new copy.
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
