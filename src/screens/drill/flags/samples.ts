/** Samples for a workshop without a batch: some of the flags that may come, and how much each grade of them can do. */
import { Component, column, DisplayNode, label, qualityInk, row, theme, title } from '../../../engine/index';
import { FlagCfg } from '../../../state/readers/FlagCfg';
import { ManoeuvreFlagMakeItem } from './ManoeuvreFlagMakeItem';

const GRADES = [
  ['残次', '化为残破旗帜'],
  ['合格', '一条效果'],
  ['稀有', '两条效果'],
  ['罕见', '三条效果'],
  ['传世', '三条效果'],
  ['神话', '四条效果'],
] as const;
const SHOWN = 7;
/** Width of the words before the flags. */
const SIGN = 166;

/** A ribbon with two tails in the colour of its grade. */
function ribbon(quality: number): DisplayNode {
  const node = new DisplayNode().setSize(36, 48);
  node.graphics.drawPath([2, 2, 34, 2, 34, 46, 18, 36, 2, 46], theme.quality[quality]!, theme.color.ink, 3);
  return node;
}

export function gradeList(width: number): DisplayNode {
  const lines = GRADES.map(([name, effect], index) =>
    row(
      { gap: 18, width },
      ribbon(index + 1),
      label(name, { size: 32, color: qualityInk(index + 1) }),
      label(effect, { size: 28, color: 'inkSoft' }),
    ),
  );
  return column({ gap: 26, align: 'start' }, title('旗分六品', { size: 48, color: 'seal' }), ...lines);
}

export class FlagSamples extends Component {
  private readonly flags = Array.from({ length: SHOWN }, () => new ManoeuvreFlagMakeItem());

  constructor(size: { width: number; height: number }) {
    super(size);
    this.mouseEnabled = false;
    this.compose(
      title('炉中\n可出', { size: 58, align: 'center', width: SIGN }).at({ left: 0, centerY: 0 }),
      row({ gap: -4 }, ...this.flags).at({ left: SIGN, top: 0 }),
    );
    const rows = FlagCfg.getInstance().getAllCfg();
    for (const [index, flag] of this.flags.entries()) {
      const row = rows[index % rows.length];
      if (row) flag.initItem(index, { flagID: row.id, flagquality: 1 + (index % 6) }, false, -1);
    }
  }
}
