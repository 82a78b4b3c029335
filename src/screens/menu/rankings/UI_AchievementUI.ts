/** The leaderboards: groups at the side, their rankings in a column, and the players in their order. */
import {
  area,
  caption,
  closeButton,
  column,
  dimmed,
  frame,
  ground,
  headFrame,
  Image,
  Layout,
  label,
  list,
  row,
  rowButton,
  sideTab,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';

const ROW = { width: 1080, height: 112 };

/** A player, with the hero or the value by which he is ranked. */
export class UI_AchievementListItemUI extends Layout {
  readonly image_rank = new Image().at({ width: 72, height: 72, centerX: 0, centerY: 0 });
  readonly Label_rank = label({ size: 40 }).at({ centerX: 0, centerY: 0 });
  readonly Box_rank = area({ width: 100, height: ROW.height }, this.image_rank, this.Label_rank);

  readonly image_playerhead = new Image();
  readonly image_playerhead_bg = headFrame({ icon: this.image_playerhead, size: 92 });
  readonly Label_box_playername = label({ size: 30 });
  readonly Label_player_level = caption();
  readonly Box_player = row(
    { gap: 16, width: 360 },
    this.image_playerhead_bg,
    column({ gap: 4, align: 'start' }, this.Label_box_playername, this.Label_player_level),
  );

  readonly image_hero = new Image();
  readonly image_hero_bg = headFrame({ icon: this.image_hero, size: 92 });
  readonly Label_box_heroname = label({ size: 30 });
  readonly Label_box_herolevel = caption();
  readonly Box_hero = row(
    { gap: 16, width: 290 },
    this.image_hero_bg,
    column({ gap: 4, align: 'start' }, this.Label_box_heroname, this.Label_box_herolevel),
  );

  readonly Label_powerType = caption();
  readonly Label_zhanli = label({ size: 34, color: 'seal' });
  readonly Box_power = column({ gap: 4, align: 'end' }, this.Label_powerType, this.Label_zhanli);
  readonly image_mine = ground('row', 1);

  constructor() {
    super(ROW);
    this.compose(
      ground('row'),
      this.image_mine,
      this.Box_rank.at({ left: 0, top: 0 }),
      this.Box_player.at({ left: 110, centerY: 0 }),
      this.Box_hero.at({ left: 500, centerY: 0 }),
      this.Box_power.at({ right: 40, centerY: 0 }),
    );
  }
}

/** The button of one ranking. */
export class RankingButton extends Layout {
  readonly Button_1 = rowButton('', 300);

  constructor() {
    super({ width: 300, height: 76 });
    this.compose(this.Button_1);
  }
}

export class UI_AchievementUI extends Layout {
  readonly Button_playerTab = sideTab('玩\n家');
  readonly Button_heroTab = sideTab('武\n将');
  readonly Button_otherTab = sideTab('其\n他');
  readonly Button_close = closeButton();
  readonly List_btn = list(RankingButton, { rows: 10, width: 300, height: 740, rowGap: 8, scroll: 'hidden' });
  readonly List_achieve = list(UI_AchievementListItemUI, { rows: 6, rowGap: 12, scroll: 'hidden' });

  constructor() {
    super();
    const tabs = column({ gap: 14 }, this.Button_playerTab, this.Button_heroTab, this.Button_otherTab);
    this.compose(
      dimmed(),
      frame(
        '排 行',
        { padding: [112, 44, 40, 44] },
        row({ gap: 36, align: 'start' }, this.List_btn, this.List_achieve),
        this.Button_close,
        tabs.at({ right: -168, top: 130 }),
      ),
    );
  }
}

REG('ui.UI_AchievementUI', UI_AchievementUI);
REG('ui.UI_AchievementListItemUI', UI_AchievementListItemUI);
