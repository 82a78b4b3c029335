/** Layouts for the world boss: the ranking by damage, the rewards of the ranks, and its present health. */
import { loadItem } from '../../../app/resources/addresses';
import { REG } from '../../../engine/base/registry';
import {
  area,
  Box,
  closeButton,
  column,
  type DisplayNode,
  darkPanel,
  dimmed,
  divider,
  frame,
  ground,
  Image,
  Layout,
  label,
  lacquerBand,
  list,
  note,
  primaryButton,
  progress,
  row,
  title,
} from '../../../engine/index';
import { noRank, ownThings, tierList } from '../arena/TierCell';
import { rowSheet } from '../plates';

const PANEL = { width: 1584, height: 924 };
/** Places of the picture with the boss, and of the bar below it. */
const FIELD = { left: 8, top: 86, width: 1568, height: 697 };
const BAR = { left: 8, top: FIELD.top + FIELD.height, width: 1568, height: 133 };
/** Width and left edge of the texts. The boss stands at the left of them. */
const WIDTH = 860;
const LEFT = 684;
/** Place of the tiers, which are wider than the other texts. */
const TIERS = { left: 532, width: 1016 };
const ROW = { width: WIDTH, height: 90 };
const MEDALS = 3;
const MEDAL = 78;
/** Middle of the rank in its column, and beside a medal. */
const RANK = { alone: 65, beside: 112 };

const medalOf = (rank: number) => loadItem(`icon_1_${rank}`);

/** A row with a player and the damage that he has done. */
export class DamageRow extends Layout {
  readonly Text_ranking = label({ size: 42, color: 'lacquerLight' });
  readonly Text_player = label({ size: 38, fit: 380 });
  readonly Text_damage = label({ size: 48, color: 'seal', fit: 300 });
  private readonly medal = new Image().at({ width: MEDAL, height: MEDAL });
  private readonly back = rowSheet();

  constructor() {
    super(ROW);
    this.compose(
      this.back,
      this.Text_ranking.at({ centerY: 0 }),
      this.medal.at({ left: 16, centerY: 0 }),
      this.Text_player.at({ left: 150, centerY: 0 }),
      this.Text_damage.at({ right: 40, centerY: 0 }),
    );
  }

  show(rank: number, player: string, damage: number, isOwn: boolean): void {
    const hasMedal = rank <= MEDALS;
    this.Text_ranking.text = String(rank);
    this.Text_ranking.at({ centerX: (hasMedal ? RANK.beside : RANK.alone) - WIDTH / 2 });
    this.Text_player.text = player;
    this.Text_damage.text = String(damage);
    this.medal.visible = hasMedal;
    this.medal.skin = hasMedal ? medalOf(rank) : '';
    this.back.state = isOwn ? 1 : 0;
  }
}

/** A row with a medal that nobody has won yet. */
function freePlace(rank: number): DisplayNode {
  const ground = new Box().at({ left: 0, right: 0, top: 0, bottom: 0 });
  ground.fill = 'rgba(42,28,20,0.5)';
  const medal = new Image(medalOf(rank)).at({
    left: 26,
    centerY: 0,
    width: MEDAL,
    height: MEDAL,
    gray: true,
    alpha: 0.7,
  });
  return area(ROW, ground, medal);
}

const head = (text: string) => label(text, { size: 30, color: 'goldLight' });

/** A panel over the picture of the field. */
const panel = (name: ReturnType<typeof title>, field: Image, ...children: readonly DisplayNode[]) =>
  frame(name, { ...PANEL, padding: 0 }, field.at(FIELD), ...children);

