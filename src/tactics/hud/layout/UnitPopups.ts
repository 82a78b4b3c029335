/** The windows above the unit's bar: abilities and gear, or effects and states with a description. */
import {
  column,
  type DisplayNode,
  divider,
  grid,
  ground,
  Image,
  Layout,
  label,
  list,
  note,
  progress,
  row,
  slip,
} from '../../../engine/index';
import { ThingCell } from '../../../things/ThingCell';

const MOST = 200;

/** A hero's own ability: its name, and its value on a bar. */
export class AbilityRow extends Layout {
  readonly Text_base = label({ size: 28 });
  readonly ProgressBar_hp = progress('gold', { width: 220, height: 32, max: MOST });

  constructor() {
    super({ width: 300, height: 36 });
    this.compose(this.Text_base.at({ left: 0, centerY: 0 }), this.ProgressBar_hp.at({ right: 0, centerY: 0 }));
  }
}

/** An ability with its value in this battle: "攻击 120(+15)". */
export class ValueRow extends Layout {
  readonly Text_base = label({ size: 28 });
  readonly Text_number_hp = label({ size: 28 });
  readonly Text_number_hp_Symbol = label({ size: 28 });
  readonly Text_number_hp_includeState = label({ size: 28 });

  constructor() {
    super({ width: 250, height: 36 });
    this.compose(
      this.Text_base.at({ left: 0, centerY: 0 }),
      row({ gap: 2 }, this.Text_number_hp, this.Text_number_hp_Symbol, this.Text_number_hp_includeState).at({
        left: 90,
        centerY: 0,
      }),
    );
  }
}

/** The name of an effect or a state. */
export class NameRow extends Layout {
  readonly image_bg = ground('row', 1);
  readonly image_Icon = new Image().at({ width: 42, height: 42 });
  readonly Text_base = label({ size: 28 });

  constructor() {
    super({ width: 270, height: 54 });
    this.compose(this.image_bg, row({ gap: 12 }, this.image_Icon, this.Text_base).at({ left: 10, centerY: 0 }));
  }
}
const names = () => list(NameRow, { rows: 5, gap: 4, scroll: 'arrows', select: true, fit: true });
const none = (words: string) => note(words, { size: 28, height: 54 });
/** A column below a heading. */
const part = (name: string, width: number, ...shown: readonly DisplayNode[]) =>
  column({ gap: 14, width, align: 'start' }, label(name, { size: 30, color: 'seal' }), divider(), ...shown);

const slot = (number: number) =>
  new ThingCell({ size: 112, name: false, tap: false, glow: true, names: { picture: `image_weapon_0${number}` } });

const GAP = 8;

/** Has the same size as the bar and covers it. The windows are above it. */
export class UnitPopups extends Layout {
  readonly List_base = list(AbilityRow, { rows: 5, gap: 12, scroll: 'off' });
  readonly List_fight = list(ValueRow, { rows: 6, gap: 6, scroll: 'off' });
  /** Slots for gear, in the order in which units store it. */
  readonly slots = [1, 2, 3, 4, 5, 6].map(slot);
  readonly Panel_equip = grid({ columns: 3, gap: 14 }, ...this.slots);
  readonly image_bg1 = slip(
    { padding: [24, 34, 30, 34] },
    row(
      { gap: 44, align: 'start' },
      part('才能', 300, this.List_base),
      part('战力', 250, this.List_fight),
      part('装备', 364, this.Panel_equip),
    ),
  );

  readonly List_skill_general = names();
  readonly List_status_general = names();
  readonly Text_noSkill = none('没有特效');
  readonly Text_noStatus = none('一切如常');
  readonly image_bg3 = slip(
    { padding: [24, 32, 24, 32] },
    row(
      { gap: 24, align: 'start' },
      part('特效', 270, this.List_skill_general, this.Text_noSkill),
      part('状态', 270, this.List_status_general, this.Text_noStatus),
    ),
  );

  /** The description of the selected effect or state. */
  readonly image_Icon = new Image().at({ width: 56, height: 56 });
  readonly Text_name = label({ size: 32 });
  readonly Text_detial = note({ size: 26, width: 400, leading: 8 });
  readonly skill_detail = slip(
    { padding: 32, gap: 14, align: 'start' },
    row({ gap: 16 }, this.image_Icon, this.Text_name),
    divider(),
    this.Text_detial,
  );

  constructor(height: number) {
    super({ height });
    this.mouseThrough = true;
    const above = height + GAP;
    this.compose(
      this.image_bg1.at({ left: 12, bottom: above }),
      this.image_bg3.at({ left: 600, bottom: above }),
      this.skill_detail.at({ x: 600 }),
    );
  }

  /** Places the description above the lists, whose height depends on the number of entries. */
  standDetail(x: number): void {
    this.skill_detail.x = x;
    this.skill_detail.bottom = this.layoutHeight + this.image_bg3.layoutHeight + 2 * GAP;
  }
}
