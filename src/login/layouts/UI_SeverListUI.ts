/** The selected server with the button for entering the game, the panel with all servers, and the notice about age. */
import { REG } from '../../engine/base/registry';
import {
  area,
  Button,
  closeButton,
  type DisplayNode,
  darkPanel,
  dimmed,
  frame,
  Image,
  Layout,
  label,
  lacquerBand,
  list,
  note,
  part,
  primaryButton,
  row,
  scrollPane,
  sideTab,
  title,
} from '../../engine/index';
import { cardsFor, type RealmCard } from '../servers/RealmCard';
import { STORY } from '../texts/story';
import { framedPicture, LEAVES_AT, PAGE, pagedFrame } from './leaves';

const STORY_ROOM = { width: 560, height: 250 };

const AGE_NOTICE = [
  `本游戏是一款以三国为背景的角色扮演与策略游戏，适用于年满12周岁及以上的用户，建议未成年人在家长监护下使用。`,
  `本游戏的故事取材于古典名著与三国史事，并作了艺术加工。画面以古风绘画为主，配乐舒缓，没有不良内容。剧情与真实历史有所不同，请注意区分。`,
  `根据国家相关规定，用户须经实名认证方可游戏。未满8周岁的用户不能付费；8周岁以上未满16周岁的用户，单次充值不超过50元，每月累计不超过200元；16周岁以上未满18周岁的用户，单次充值不超过100元，每月累计不超过400元。未成年人仅可在周五、周六、周日和法定节假日每日20时至21时游戏。`,
  `排兵布阵锻炼思考与谋划，招贤纳士考验取舍与耐心。与三国人物同行，也能增进对历史与传统文化的兴趣。`,
];
const NOTICE = { width: 1180, sign: 56, gap: 22 };

/** A paragraph of the notice with its number on a seal. */
function paragraph(words: string, index: number): DisplayNode {
  const number = label('一二三四'[index]!, { size: 32, color: 'goldLight' });
  const width = NOTICE.width - NOTICE.sign - NOTICE.gap;
  return row(
    { width: NOTICE.width, gap: NOTICE.gap, align: 'start' },
    area({ width: NOTICE.sign, height: NOTICE.sign }, part('disc'), number.at({ centerX: 0, centerY: -1 })),
    note(words, { width, size: 28, leading: 8, color: 'ink' }),
  );
}

export class UI_SeverListUI extends Layout {
  // selected server
  readonly Image_6 = new Image();
  readonly txt_ServerName = label({ color: 'goldLight' });
  readonly Button_SelectSever = new Button().at({ left: 0, right: 0, top: 0, bottom: 0 });
  readonly Button_EnterGame = primaryButton('进入游戏', { width: 560, height: 112 });
  readonly Image_Age = darkPanel(
    { gap: 0, padding: [12, 18] },
    title('12+', { size: 46 }),
    note('适龄提示', { size: 22, color: 'paper' }),
  );

  // all servers
  readonly Button_close = closeButton();
  readonly List_server = list(() => sideTab(''), {
    width: 180,
    height: 780,
    rowGap: 14,
    scroll: 'hidden',
    select: true,
  });
  readonly image_bg_roduved = new Image();
  readonly Text_introduction = note(STORY, { size: 32, color: 'paper', leading: 18, width: STORY_ROOM.width });
  readonly introduction = scrollPane(this.Text_introduction, { ...STORY_ROOM, scroll: 'hidden' });
  readonly List_server_1 = list<RealmCard>(cardsFor(1).itemRender, {
    ...PAGE,
    scroll: 'hidden',
    select: true,
  });
  readonly image_ServeList = area(
    {},
    dimmed(),
    pagedFrame('服务器列表', {
      left: [
        framedPicture(this.image_bg_roduved, 440),
        title('故事简介', { size: 58 }).at({ centerX: 0, top: 468 }),
        this.introduction.at({ left: 36, top: 558 }),
      ],
      pages: [this.List_server_1],
      tabs: this.List_server,
      close: this.Button_close,
    }).at(LEAVES_AT),
  );

  // the notice about age
  readonly Button_close2 = closeButton();
  readonly Button_AgeConfirm = primaryButton('接受');
  readonly image_AgeInfo = area(
    {},
    dimmed(),
    frame(
      '适龄提醒',
      { gap: 26, padding: [86, 10, 30, 10] },
      lacquerBand(
        NOTICE.width + 136,
        132,
        row({ gap: 26 }, title('12+', { size: 96 }), label('适合十二岁以上的朋友', { size: 40, color: 'paper' })).at({
          centerX: 0,
          centerY: 0,
        }),
      ),
      ...AGE_NOTICE.map(paragraph),
      this.Button_AgeConfirm,
      this.Button_close2,
    ).at({ centerX: 0, centerY: 0 }),
  );

  constructor() {
    super();
    this.Image_Age.visible = false;
    this.image_ServeList.visible = false;
    this.image_AgeInfo.visible = false;
    this.Button_EnterGame.labelLook = { ...this.Button_EnterGame.labelLook, fontSize: 48 };
    const selection = row({ gap: 18 }, this.Image_6, this.txt_ServerName, note('点击选服', { color: 'paper' }));
    this.compose(
      darkPanel(
        { gap: 8, padding: [14, 30, 30, 30] },
        area({ width: 560, height: 76 }, selection.at({ centerX: 0, centerY: 0 }), this.Button_SelectSever),
        this.Button_EnterGame,
      ).at({ centerX: 0, bottom: 126 }),
      this.Image_Age.at({ right: 48, bottom: 48 }),
      this.image_ServeList,
      this.image_AgeInfo,
    );
  }
}

REG('ui.UI_SeverListUI', UI_SeverListUI);
