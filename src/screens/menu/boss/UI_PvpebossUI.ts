/** The panels of the world boss: who has hurt it most, what the ranks earn, and how it stands right now. */
import {
  area,
  button,
  caption,
  closeButton,
  column,
  darkPanel,
  dimmed,
  divider,
  frame,
  ground,
  Layout,
  label,
  list,
  note,
  progress,
  row,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { things } from '../../things/ThingCell';
import { ownReward, TierCell } from '../arena/UI_PvpRewardsUI';

const WIDTH = 980;
const COLUMNS = { rank: 90, player: 320, damage: 760 };
const cell = (left: number, centred = true) =>
  label({ size: 30, ...(centred && { align: 'center' }) }).at({ left, centerY: 0 });

/** A player and the harm that he has done. */
export class DamageRow extends Layout {
  readonly Text_ranking = cell(COLUMNS.rank);
  readonly Text_player = cell(COLUMNS.player);
  readonly Text_damage = cell(COLUMNS.damage);

  constructor() {
    super({ width: WIDTH, height: 64 });
    this.compose(ground('row'), this.Text_ranking, this.Text_player, this.Text_damage);
  }
}

const head = (text: string, left: number) => note(text, { size: 28 }).at({ left, centerY: 0 });

export class UI_PvpebossUI extends Layout {
  readonly List_ranking = list(DamageRow, { rows: 8, rowGap: 8, empty: '还没有人出手' });
  readonly Text_myRanking = label({ size: 32, color: 'seal' });
  readonly Text_myDamage = label({ size: 32, color: 'seal' });
  readonly Button_get = button('奖励预览', { width: 260 });
  readonly Button_close = closeButton();
  readonly image_PvEranking = frame(
    '伤害排行',
    { padding: [108, 44, 36, 44], gap: 14 },
    area(
      { width: WIDTH, height: 44 },
      head('排名', COLUMNS.rank),
      head('玩家', COLUMNS.player),
      head('伤害', COLUMNS.damage),
    ),
    this.List_ranking,
    row(
      { width: WIDTH, height: 84, gap: 60, justify: 'center' },
      this.Text_myRanking,
      this.Text_myDamage,
      this.Button_get,
    ),
    this.Button_close,
  );

  readonly List_award = list(TierCell, { rows: 2, height: 470, rowGap: 12 });
  readonly Text_myRanking_1 = label({ size: 34 });
  readonly List_item_mine = list(things({ color: 'ink' }), { columns: 3, gap: 0, sideways: true, scroll: 'hidden' });
  readonly Panel_mine = ownReward(this.Text_myRanking_1, this.List_item_mine);
  readonly Text_tips = caption('*活动结束后奖励自动发放至zud活动大使处，请玩家前往领取');
  readonly Button_close_1 = closeButton();
  readonly image_award = frame(
    '奖励预览',
    { padding: [108, 44, 36, 44], gap: 16 },
    this.List_award,
    this.Panel_mine,
    this.Text_tips,
    this.Button_close_1,
  );

  constructor() {
    super();
    this.compose(dimmed(0.7), this.image_PvEranking, this.image_award);
  }
}

/** The panel in it is as high as what it tells: at first nobody has struck. */
const TIPS = { width: 500, height: 640 };
const line = (size: number) => ({ size, color: 'paper' }) as const;

/** A place among those who fight it now. */
export class TipsRow extends Layout {
  readonly Text_number = label(line(24)).at({ left: 12, centerY: 0 });
  readonly Text_name_rank = label(line(24)).at({ left: 70, centerY: 0 });
  readonly Text_damage = label({ ...line(24), color: 'goldLight' }).at({ right: 20, centerY: 0 });

  constructor() {
    super({ width: 420, height: 40 });
    this.compose(this.Text_number, this.Text_name_rank, this.Text_damage);
  }
}

export class UI_PvpebossTipsUI extends Layout {
  readonly Text_name = label({ size: 36, color: 'goldLight' });
  readonly Text_HP = label({ size: 24, color: 'paper', outline: 2 });
  readonly Progress_1 = progress('red', { width: 420 });
  readonly LIst_rank = list(TipsRow, { rows: 9, rowGap: 0, fit: true });
  readonly Text_number_self = label(line(26)).at({ left: 12, centerY: 0 });
  readonly Text_name_self = label(line(26)).at({ left: 70, centerY: 0 });
  readonly Text_damage_self = label({ ...line(26), color: 'goldLight' }).at({ right: 20, centerY: 0 });
  readonly Box_selfdata = column(
    { gap: 6 },
    divider('gold'),
    area({ width: 420, height: 48 }, this.Text_number_self, this.Text_name_self, this.Text_damage_self),
  );
  readonly image_bg = darkPanel(
    { width: TIPS.width, gap: 14, padding: 30 },
    this.Text_name,
    area({ width: 420, height: 36 }, this.Progress_1, this.Text_HP.at({ centerX: 0, centerY: 0 })),
    this.LIst_rank,
    this.Box_selfdata,
  );

  constructor() {
    super(TIPS);
    this.compose(this.image_bg);
  }
}

REG('ui.UI_PvpebossUI', UI_PvpebossUI);
REG('ui.UI_PvpebossTipsUI', UI_PvpebossTipsUI);
