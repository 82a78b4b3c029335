/** The panels of the world boss: who has hurt it most, what the ranks earn, and how it stands right now. */
import { loadItem } from '../../../app/resources/addresses';
import { REG } from '../../../engine/base/registry';
import {
  area,
  caption,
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
  list,
  note,
  primaryButton,
  progress,
  title,
} from '../../../engine/index';
import { noRank, ownReward, ownThings, tierList } from '../arena/TierCell';

const PANEL = { width: 1560, height: 924 };
const SPIRIT = { width: 480, height: 832 };
/** What is read stands beside the spirit. */
const LEFT = 520;
const WIDTH = 1000;
const RANK = 64;
const MEDALS = 3;

/** A player and the harm that he has done. */
export class DamageRow extends Layout {
  readonly Text_ranking = label({ size: 40, color: 'lacquerLight' });
  readonly Text_player = label({ size: 34 });
  readonly Text_damage = label({ size: 40, color: 'seal' });
  private readonly medal = new Image().at({ width: 58, height: 58 });
  private readonly back = ground('row');

  constructor() {
    super({ width: WIDTH, height: 64 });
    this.compose(
      this.back,
      area({ width: 2 * RANK, height: 64 }, this.Text_ranking.at({ centerX: 0, centerY: 0 })).at({ left: 0, top: 0 }),
      this.medal.at({ left: 150, centerY: 0 }),
      this.Text_player.at({ left: 240, centerY: 0 }),
      this.Text_damage.at({ right: 40, centerY: 0 }),
    );
  }

  show(rank: number, player: string, damage: number, own: boolean): void {
    this.Text_ranking.text = String(rank);
    this.Text_player.text = player;
    this.Text_damage.text = String(damage);
    this.medal.visible = rank <= MEDALS;
    this.medal.skin = rank <= MEDALS ? loadItem(`icon_1_${rank}`) : '';
    this.back.state = own ? 1 : 0;
  }
}

const head = (text: string) => note(text, { size: 30 });

/** Both panels are of the same size, with the spirit at their left. */
const panel = (name: DisplayNode & ReturnType<typeof title>, spirit: Image, ...children: readonly DisplayNode[]) =>
  frame(
    name,
    { ...PANEL, padding: 0 },
    spirit.at({ left: 8, top: 86, ...SPIRIT }),
    // Above the picture, whose corners it covers.
    ground('frame'),
    ...children,
  );

export class UI_PvpebossUI extends Layout {
  private readonly spirits = [new Image(), new Image()] as const;
  readonly Text_name = title('伤害排行');
  readonly Text_1 = head('排名');
  readonly Text_2 = head('玩家');
  readonly Text_3 = head('伤害');
  readonly List_ranking = list(DamageRow, { rows: 8, rowGap: 8, empty: '还没有人出手' });
  readonly Text_myRanking = label({ size: 40, color: 'goldLight' });
  readonly Text_myDamage = label({ size: 40, color: 'goldLight' });
  /** In their place while the player has done no harm. */
  readonly Text_none = label('尚未出手', { size: 40, color: 'paperLine' });
  readonly Button_get = primaryButton('奖励预览', { width: 290, height: 96 });
  readonly Text_get = this.Button_get.labelNode.at({ name: 'Text_get' });
  readonly Button_close = closeButton();
  readonly image_PvEranking = panel(
    this.Text_name,
    this.spirits[0],
    this.Text_1.at({ left: LEFT + 34, top: 104 }),
    this.Text_2.at({ left: LEFT + 240, top: 104 }),
    this.Text_3.at({ right: PANEL.width - LEFT - WIDTH + 40, top: 104 }),
    this.List_ranking.at({ left: LEFT, top: 152, width: WIDTH, height: 568 }),
    darkPanel(
      { width: WIDTH, height: 136, padding: 0 },
      this.Text_myRanking.at({ left: 40, top: 18 }),
      this.Text_myDamage.at({ left: 40, top: 72 }),
      this.Text_none.at({ left: 40, centerY: 0 }),
      this.Button_get.at({ right: 28, centerY: 2 }),
    ).at({ left: LEFT, top: 752 }),
    this.Button_close,
  );

  readonly Text_name_1 = title('奖励预览');
  readonly List_award = tierList(WIDTH, 'bar');
  readonly Text_myRanking_1 = label({ size: 40, color: 'goldLight', fit: 330 });
  readonly List_item_mine = ownThings({
    frame: 'Image_icon_bg2_mine',
    picture: 'image_item_mine',
    count: 'Text_number_0_mine',
    sign: 'Image_debris_mine',
  });
  readonly Text_none_1 = noRank();
  readonly Panel_mine = ownReward(WIDTH, 124, this.Text_myRanking_1, this.List_item_mine, this.Text_none_1);
  readonly Text_tips = caption('*活动结束后奖励自动发放至zud活动大使处，请玩家前往领取');
  readonly Button_close_1 = closeButton();
  readonly image_award = panel(
    this.Text_name_1,
    this.spirits[1],
    this.List_award.at({ left: LEFT, top: 102 }),
    this.Panel_mine.at({ left: LEFT, top: 752 }),
    this.Text_tips.at({ left: LEFT + 4, top: 882 }),
    this.Button_close_1,
  );

  constructor() {
    super();
    this.compose(dimmed(0.7), this.image_PvEranking, this.image_award);
  }

  /** Both panels show the boss that they are about. */
  showBoss(bossID: number): void {
    for (const spirit of this.spirits) spirit.skin = `image/menu/spirit${bossID}.jpg`;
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
    this.compose(this.image_bg.at({ right: 0, top: 0 }));
  }
}

REG('ui.UI_PvpebossUI', UI_PvpebossUI);
REG('ui.UI_PvpebossTipsUI', UI_PvpebossTipsUI);
