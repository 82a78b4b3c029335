/**
 * The page of the training ground: its places with the heroes, the progress of the selected hero, and the free heroes.
 */
import { REG } from '../../engine/base/registry';
import { FrameClip } from '../../engine/clips/FrameClip';
import {
  area,
  button,
  caption,
  closeButton,
  column,
  dimmed,
  frame,
  glyph,
  ground,
  headFrame,
  Image,
  iconPlate,
  Layout,
  label,
  list,
  note,
  primaryButton,
  progress,
  row,
  slip,
} from '../../engine/index';

/** The rules: a sign for each, what it is about, and what follows. */
const RULES = [
  ['yinYang', '每日可修炼两小时', 'VIP每级多一小时'],
  ['book', '每新开一个修炼位', '众人经验多得1%'],
  ['fist', '最高与明月同级', '归来后须重新布阵'],
] as const;

const HEIGHT = 730;
const YARD = { width: 1060, height: 440 };
const PLACES = 5;
/** Vertical positions of the mats and of the heroes' feet, in the picture of the yard. */
const MAT = { y: 318, feet: 332 };
const FIGURE = { frames: 12, waiting: 0 };

/** A mat with the hero who trains there. If the place is closed, it shows the price for opening it. */
class MatCell extends Layout {
  private readonly ring = new Image('image/scenes/chosenMat.png').at({ visible: false });
  private readonly figure = new FrameClip('', FIGURE.frames, 1);
  private readonly sign = label({ size: 30, color: 'goldLight', align: 'center', outline: 4 });
  private readonly words = label({ size: 26, color: 'paper' });

  constructor() {
    super({ width: YARD.width / PLACES, height: YARD.height });
    this.figure.index = FIGURE.waiting;
    this.figure.at({ anchorX: 0.5, anchorY: 1 }).place(this.width / 2, MAT.feet);
    const plate = row({ height: 44, padding: [0, 18] }, ground('plate'), this.words);
    this.compose(
      this.ring.at({ centerX: 0, top: MAT.y - 42 }),
      this.figure,
      this.sign.at({ centerX: 0, top: MAT.y - 22 }),
      plate.at({ centerX: 0, top: 366 }),
    );
  }

  showHero(figure: string, words: string): void {
    this.figure.address = figure;
    this.sign.text = '';
    this.words.text = words;
  }
  showEmpty(sign: string, words: string): void {
    this.showHero('', words);
    this.sign.text = sign;
  }

  get selected(): boolean {
    return this.ring.visible;
  }
  set selected(selected: boolean) {
    if (this.ring) this.ring.visible = selected;
  }
}

/** A free hero who can be sent to the selected place. */
class HeadCell extends Layout {
  readonly head = new Image();
  readonly frame = headFrame({ icon: this.head, size: 132 });
  readonly words = caption({ width: 170, align: 'center' });

  constructor() {
    super({ width: 170, height: 176 });
    this.compose(this.frame.at({ centerX: 0, top: 2 }), this.words.at({ centerX: 0, top: 142 }));
  }

  showHero(face: string, quality: number, words: string): void {
    this.head.skin = face;
    this.frame.quality = quality;
    this.words.text = words;
  }
}

const ruleOf = ([sign, name, text]: (typeof RULES)[number]) =>
  row(
    { width: 340, height: 96, gap: 14, padding: [0, 14] },
    ground('row'),
    iconPlate(glyph(sign)),
    column({ gap: 2, align: 'start' }, label(name, { size: 28 }), note(text, { size: 24 })),
  );

const fact = (name: string, value: ReturnType<typeof label>) =>
  row({ width: 520, height: 56, justify: 'between', padding: [0, 20] }, ground('row'), note(name, { size: 26 }), value);

export class UI_TraningUI extends Layout {
  readonly Text_time = label({ size: 26 });
  readonly ProgressBar_time = progress('green', { width: 560 });
  readonly List_slots = list(MatCell, { columns: PLACES, rows: 1, gap: 0, select: true });
  readonly Button_start = primaryButton('开始修炼', { width: 270 });
  readonly Button_stop = button('停止修炼', { width: 270 });

  readonly Text_name = label({ size: 34 });
  readonly Text_trainTime = label({ size: 30 });
  readonly Text_exp = label({ size: 30 });
  readonly Text_trainExp = label({ size: 30, color: 'jade' });
  readonly Panel_hero = column(
    { gap: 12 },
    this.Text_name,
    fact('修炼时间', this.Text_trainTime),
    fact('当前经验', this.Text_exp),
    fact('修炼所得', this.Text_trainExp),
  );
  readonly Text_choose = note('选择武将前往修炼', { size: 26 });
  readonly List_heroes = list(HeadCell, { columns: 3, rows: 2, gap: 2, rowGap: 10, empty: '没有空闲的武将' });
  readonly Button_close = closeButton();

  constructor() {
    super();
    const places = column(
      { height: HEIGHT, justify: 'between' },
      row({ gap: 24 }, label('今日修炼'), this.ProgressBar_time, this.Text_time),
      area(YARD, new Image('image/scenes/training.jpg'), this.List_slots.at({ left: 0, top: 0 })),
      row({ gap: 20 }, ...RULES.map(ruleOf)),
      row({ gap: 48 }, this.Button_start, this.Button_stop),
    );
    const detail = slip(
      { width: 580, height: HEIGHT, justify: 'between', padding: [24, 16] },
      this.Panel_hero,
      column({ gap: 12 }, this.Text_choose, this.List_heroes),
    );
    const page = row({ gap: 30, align: 'start' }, places, detail);
    this.compose(dimmed(), frame('修 炼', { padding: [112, 44, 40, 44] }, page, this.Button_close));
  }
}

REG('ui.UI_TraningUI', UI_TraningUI);
