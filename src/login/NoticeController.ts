/** Announcements of the game server: titles on the left, text of the selected one on the right. */
import { BaseLayer } from '../app/screens/BaseLayer';
import { showScreen } from '../app/screens/openScreens';
import { playChoice, playClose } from '../app/sound/playChoice';
import { REG } from '../engine/base/registry';
import {
  Button,
  closeButton,
  dimmed,
  frame,
  ground,
  Image,
  Layout,
  list,
  note,
  scrollPane,
  setPrimary,
  slip,
  title,
} from '../engine/index';
import { ScrollArea } from '../engine/widgets/ScrollArea';
import { services } from '../services';
import { lasting } from '../state/login';

interface Notice {
  title: string;
  content: string;
}

const PAGE = { number: 55, name: '公告' };

const FRAME = { width: 1584, height: 924 };
const BOARD = { left: 8, top: 86, width: 1568, height: 830 };
/** Positions of the titles and of the text on the board. */
const TITLES = { left: 64, top: 236, width: 364, height: 520 };
const SHEET = { left: 492, top: 226, width: 1000 };
const WORDS = 868;
const NAILS = [
  { left: 18, top: 18 },
  { right: 18, top: 18 },
  { left: 18, bottom: 18 },
  { right: 18, bottom: 18 },
];
/** Maximum height of a text. Longer ones scroll. */
const TALLEST = 304;

/** A board with the title of an announcement. The selected one is red. */
const plank = () => new Button().setSize(TITLES.width, 98);

function paintPlank(plank: Button, name: string, isChosen: boolean): void {
  setPrimary(plank, isChosen);
  plank.labelLook = { ...plank.labelLook, fontSize: 36, margin: 50 };
  plank.label = name;
}

export class UI_Public_GongGaoUI extends Layout {
  readonly Button_close = closeButton();
  readonly List_btn = list(plank, {
    width: TITLES.width,
    height: TITLES.height,
    rowGap: 20,
    scroll: 'hidden',
    select: true,
  });
  readonly Text_title = title({ size: 62, color: 'seal', fit: WORDS });
  readonly Text_notice = note('', { width: WORDS, size: 34, color: 'ink', leading: 10 });
  readonly page = scrollPane(this.Text_notice, { width: WORDS + 40, height: TALLEST, scroll: 'bar' });
  /** The sheet is as high as its text. The padding keeps the text away from the nails. */
  private readonly sheet = slip(
    { width: SHEET.width, padding: [30, 50, 60, 50], gap: 14 },
    this.Text_title,
    this.page,
    ...NAILS.map((corner) => new Image('image/welcome/nail.png').at(corner)),
  );
  readonly Panel_notice = frame(
    '公 告',
    { ...FRAME, padding: 0 },
    new Image('image/welcome/notices.jpg').at(BOARD),
    ground('frame'),
    this.List_btn.at({ left: TITLES.left, top: TITLES.top }),
    this.sheet.at({ left: SHEET.left, top: SHEET.top }),
    this.Button_close,
  );

  constructor() {
    super();
    this.compose(dimmed(), this.Panel_notice);
  }

  show({ title: name, content }: Notice): void {
    this.Text_title.text = name;
    this.Text_notice.text = content;
    this.page.height = Math.min(this.Text_notice.height, TALLEST);
    ScrollArea.rewind(this.page);
  }
}

REG('ui.UI_Public_GongGaoUI', UI_Public_GongGaoUI);

class NoticeLayer extends BaseLayer {
  private _noticeData: readonly Notice[] = [];
  private _selectedIndex = 0;
  private readonly _node = new UI_Public_GongGaoUI();

  constructor(private readonly _closeCallback: () => void) {
    super();
    this.addChild(this._node);
    this._node.List_btn.renderHandler = (cell, index) => {
      paintPlank(cell, this._noticeData[index]!.title, index === this._selectedIndex);
    };
    this._node.List_btn.selectHandler = (index) => this.onSelect(index);
  }

  override onEnable(): void {
    this._node.Button_close.onClick(this, this.closeLayer);
  }

  setData(notices: readonly Notice[]): void {
    this._noticeData = notices;
    this._node.List_btn.array = notices;
    this._node.List_btn.selectSilently(0);
    this.onSelect(0);
  }

  onSelect(index: number): void {
    playChoice();
    const notice = this._noticeData[index];
    if (!notice) return;
    this._selectedIndex = index;
    this._node.show(notice);
    this._node.List_btn.refresh();
  }

  closeLayer(): void {
    playClose();
    this._closeCallback();
  }
}

export class NoticeController {
  static readonly getInstance = lasting(() => new NoticeController());
  private _noticeLayer: NoticeLayer | null = null;
  private _closeCallBack: (() => void) | null = null;

  /** The callback runs when the player has closed the announcements, or if they can't be loaded. */
  showNoticeLayer(closeCallBack: (() => void) | null = null): void {
    this._closeCallBack = closeCallBack;
    this.getNoticeData((notices) => {
      if (!this._noticeLayer) {
        const layer = new NoticeLayer(() => this.closeNoticeLayer());
        this._noticeLayer = showScreen(layer, () => this.removeNoticeLayer());
        services.TADataManager.trackPage(1, PAGE.number, PAGE.name);
      }
      this._noticeLayer.setData(notices);
    });
  }

  removeNoticeLayer(): void {
    if (!this._noticeLayer) return;
    this._noticeLayer.destroy();
    this._noticeLayer = null;
    services.TADataManager.trackPage(0, PAGE.number, PAGE.name);
  }

  closeNoticeLayer(): void {
    this.removeNoticeLayer();
    this._closeCallBack?.();
  }

  getNoticeData(callback: (notices: readonly Notice[]) => void): void {
    services.HttpManager.getAnnouncement((reply) => {
      if (reply.state === 0) callback(reply.data);
      else this._closeCallBack?.();
    });
  }
}
