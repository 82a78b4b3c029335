/** Measures the largest tree of technologies while one of them is being researched. */
import { type Button, viewRoot } from '../src/engine/index';
import { loader } from '../src/engine/loader/loader';
import { formatReceive } from '../src/net/formatReceive';
import { services } from '../src/services';
import { rowsOf } from '../world/tables/build';
import { techPlan, techTrees } from '../world/tables/features/drill/research';
import { startGame } from './bag';
import { besideBare, nextFrame } from './frame';

const HUB = 'ManoeuvreView';
const TREES = ['archerBtn', 'infantryBtn', 'cavalryBtn', 'apparatusBtn', 'interiorBtn'];
const ZOOMS = 5;
const HOUR = 3600;

function learn(largest: number): void {
  const techData = techTrees.map((tree, index) => {
    const rows = rowsOf(tree);
    const running = index === largest ? { techID: rows[2]!.id, remindTime: HOUR, amountTime: 2 * HOUR } : {};
    return {
      techTypeID: index + 1,
      techID: 0,
      remindTime: -1,
      amountTime: 0,
      ...running,
      techState: rows.map(({ id }) => ({ id, level: id % 3, levelMax: techPlan(index + 1, id)!.minutes.length })),
    };
  });
  const canLevelUPSolider = techTrees.map(() => ({ canLevelUpArray: [1] }));
  formatReceive({ state: 0, data: { techData, canLevelUPSolider, attrAdd: [] } });
}

export async function costOfTechTree(): Promise<number> {
  await startGame();
  const sizes = techTrees.map((tree) => rowsOf(tree).length);
  const largest = sizes.indexOf(Math.max(...sizes));
  learn(largest);
  const views = services.ViewController.getInstance();
  views.openView(HUB);
  while (!views.viewList.get(HUB)?.isShow() || loader.busy) await nextFrame();
  const press = (name: string) => viewRoot.getChildByName<Button>(name)!.clicked({});
  press(TREES[largest]!);
  for (let zoom = 0; zoom < ZOOMS; zoom++) press('zoomOutBtn');
  do await nextFrame();
  while (loader.busy);
  const cost = besideBare(viewRoot);
  views.closeView(HUB);
  return cost;
}
