/** The settings window, which Escape opens everywhere: volumes, size of the desktop window, and the exit. */
import { REG } from '../../engine/base/registry';
import { getItem, setItem } from '../../engine/host/storage';
import {
  area,
  button,
  checkBox,
  closeButton,
  column,
  combo,
  dimmed,
  divider,
  frame,
  ground,
  Image,
  Layout,
  label,
  part,
  row,
  slider,
} from '../../engine/index';
import { sound } from '../../engine/sound';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { lasting } from '../../state/login';
import { showScreen } from '../screens/openScreens';
import { AudioManager } from '../sound/AudioManager';
import { DesktopShell, FULL_SCREEN, fenBianLvEnum } from '../start/DesktopShell';

const SLIDER_WIDTH = 430;
const WIDTH = 660;
/** Drawing order: in front of popups and the guide, behind messages and the loading indicator. */
const OVER_POPUPS = 400;

const volume = (name: string, bar: ReturnType<typeof slider>) =>
  row({ width: WIDTH, height: 104, gap: 36, justify: 'center' }, ground('row'), label(name, { size: 38 }), bar);

/** The picture beside the volumes: a zither player by moonlight. */
const MUSIC = { width: 484, height: 440 };
const musicianPicture = () =>
  area(
    MUSIC,
    new Image('image/welcome/music.jpg').at({ ...MUSIC, left: 0, top: 0 }),
    part('qualityFrame', 5).at(MUSIC),
  );

export class UI_SettingUI extends Layout {
  readonly Button_close = closeButton();
  readonly HScrollBar_shenyin = slider(SLIDER_WIDTH);
  readonly HScrollBar_yinxiao = slider(SLIDER_WIDTH);
  readonly ComboBox_fenbianlv = combo(['1920×1080', '1600×900', '1366×768', '1280×720']);
  readonly CheckBox_Full = checkBox('全屏');
  readonly Button_Exit = button('退出游戏', { width: 320, height: 84 });
  readonly image_lines = divider();
  readonly image_bg = frame(
    '系统设置',
    { padding: [122, 40, 40, 40] },
    row(
      { gap: 36 },
      musicianPicture(),
      column(
        { width: WIDTH, gap: 24 },
        volume('声音', this.HScrollBar_shenyin),
        volume('音效', this.HScrollBar_yinxiao),
        row({ gap: 36, height: 64 }, this.ComboBox_fenbianlv, this.CheckBox_Full),
        this.image_lines,
        this.Button_Exit,
      ),
    ),
    this.Button_close,
  );

  constructor() {
    super();
    this.compose(dimmed(), this.image_bg);
  }
}

REG('ui.UI_SettingUI', UI_SettingUI);

/** For each volume its storage key and the properties of `sound` that it sets. */
const VOLUMES = {
  music: { key: 'bgmVolume', volume: 'musicVolume', muted: 'musicMuted' },
  effects: { key: 'bgsVolume', volume: 'soundVolume', muted: 'soundMuted' },
} as const;

function setVolume(kind: keyof typeof VOLUMES, value: number): void {
  const { key, volume, muted } = VOLUMES[kind];
  sound[volume] = value;
  sound[muted] = value <= 0;
  setItem(key, value);
  // Other screens may have muted the music in `AudioManager`.
  if (kind === 'music' && value > 0) AudioManager.bgmVolume = AudioManager.meVolume = 100;
}

/** The stored volume. Other screens may have stored 100 for "on". */
function storedVolume(kind: keyof typeof VOLUMES): number {
  const volume = Number.parseFloat(getItem(VOLUMES[kind].key) ?? '');
  return Number.isNaN(volume) ? 1 : Math.min(volume, 1);
}

export class UI_SettingLayer extends UI_SettingUI {
  static readonly getInstance = lasting(() => new UI_SettingLayer());

  isFull = true;
  fenbianlvIndex: number = fenBianLvEnum.FENBIANLV_1920_1080;

  constructor() {
    super();
    this.zOrder = OVER_POPUPS;
    this.Button_close.onClick(this, this.closeScreen);
    this.Button_Exit.onClick(this, this.ExitGame);
    this.CheckBox_Full.onClick(this, this.IsFullScreen);
    this.HScrollBar_shenyin.changeHandler = (value) => this.SetShengYin(value);
    this.HScrollBar_yinxiao.changeHandler = (value) => this.SetYinXiao(value);
    this.ComboBox_fenbianlv.selectedIndex = 0;
    this.ComboBox_fenbianlv.selectHandler = (index) => this.SelectFenBianLv(index);
    this.ComboBox_fenbianlv.visible = false;
    this.CheckBox_Full.selected = true;
  }

  override onEnable(): void {
    this.HScrollBar_shenyin.value = storedVolume('music');
    this.HScrollBar_yinxiao.value = storedVolume('effects');
    this.SetShengYin(this.HScrollBar_shenyin.value);
    this.SetYinXiao(this.HScrollBar_yinxiao.value);
  }

  /** Opens the window in front of all other screens, or moves it there. */
  open(): void {
    showScreen(this, () => this.closeScreen());
  }

  closeScreen(): void {
    this.close();
  }

  ExitGame(): void {
    Functions.exitGame();
  }

  IsFullScreen(): void {
    this.isFull = !this.isFull;
    this.ComboBox_fenbianlv.visible = !this.isFull;
    DesktopShell.setFenBianLv(this.isFull ? FULL_SCREEN : this.fenbianlvIndex);
  }

  SelectFenBianLv(index: number): void {
    this.fenbianlvIndex = index;
    DesktopShell.setFenBianLv(index);
  }

  SetShengYin(value: number): void {
    setVolume('music', value);
  }

  SetYinXiao(value: number): void {
    setVolume('effects', value);
  }
}

declare module '../../services' {
  interface Services {
    UI_SettingLayer: typeof UI_SettingLayer;
  }
}
services.UI_SettingLayer = UI_SettingLayer;
