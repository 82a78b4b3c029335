/** Measures how long it takes to build a screen, and the memory that opening and closing screens leaves behind. */

import { button, itemFrame, label, progress } from '../src/engine/controls';
import type { DisplayNode } from '../src/engine/display/DisplayNode';
import { column, row } from '../src/engine/layout/flow';
import { Layout } from '../src/engine/layout/Layout';
import { timed } from './Measure';
import { drawStage, pictureCount, stage } from './stage';

class MissionsUI extends Layout {
  constructor(rows: number) {
    super();
    const lines = Array.from({ length: rows }, (_, index) =>
      row(
        { width: 900, height: 60 },
        itemFrame({ size: 50 }),
        label(`任务${index}`),
        progress('green', { width: 300, value: index / rows }),
        label(`${index}/${rows}`, { color: 'seal' }),
        button('领取', { width: 160, height: 50 }),
      ),
    );
    this.compose(column(...lines));
  }
}

const count = (node: DisplayNode): number => node.children.reduce((sum, child) => sum + count(child), 1);

const ROWS = 20;

/** Milliseconds for 300 nodes. */
export function costOfBuilding(): number {
  const screen = new MissionsUI(ROWS);
  const nodes = count(screen);
  screen.destroy();
  const cost = timed(() => {
    stage.addChild(new MissionsUI(ROWS)).destroy();
  });
  return (cost * 300) / nodes;
}

/** Each time, shows and hides the same screen, and makes and destroys another one. */
async function openAndClose(lasting: DisplayNode, times: number): Promise<void> {
  for (let time = 0; time < times; time++) {
    const passing = stage.addChild(new MissionsUI(ROWS));
    stage.addChild(lasting);
    drawStage();
    lasting.removeSelf();
    passing.destroy();
    drawStage();
    await rest();
  }
}

const rest = (ms = 0) => new Promise((done) => setTimeout(done, ms));

/** The drawing library clears its lists every half minute. This makes it believe that a minute has passed. */
async function sweep(): Promise<void> {
  const clock = performance.now.bind(performance);
  performance.now = () => clock() + 60_000;
  for (let frame = 0; frame < 3; frame++) {
    await new Promise(requestAnimationFrame);
    drawStage();
  }
}

/** Used memory in megabytes. */
export async function heap(): Promise<number> {
  await sweep();
  window.gc?.();
  await rest(100);
  window.gc?.();
  return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize / 2 ** 20;
}

/** Compares the memory after 200 openings with that after 20. */
async function leftovers(): Promise<{ megabytes: number; pictures: number }> {
  const lasting = new MissionsUI(ROWS);
  await openAndClose(lasting, 20);
  const [megabytes, pictures] = [await heap(), pictureCount()];
  await openAndClose(lasting, 180);
  const left = { megabytes: (await heap()) - megabytes, pictures: pictureCount() - pictures };
  lasting.destroy();
  return left;
}

let left: ReturnType<typeof leftovers> | undefined;
const leftOnce = () => (left ??= leftovers());

export const memoryLeft = async () => (await leftOnce()).megabytes;
export const picturesLeft = async () => (await leftOnce()).pictures;
