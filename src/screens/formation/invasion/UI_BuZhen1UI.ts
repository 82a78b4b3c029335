/** Who goes against the barbarians: all heroes at the left, the team of at most ten at the right. */
import {
  backdrop,
  closeButton,
  header,
  Layout,
  list,
  onPage,
  paper,
  primaryButton,
  row,
  title,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { heads } from '../../things/HeroHead';

const SHEET = { height: 880, padding: [36, 40], gap: 20 } as const;
const HEADS = { gap: 0, rowGap: 14, scroll: 'hidden' } as const;

export class UI_BuZhen1UI extends Layout {
  readonly ListView_parent = list(heads({ size: 132, words: 'name' }), { columns: 5, rows: 4, ...HEADS });
  readonly Text_team = title({ color: 'seal', size: 44 });
  readonly ListView_parent1 = list(heads({ size: 132, words: 'name' }), { columns: 4, rows: 3, ...HEADS });
  readonly Button_Accept = primaryButton('确 认', { width: 280 });
  readonly Button_buzheng_close = closeButton();

  constructor() {
    super();
    this.compose(
      backdrop(),
      row(
        { gap: 40, align: 'start' },
        paper({ ...SHEET, width: 880 }, title('武将列表', { color: 'seal', size: 44 }), this.ListView_parent),
        paper({ ...SHEET, width: 740 }, this.Text_team, this.ListView_parent1, this.Button_Accept),
      ).at(onPage(110, 146)),
      header('出 征', this.Button_buzheng_close.at({ right: 40, top: 24 })),
    );
  }
}

REG('ui.UI_BuZhen1UI', UI_BuZhen1UI);
