/** Measures lists that get the same data again in every frame, as the bars in a battle do. */

import { itemFrame, label, list, progress } from '../src/engine/controls/index';
import { row } from '../src/engine/layout/flow';
import { runFrame } from '../src/engine/time/frames';
import { timed } from './Measure';
import { stage } from './stage';

const UNITS = Array.from({ length: 20 }, (_, index) => ({
  name: `武将${index}`,
  life: index / 20,
  count: index,
  quality: index % 7,
}));

function cell() {
  const parts = {
    icon: itemFrame({ size: 44 }).at({ name: 'icon' }),
    name: label('', { size: 24 }).at({ name: 'Text_name' }),
    life: progress('red', { width: 120, height: 20 }).at({ name: 'life' }),
  };
  return Object.assign(row({ width: 400, height: 50 }, ...Object.values(parts)), { parts });
}

function boundList(x: number) {
  const bars = list(cell, { rows: 20, gap: 2 }).at({ x });
  bars.renderHandler = ({ parts }, index) => {
    const { name, life, count, quality } = UNITS[index]!;
    parts.icon.quality = quality;
    parts.icon.count.text = String(count);
    parts.name.text = name;
    parts.name.color = life < 0.3 ? '#a9322a' : '#2a1c14';
    parts.life.value = life;
    parts.life.title.text = `${Math.round(life * 100)}%`;
  };
  bars.array = UNITS;
  return stage.addChild(bars);
}

/** Milliseconds for each frame, without drawing. */
export function costOfRebinding(): number {
  const lists = [0, 480, 960, 1440].map(boundList);
  const cost = timed(() => {
    for (const bound of lists) bound.array = UNITS;
    runFrame(16);
  }, 200);
  for (const bound of lists) bound.destroy();
  return cost;
}
