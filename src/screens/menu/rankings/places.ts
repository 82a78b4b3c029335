/** A place in a ranking: the first three hang as paintings in the hall, all others stand below them as rows. */
import { loadItem } from '../../../app/resources/addresses';
import {
  area,
  type DisplayNode,
  ground,
  headFrame,
  Image,
  Layout,
  label,
  note,
  row,
  title,
} from '../../../engine/index';
import { SealMark } from '../../../things/SealMark';
import { rowSheet } from '../plates';

export interface RankedPlace {
  /** Number of the place, from 0. */
  index: number;
  own: boolean;
  name: string;
  level: string;
  head: string;
  hero?: { name: string; level: string; face: string; portrait: string; quality: number; see(): void };
  /** Name and amount of what is ranked. */
  value?: { name: string; amount: string };
}

export const LIST = { width: 1316, height: 832 };
const ROW = { width: LIST.width, height: 112 };
/** Margin of a row, which stands between the pillars. */
const EDGE = 22;

const face = (icon: Image, size: number) => headFrame({ icon, size });

/** A player from the fourth place on, with the hero or the value by which he is ranked. */
export class UI_AchievementListItemUI extends Layout {
  readonly Label_rank = label({ size: 52, color: 'lacquerLight' }).at({ centerX: 0, centerY: -2 });
  readonly Box_rank = area({ width: 112, height: ROW.height }, this.Label_rank);

  readonly image_playerhead = new Image();
  readonly image_playerhead_bg = face(this.image_playerhead, 88);
  readonly Label_box_playername = label({ size: 34, fit: 215 });
  readonly Label_player_level = note();
  readonly Box_player = area(
    { width: 420, height: ROW.height },
    this.image_playerhead_bg.at({ left: 0, centerY: -1 }),
    this.Label_box_playername.at({ left: 106, top: 14 }),
    this.Label_player_level.at({ left: 106, top: 60 }),
  );

  readonly image_hero = new Image();
  readonly image_hero_bg = face(this.image_hero, 88).at({ handCursor: true });
  readonly Label_box_heroname = label({ size: 34, fit: 220 });
  readonly Label_box_herolevel = note();
  readonly Box_hero = area(
    { width: 340, height: ROW.height },
    this.image_hero_bg.at({ left: 0, centerY: -1 }),
    this.Label_box_heroname.at({ left: 106, top: 14 }),
    this.Label_box_herolevel.at({ left: 106, top: 60 }),
  );

  readonly Label_powerType = note({ size: 30 });
  readonly Label_zhanli = label({ size: 48, color: 'seal', fit: 270 });
  readonly Box_power = area(
    { width: 460, height: ROW.height },
    this.Label_powerType.at({ right: 290, centerY: 0 }),
    this.Label_zhanli.at({ right: 0, centerY: 0 }),
  );

  readonly image_mine = new SealMark(60);
  private readonly back = rowSheet();
  private readonly sheet = area(
    { width: ROW.width - 2 * EDGE, height: ROW.height },
    this.back,
    this.Box_rank.at({ left: 0, top: 0 }),
    this.Box_player.at({ left: 112, top: 0 }),
    this.image_mine.at({ left: 444, centerY: 0 }),
    this.Box_hero.at({ left: 560, top: 0 }),
    this.Box_power.at({ right: 44, top: 0 }),
  );

  constructor() {
    super(ROW);
    this.compose(this.sheet.at({ left: EDGE, top: 0 }));
  }

  show({ index, own, name, level, head, hero, value }: RankedPlace): void {
    this.back.state = own ? 1 : 0;
    this.Label_rank.text = String(index + 1);
    this.image_playerhead.skin = head;
    this.Label_box_playername.text = name;
    this.Label_player_level.text = level;
    this.image_mine.show(own ? '我' : '');
    this.Box_hero.visible = !!hero;
    this.Box_power.visible = !!value;
    this.Label_powerType.at({ right: hero ? 200 : 290 }).text = value?.name ?? '';
    this.Label_zhanli.text = value?.amount ?? '';
    if (!hero) return;
    this.image_hero.skin = hero.face;
    this.image_hero_bg.quality = hero.quality;
    this.Label_box_heroname.text = hero.name;
    this.Label_box_herolevel.text = hero.level;
    this.image_hero_bg.onClick(null, hero.see);
  }
}

/** Sizes of the painted silk: the first place has a larger one between the two others. */
const SILKS = [
  { left: 424, width: 468, top: 28, height: 404, foot: 104, medal: 116, slip: [82, 84], sum: 54, name: 66 },
  { left: 0, width: 424, top: 50, height: 382, foot: 98, medal: 104, slip: [74, 78], sum: 46, name: 56 },
  { left: 892, width: 424, top: 50, height: 382, foot: 98, medal: 104, slip: [74, 78], sum: 46, name: 56 },
] as const;
export const PAINTINGS_HEIGHT = 444;
/** Height of a line of brush writing, for letters of size 1. */
const LINE = 1.2;
const NAME_MARGIN = 6;
type Silk = (typeof SILKS)[number];
/** Height of the picture. The silk goes on below it, and there the player stands. */
const pictureHeight = ({ height, foot }: Silk) => height - foot - 56;
/** Height by which the medal covers the slip with the name. */
const medalOverlap = ({ medal, slip }: Silk) => medal + 3 - slip[1];
const SIDE = 22;

