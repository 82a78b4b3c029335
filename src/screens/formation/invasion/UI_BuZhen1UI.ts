/**
 * Layout of the choice of the team against the barbarians: free heroes at the left, up to ten chosen ones at the right.
 */
import { REG } from '../../../engine/base/registry';
import { closeButton, header, Layout, onPage, paper, primaryButton, title } from '../../../engine/index';
import { armyBehind } from '../../hero/cards/armyBehind';
import { HeroRows } from '../HeroRows';

export class UI_BuZhen1UI extends Layout {
  readonly Text_9 = title('武将列表', { color: 'seal', size: 56 });
  readonly heroes = new HeroRows('ListView_parent', { columns: 5, rows: 4, gap: 5, more: 32, empty: '武将都已出征' });
  readonly ListView_parent = this.heroes.list;
  readonly Text_team = title({ color: 'seal', size: 56 });
  readonly team = new HeroRows('ListView_parent1', {
    columns: 4,
    rows: 3,
    gap: 20,
    places: 10,
    empty: '请点选左边的武将',
    suffix: '_1',
  });
  readonly ListView_parent1 = this.team.list;
  readonly Button_Accept = primaryButton('确 认', { width: 270, height: 100 });
  readonly Button_buzheng_close = closeButton();

  constructor() {
    super();
    this.compose(
      armyBehind(),
      paper(
        { width: 720, height: 900, padding: 0 },
        this.Text_9.at({ left: 36, top: 30 }),
        this.heroes.at({ left: 30, top: 128 }),
      ).at(onPage(48, 144)),
      paper(
        { width: 660, height: 706, padding: 0 },
        this.Text_team.at({ left: 36, top: 30 }),
        this.team.at({ left: 44, top: 136 }),
      ).at(onPage(1212, 144)),
      this.Button_Accept.at(onPage(1602, 874)),
      header('出征', this.Button_buzheng_close),
    );
  }
}

REG('ui.UI_BuZhen1UI', UI_BuZhen1UI);
