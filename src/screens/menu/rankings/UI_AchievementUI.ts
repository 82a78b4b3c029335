/** Layout of the leaderboards: groups at the left, their rankings in a column, and the players in their order. */
import { REG } from '../../../engine/base/registry';
import {
  area,
  backdrop,
  closeButton,
  header,
  Image,
  Layout,
  leftTab,
  leftTabs,
  list,
  onPage,
} from '../../../engine/index';
import { PAGE_SHEET, PLATE } from '../../../plans/page';
import { Plate } from '../plates';
import { LIST, PAINTINGS_HEIGHT, Painting, UI_AchievementListItemUI } from './places';

/** Number of signs in their picture, where each has two colours. */
const SIGNS = 19;

/** Plate with the sign and the name of a ranking. */
export class RankingButton extends Layout {
  readonly Button_1 = new Plate('', true);
  readonly image_icon = new Image('image/menu/signs.png').at({ mouseEnabled: false });

  constructor() {
    super(PLATE);
    this.image_icon.states = 2 * SIGNS;
    this.compose(this.Button_1, this.image_icon.at({ left: 20, top: 15 }));
  }

  show(name: string, sign: number, chosen: boolean): void {
    this.Button_1.label = name;
    this.Button_1.selected = chosen;
    this.image_icon.state = 2 * sign + (chosen ? 1 : 0);
  }
}

export class UI_AchievementUI extends Layout {
  readonly Button_playerTab = leftTab('玩\n家');
  readonly Button_heroTab = leftTab('武\n将');
  readonly Button_otherTab = leftTab('其\n他');
  readonly Button_close = closeButton();
  readonly List_btn = list(RankingButton, { ...PLATE, height: 797, rowGap: 3, scroll: 'hidden' });
  readonly List_achieve = list(UI_AchievementListItemUI, { ...LIST, rows: 6, rowGap: 26, scroll: 'hidden' });
  /** Swords on the wall below a single ranking. */
  readonly swords = new Image('image/drill/swordsApart.png').at({ left: 94, top: 330, width: 180, height: 180 });
  readonly paintings = [0, 1, 2].map((place) => new Painting(place));
  /** Area with the first three places, which scrolls together with the rows. */
  readonly Box_first = area({ width: LIST.width, height: PAINTINGS_HEIGHT }, ...this.paintings);

  constructor() {
    super();
    this.List_achieve.lead = PAINTINGS_HEIGHT;
    this.List_achieve.content.addChild(this.Box_first);
    this.compose(
      backdrop('court'),
      leftTabs(this.Button_playerTab, this.Button_heroTab, this.Button_otherTab).at(onPage(48, 168)),
      area(
        PAGE_SHEET,
        new Image('image/menu/merit.jpg').at({ left: 0, top: 0, solid: true }),
        this.swords,
        this.List_btn.at({ left: 36, top: 72 }),
        this.List_achieve.at({ left: 362, top: 60 }),
      ).at(onPage(180, 144)),
      header('排行榜', this.Button_close),
    );
  }
}

REG('ui.UI_AchievementUI', UI_AchievementUI);
REG('ui.UI_AchievementListItemUI', UI_AchievementListItemUI);