export class UI_PvpebossUI extends Layout {
  private readonly fields = [new Image(), new Image()] as const;
  readonly Text_name = title('伤害排行');
  readonly Text_1 = head('排名');
  readonly Text_2 = head('玩家');
  readonly Text_3 = head('伤害');
  readonly List_ranking = list(DamageRow, { width: WIDTH, height: 6 * ROW.height + 50, rowGap: 10, scroll: 'hidden' });
  /** Shown in place of the ranking while nobody has struck the boss. */
  readonly waiting = area(
    { width: WIDTH, height: 3 * ROW.height + 20 },
    ...[1, 2, 3].map((rank) => freePlace(rank).at({ left: 0, top: (rank - 1) * (ROW.height + 10) })),
    title('还没有人出手', { size: 56 }).at({ centerX: 40, centerY: 0 }),
  );
  readonly Text_myRanking = label({ size: 44, color: 'goldLight' });
  readonly Text_myDamage = label({ size: 44, color: 'goldLight' });
  /** Shown in place of rank and damage while the player has done none. */
  readonly Text_none = label('尚未出手', { size: 44, color: 'paperLine' });
  readonly Button_get = primaryButton('奖励预览', { width: 320, height: 92 });
  readonly Text_get = this.Button_get.labelNode.at({ name: 'Text_get' });
  readonly Button_close = closeButton();
  readonly image_PvEranking = panel(
    this.Text_name,
    this.fields[0],
    darkPanel(
      { width: WIDTH, height: 60, padding: 0 },
      this.Text_1.at({ left: 30, centerY: 0 }),
      this.Text_2.at({ left: 150, centerY: 0 }),
      this.Text_3.at({ right: 40, centerY: 0 }),
    ).at({ left: LEFT, top: 106 }),
    this.List_ranking.at({ left: LEFT, top: 180 }),
    this.waiting.at({ left: LEFT, top: 180 }),
    lacquerBand(
      BAR.width,
      BAR.height,
      row({ gap: 90 }, this.Text_myRanking, this.Text_myDamage, this.Text_none).at({ left: 40, centerY: 0 }),
      this.Button_get.at({ right: 40, centerY: 0 }),
    ).at(BAR),
    ground('frame'),
    this.Button_close,
  );

  readonly Text_name_1 = title('奖励预览');
  readonly List_award = tierList(TIERS.width, 'bar');
  readonly Text_myRanking_1 = label({ size: 44, color: 'goldLight', fit: 330 });
  readonly List_item_mine = ownThings({
    frame: 'Image_icon_bg2_mine',
    picture: 'image_item_mine',
    count: 'Text_number_0_mine',
    sign: 'Image_debris_mine',
  });
  readonly Text_none_1 = noRank();
  readonly Text_tips = note('*活动结束后奖励自动发放至涿县活动大使处，请玩家前往领取', {
    size: 26,
    color: 'paper',
    width: 460,
    leading: 6,
  });
  readonly Button_close_1 = closeButton();
  readonly image_award = panel(
    this.Text_name_1,
    this.fields[1],
    this.List_award.at({ left: TIERS.left, top: 116 }),
    lacquerBand(
      BAR.width,
      BAR.height,
      this.Text_tips.at({ left: 32, centerY: 0 }),
      this.Text_myRanking_1.at({ left: TIERS.left + 20, centerY: 0 }),
      this.List_item_mine.at({ left: TIERS.left + 392, top: 14, scaleX: 0.8, scaleY: 0.8 }),
      this.Text_none_1.at({ left: TIERS.left + 20, centerY: 0 }),
    ).at(BAR),
    ground('frame'),
    this.Button_close_1,
  );

  constructor() {
    super();
    this.compose(dimmed(0.7), this.image_PvEranking, this.image_award);
  }

  /** Shows the boss on both panels. */
  showBoss(bossID: number): void {
    for (const field of this.fields) field.skin = `image/menu/spirit${bossID}.jpg`;
  }
}

/** Room for the tips. Their panel is only as high as its content. */
const TIPS = { width: 500, height: 640 };
/** Number of rows in view; the list scrolls when there are more. */
export const TIPS_ROWS = 9;
const line = (size: number) => ({ size, color: 'paper' }) as const;

/** A player among those who fight the boss now. */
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
  readonly LIst_rank = list(TipsRow, { rows: TIPS_ROWS, rowGap: 0, fit: true });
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
    this.image_bg.solid = false;
    // The panel keeps clear of the stage's edge and of the signs below the purse.
    this.compose(this.image_bg.at({ right: 20, top: 28 }));
  }
}

REG('ui.UI_PvpebossUI', UI_PvpebossUI);
REG('ui.UI_PvpebossTipsUI', UI_PvpebossTipsUI);
