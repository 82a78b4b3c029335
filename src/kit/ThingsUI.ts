/** Items and prices in all states, drawn with the widgets that all screens share. */
import { backdrop, caption, column, type DisplayNode, darkPanel, Layout, paper, row } from '../engine';
import { PriceLine } from '../things/PriceLine';
import { ThingCell } from '../things/ThingCell';

const THINGS = [
  ['sword', '青釭剑', 5],
  ['potion', '金创药', 2],
  ['scroll', '孙子兵法', 1],
  ['book', '太平要术残卷', 6],
  ['peach', '仙桃', 4],
  ['wheat', '粮草', 0],
] as const;

const thing = (index: number, count = 1) => {
  const [picture, name, quality] = THINGS[index]!;
  const looks = { image: `kit/${picture}.png`, name, quality, fragmentImage: '' };
  return { itemID: index, type: 'item', count, ...looks };
};
const group = (heading: string, ...nodes: readonly DisplayNode[]) =>
  column({ gap: 12, align: 'start' }, caption(heading), row({ gap: 20 }, ...nodes));

export class ThingsUI extends Layout {
  constructor() {
    super();
    const bare = (size = 132) => new ThingCell({ size, name: false, tap: false });
    const named = () => new ThingCell({ color: 'ink', tap: false });
    this.compose(
      backdrop('paper'),
      column(
        { gap: 28, align: 'start' },
        paper(
          { padding: 36 },
          group(
            '物品　数量　红点　选中　已装备　锁定',
            bare().show(thing(0, 1)),
            bare().show(thing(1, 12_345)),
            bare().show(thing(2, 3), { dot: true }),
            bare().show(thing(3, 3), { selected: true }),
            bare().show(thing(4, 8), { mark: '装' }),
            bare().show(thing(5, 2_000_000), { mark: '锁', dim: true }),
            bare().show(null),
            bare(96).show(thing(0, 62), { mark: '装', dot: true }),
          ),
        ),
        row(
          { gap: 28 },
          paper({ padding: 36 }, group('带名字', ...[1, 3, 4].map((index) => named().show(thing(index, 9))))),
          darkPanel(
            { padding: 36 },
            row({ gap: 12 }, ...[0, 1].map((index) => new ThingCell({ tap: false }).show(thing(index, 9)))),
          ),
        ),
        paper({ padding: 36 }, new PriceLine().show({ itemID: 97, type: 'item', count: 0 })),
      ).at({ left: 48, top: 36 }),
    );
  }
}
