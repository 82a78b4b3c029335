/** The game server's announcements: titles on the left, the chosen one's text on the right. */
import { BaseLayer } from '../app/screens/BaseLayer';
import { showScreen } from '../app/screens/openScreens';
import { REG } from '../engine/base/registry';
import {
  area,
  closeButton,
  dimmed,
  frame,
  Image,
  Layout,
  list,
  note,
  row,
  rowButton,
  scrollPane,
  title,
} from '../engine/index';
import { sound } from '../engine/sound';
import { ScrollArea } from '../engine/widgets/ScrollArea';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { lasting } from '../state/login';

interface Notice {
  title: string;
  content: string;
}

const BOARD = { width: 1136, height: 860 };
/** Where the sheet on it can be written on. */
const SHEET = { top: 164, width: 850 };
const PAGE = { number: 55, name: '公告' };

export class UI_Public_GongGaoUI extends Layout {
  readonly Button_close = closeButton();
  readonly List_btn = list(() => rowButton('', 420), { rows: 9, height: 816, scroll: 'hidden', select: true });
  readonly Text_title = title({ size: 52, color: 'seal', fit: SHEET.width - 80 });
  readonly Text_notice = note('', { width: SHEET.width, size: 30, color: 'ink', leading: 10 });
  readonly page = scrollPane(this.Text_notice, { width: SHEET.width, height: 470 });
  readonly Panel_notice = frame(
    '公 告',
    { width: 1672, height: 1002, padding: [100, 24, 20, 24] },
    row(
      { gap: 36, align: 'start' },
      this.List_btn,
      area(
        BOARD,
        new Image('image/scenes/notices.jpg'),
        this.Text_title.at({ centerX: 0, top: SHEET.top }),
        this.page.at({ centerX: 0, top: SHEET.top + 84 }),
      ),
    ),
    this.Button_close,
  );

  constructor() {
    super();
    this.compose(dimmed(), this.Panel_notice);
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
      cell.label = this._noticeData[index]!.title;
      cell.selected = index === this._selectedIndex;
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
    sound.playSound(GameDataManager.$SND_FILE_CHOICE);
    const notice = this._noticeData[index];
    if (!notice) return;
    this._selectedIndex = index;
    this._node.Text_title.text = notice.title;
    this._node.Text_notice.text = notice.content;
    ScrollArea.rewind(this._node.page);
    this._node.List_btn.refresh();
  }

  closeLayer(): void {
    sound.playSound(GameDataManager.$SND_FILE_CANCEL);
    this._closeCallback();
  }
}

export class NoticeController {
  static readonly getInstance = lasting(() => new NoticeController());
  private _noticeLayer: NoticeLayer | null = null;
  private _closeCallBack: (() => void) | null = null;

  /** The callback runs when the player has closed the announcements, or when there are none to be had. */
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
