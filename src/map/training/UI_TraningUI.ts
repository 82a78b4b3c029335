/** The training ground: its places with whoever stands on them, what the chosen one learns, and who could go there. */
import {
  button,
  caption,
  closeButton,
  column,
  dimmed,
  divider,
  frame,
  ground,
  headFrame,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  progress,
  row,
  slip,
} from '../../engine/index';
import { REG } from '../../engine/registry';

const RULES =
  '每日可修炼两小时，贵族等级每升一级增加一小时，午夜重新计时。明月不能修炼。每新开一个修炼位，每秒所得经验提高1%。';

/** A place of the ground, or a hero who could take one. */
class HeadCell extends Layout {
  readonly head = new Image();
  readonly frame = headFrame({ icon: this.head, size: 132 });
  readonly words = caption({ width: 170, align: 'center' });
  /** In the place of a head. */
  readonly sign = label({ size: 30, color: 'inkSoft', align: 'center' });

  constructor() {
    super({ width: 170, height: 176 });
    this.compose(
      this.frame.at({ centerX: 0, top: 2 }),
      this.sign.at({ centerX: 0, centerY: -20 }),
      this.words.at({ centerX: 0, top: 142 }),
    );
  }

  showHero(face: string, quality: number, words: string): void {
    this.head.skin = face;
    this.frame.quality = quality;
    this.sign.text = '';
    this.words.text = words;
  }

  showEmpty(sign: string, words: string): void {
    this.showHero('', 0, words);
    this.sign.text = sign;
  }
}

const fact = (name: string, value: ReturnType<typeof label>) =>
  row({ width: 480, height: 48, justify: 'between', padding: [0, 18] }, ground('row'), note(name, { size: 24 }), value);

export class UI_TraningUI extends Layout {
  readonly Text_time = label({ size: 26 });
  readonly ProgressBar_time = progress('green', { width: 560 });
  readonly List_slots = list(HeadCell, { columns: 5, rows: 2, gap: 10, rowGap: 24, select: true });
  readonly Button_start = primaryButton('开始修炼', { width: 270 });
  readonly Button_stop = button('停止修炼', { width: 270 });

  readonly Text_name = label({ size: 34 });
  readonly Text_trainTime = label({ size: 26 });
  readonly Text_exp = label({ size: 26 });
  readonly Text_trainExp = label({ size: 26, color: 'jade' });
  readonly Panel_hero = column(
    { gap: 8 },
    this.Text_name,
    fact('修炼时间', this.Text_trainTime),
    fact('当前经验', this.Text_exp),
    fact('修炼所得', this.Text_trainExp),
  );
  readonly Text_choose = note('选择武将前往修炼', { size: 26 });
  readonly List_heroes = list(HeadCell, { columns: 3, rows: 2, gap: 2, rowGap: 10 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    const places = column(
      { height: 700, justify: 'between' },
      row({ gap: 24 }, label('今日修炼'), this.ProgressBar_time, this.Text_time),
      this.List_slots,
      column({ gap: 18 }, divider(), note(RULES, { size: 24, width: 880, leading: 8 })),
      row({ gap: 48 }, this.Button_start, this.Button_stop),
    );
    const detail = slip(
      { width: 612, height: 700, gap: 16, padding: [24, 16] },
      this.Panel_hero,
      this.Text_choose,
      this.List_heroes,
    );
    const page = row({ gap: 30, align: 'start' }, places, detail);
    this.compose(dimmed(), frame('修 炼', { padding: [112, 44, 40, 44] }, page, this.Button_close));
  }
}

REG('ui.UI_TraningUI', UI_TraningUI);
