/** Panel about one hero before a battle: who he is, how strong he is, and what he wears. */
import {
  area,
  column,
  divider,
  grid,
  headFrame,
  Image,
  itemFrame,
  Layout,
  label,
  note,
  progress,
  row,
  smallButton,
  title,
} from '../../engine/index';
import { addGlow } from '../../things/addGlow';

const SIZE = { width: 470, height: 708 };
const SLOT = 112;

const value = () => label({ size: 28 });
const namedValue = (words: string, value: ReturnType<typeof label>) =>
  area(
    { width: 224, height: 40 },
    note(words, { size: 26 }).at({ left: 4, centerY: 0 }),
    value.at({ left: 86, centerY: 0 }),
  );
const slot = () => {
  const frame = itemFrame({ size: SLOT }).at({ handCursor: true });
  addGlow(frame, SLOT / 2, SLOT / 2, SLOT / 132);
  return frame;
};

export class HeroDetails extends Layout {
  readonly Image_equipIcon = new Image();
  readonly Text_name_1 = label({ size: 40 });
  readonly Text_attr = value();
  readonly job = value();
  readonly grade = value();
  readonly attributeButton = smallButton('详 情', { width: 110, height: 60 });

  readonly exp = progress('green', { width: 298, height: 34 });
  readonly Text_HP = value();
  readonly Text_MP = value();
  readonly Text_attack = value();
  readonly Text_def = value();
  readonly Text_spirit = value();
  readonly Text_agile = value();
  readonly Text_Crit = value();
  readonly Text_speed = value();

  readonly slots = [slot(), slot(), slot(), slot(), slot(), slot()];

  constructor() {
    super(SIZE);
    const who = column(
      { gap: 2, align: 'start' },
      this.Text_name_1,
      row({ gap: 4 }, note('等级：', { size: 26 }), this.Text_attr),
      row({ gap: 4 }, note('职业：', { size: 26 }), this.job),
      row({ gap: 4 }, note('品阶：', { size: 26 }), this.grade),
    );
    const head = area(
      { width: SIZE.width, height: 170 },
      headFrame({ icon: this.Image_equipIcon, size: 150 }).at({ left: 0, top: 8 }),
      who.at({ left: 174, top: 0 }),
      this.attributeButton.at({ right: 0, bottom: 4 }),
    );
    const values = grid(
      { columns: 2, gap: 18, rowGap: 4 },
      namedValue('生命：', this.Text_HP),
      namedValue('法力：', this.Text_MP),
      namedValue('攻击：', this.Text_attack),
      namedValue('精神：', this.Text_spirit),
      namedValue('防御：', this.Text_def),
      namedValue('爆发：', this.Text_agile),
      namedValue('士气：', this.Text_Crit),
      namedValue('移动：', this.Text_speed),
    );
    const heading = (words: string) => title(words, { size: 36, color: 'seal' });
    this.compose(
      column(
        { gap: 12, width: SIZE.width, align: 'start' },
        head,
        divider(),
        row({ gap: 12 }, heading('属性'), note('经验：', { size: 26 }), this.exp),
        values,
        divider(),
        row({ gap: 18, align: 'start' }, heading('装备'), grid({ columns: 3, gap: 12 }, ...this.slots)),
      ).at({ left: 0, top: 0 }),
    );
  }
}