/** Window in the silk for a picture, which fills it from the upper edge on. */
const clipPicture = (picture: DisplayNode) => {
  const window = area({}, picture);
  window.clip = true;
  return window;
};

/** Painting for one of the first three places. An empty one tells that the place is still to be won. */
export class Painting extends Layout {
  readonly image_rank = new Image();
  readonly image_playerhead = new Image();
  readonly image_playerhead_bg = face(this.image_playerhead, 82);
  readonly image_portrait = new Image();
  readonly image_hero_bg = clipPicture(this.image_portrait);
  readonly Label_box_playername = label({ size: 30 });
  readonly Label_player_level = note({ size: 26 });
  readonly Label_box_heroname = title({ color: 'ink', align: 'center' });
  readonly Label_box_herolevel = label({ size: 26, color: 'paper' });
  private readonly tag = row({ height: 34, padding: [0, 10] }, ground('plate'), this.Label_box_herolevel);
  readonly Label_powerType = note({ size: 26 });
  readonly Label_zhanli = label({ color: 'seal' });
  readonly image_mine = new SealMark(56);
  private readonly plan: Silk;
  private readonly silk: Image;
  private readonly slip: DisplayNode;
  private readonly free = label('虚位以待', { size: 34, color: 'inkSoft' });

  constructor(private readonly index: number) {
    const plan = SILKS[index]!;
    const { left, width, top, height, foot, medal, slip, sum, name } = plan;
    super({ width, height: 436 });
    this.plan = plan;
    const [sheet, from] = slip;
    const picture = pictureHeight(plan);
    const middle = top + height - 22 - foot / 2;
    this.silk = new Image(`image/menu/painting${index + 1}.png`);
    this.silk.states = 2;
    this.Label_box_heroname.fontSize = name;
    this.Label_zhanli.fontSize = sum;
    this.slip = area(
      { width: sheet, height: picture - foot / 2 },
      this.Label_box_heroname.at({ centerX: 0, centerY: medalOverlap(plan) / 2 }),
    );
    this.at({ left, top: 0 });
    this.compose(
      this.silk.at({ left: 0, top: 0 }),
      this.image_hero_bg.at({ top: top + 26, height: picture }),
      this.tag.at({ left: SIDE + sheet + 34, top: top + picture - 16 }),
      this.slip.at({ left: SIDE + 14, top: top + from }),
      this.image_rank.at({ left: SIDE - 3, top: top + 3, width: medal, height: medal }),
      this.image_playerhead_bg.at({ left: SIDE + 22, top: middle - 41 }),
      this.Label_box_playername.at({ top: middle - 39 }),
      this.Label_player_level.at({ top: middle + 4 }),
      this.Label_powerType.at({ right: SIDE + 28, top: middle - 42 }),
      this.Label_zhanli.at({ right: SIDE + 28, top: middle - 14 }),
      this.free.at({ centerX: 0, top: middle - 22 }),
      this.image_mine.at({ left: width - SIDE - 74, top: top + 30 }),
    );
  }

  show(place: RankedPlace | undefined): void {
    const { hero, value } = place ?? {};
    this.silk.state = hero ? 1 : 0;
    this.image_rank.skin = loadItem(`icon_1_${this.index + 1}`);
    this.free.visible = !place;
    this.image_hero_bg.visible = !!place;
    for (const node of [this.image_playerhead_bg, this.slip, this.tag]) node.visible = !!hero;
    this.image_mine.show(place?.own ? '我' : '');
    this.Label_box_playername.text = place?.name ?? '';
    this.Label_player_level.text = place?.level ?? '';
    this.Label_powerType.text = value?.name ?? '';
    this.Label_zhanli.text = value?.amount ?? '';
    const from = value ? { left: SIDE + (hero ? 116 : 32), centerX: null } : { left: null, centerX: 0 };
    for (const line of [this.Label_box_playername, this.Label_player_level]) line.at(from);
    if (!place) return;
    this.image_playerhead.skin = place.head;
    this.showPicture(place);
    if (hero) this.showHero(hero);
  }

  /** Shows the hero's portrait beside his name, or the player's own face in the middle. */
  private showPicture({ hero, head }: RankedPlace): void {
    const { width, slip } = this.plan;
    const picture = pictureHeight(this.plan);
    const inner = width - 2 * SIDE;
    const wide = hero ? inner - slip[0] - 40 : picture;
    this.image_portrait.skin = hero?.portrait ?? head;
    this.image_hero_bg.at({ left: SIDE + (hero ? slip[0] + 26 : (inner - picture) / 2), width: wide });
    this.image_portrait.at({ left: 0, top: 0, width: wide, height: hero ? wide * 1.4 : wide });
    this.image_hero_bg.mouseEnabled = !!hero;
  }

  private showHero(hero: NonNullable<RankedPlace['hero']>): void {
    // The name stands between the medal and the lower edge, so a longer one gets smaller letters.
    const signs = [...hero.name];
    const room = this.slip.layoutHeight - medalOverlap(this.plan) - 2 * NAME_MARGIN;
    this.Label_box_heroname.fontSize = Math.min(this.plan.name, room / signs.length / LINE);
    this.Label_box_heroname.text = signs.join('\n');
    this.Label_box_herolevel.text = hero.level;
    this.image_hero_bg.onClick(null, hero.see);
  }
}
