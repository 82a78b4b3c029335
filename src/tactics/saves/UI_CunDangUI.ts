/**
 * The layout for the ten places for saved campaigns. Saves appear as paintings of their battles on the wall, free
 * places as rolled scrolls on the shelf. The selected tab decides whether a tap loads or saves.
 */
import { REG } from '../../engine/base/registry';
import {
  Box,
  backdrop,
  closeButton,
  column,
  DisplayNode,
  header,
  Image,
  Layout,
  label,
  onPage,
  readableSize,
  rim,
  sideTab,
  type Text,
  theme,
  title,
} from '../../engine/index';
import { mix } from '../../engine/theme/mix';
import { ScrollPane } from '../../engine/widgets/ScrollPane';
import { GALLERY, PAINTING_RIM, PAINTINGS, ROLL } from '../../plans/battle';
import { CAMPAIGN_PLACES } from '../../state/sharedRules';
import { Glimpse } from '../Glimpse';
import { SRPGApp } from '../SRPGApp';

export interface SaveSlot {
  ID: number;
  /** Time and name of the save as sent by the server. Empty for a free place. */
  time: string;
}

/** Maximum number of saves for which the paintings are large. */
const FEW = 2;
const HANGING = {
  large: { across: 768, left: 56, down: 0, top: 78, seal: 68, words: { left: 92, size: 58, fit: 300 }, date: 29 },
  small: { across: 504, left: 70, down: 306, top: 62, seal: 40, words: { left: 48, size: 36, fit: 144 }, date: 22 },
} as const;
const PER_ROW = 3;
const FRAME = 8;
const { goldLight, ink, inkSoft, lacquer, paper, paperLine, seal } = theme.color;
const NICHE = mix(lacquer, ink, 0.55);
/** Title of a campaign that has no battle yet. */
const BEFORE_WARS = '尚未出战';
const YEAR = /^\d{4}-/;

/** Splits the server's text into the date and, if there is one, the name of the battle. */
function readTime(time: string): { war: number; name: string; date: string } {
  // The stages are loaded only on servers with the tactics mode.
  const stage = [...(SRPGApp.trData?.GkInfo ?? [])].find(([, { name }]) => time.includes(name));
  const name = stage?.[1].name ?? '';
  return {
    war: stage?.[0] ?? 0,
    name: name || (/^\d/.test(time) ? BEFORE_WARS : ''),
    date: time.replace(name, '').trim(),
  };
}

/** A picture of hills, for a save without a battle. */
function country({ width, height }: { width: number; height: number }): Box {
  const sheet = new Box().setSize(width, height);
  sheet.fill = paper;
  sheet.addChild(new Image('image/activities/hills.png').at({ left: 0, right: 0, bottom: 0, height: height / 2 }));
  return sheet;
}

/** A place for a save, with its number. */
export class SlotRow extends Layout {
  readonly Id = label();
  readonly Time = label();

  constructor(private readonly number: number) {
    super();
    this.name = 'Box_rank';
    this.Id.text = String(number);
    this.solid = true;
  }

  hang(size: keyof typeof PAINTINGS, time: string): void {
    const { width, height, picture } = PAINTINGS[size];
    const { seal: side, words, date } = HANGING[size];
    const { war, name, date: day } = readTime(time);
    const middle = 32 + picture.height + (height - picture.height - 58) / 2;
    const plate = new Box().setSize(side, side);
    plate.graphics
      .drawRoundRect(0, 0, side, side, 8, seal)
      .drawRoundRect(4, 4, side - 8, side - 8, 5, null, goldLight, 2);
    this.Id.set({ fontSize: side * 0.7, color: paper }).at({ centerX: 0, centerY: -1 });
    const dateText = size === 'small' ? day.replace(YEAR, '') : day;
    this.Time.set({ text: dateText, fontSize: readableSize(date), color: inkSoft });
    this.empty().setSize(width, height);
    this.compose(
      new Image(`image/gallery/${size}.png`).at({ x: -PAINTING_RIM.side, y: -PAINTING_RIM.top }),
      (war ? new Glimpse(picture.width, picture.height).show(war) : country(picture)).place(32, 32),
      plate.addChildren(this.Id).at({ x: 46, y: middle - side / 2 }),
      title(name, { size: words.size, color: 'ink', fit: words.fit }).at({
        x: 46 + words.left,
        y: middle - words.size * 0.62,
      }),
      this.Time.at({ right: 38, y: middle - readableSize(date) * 0.62 }),
    );
  }

  /** Shows a free place on the shelf. With `isInviting`, a text says that the player can save here. */
  lie(width: number, isWriting: boolean, isInviting: boolean): void {
    const { shelf } = GALLERY;
    const niche = new DisplayNode();
    niche.graphics
      .drawRoundRect(8, 26, width - 16, shelf - 52, 6, NICHE)
      .drawPath([11, shelf - 30, 11, 29, width - 11, 29], null, ink, 4);
    const roll = new Image('image/gallery/rolls.png').at({ centerX: 0, y: 46, alpha: isWriting ? 1 : 0.82 });
    roll.states = ROLL.looks;
    roll.state = this.number % ROLL.looks;
    const top = isInviting ? 112 : 122;
    this.Id.set({ fontSize: 34, color: isWriting ? goldLight : paperLine }).at({ centerX: 0, centerY: null, y: top });
    this.Time.set({ text: '', fontSize: 1 });
    this.empty().setSize(width, shelf);
    this.compose(
      niche,
      roll,
      this.Id,
      label(isInviting ? '写在这里' : '', { size: 24, color: 'goldLight' }).at({ centerX: 0, y: 152 }),
    );
  }

  private empty(): this {
    for (const label of [this.Id, this.Time]) label.removeSelf();
    this.destroyChildren();
    return this;
  }
}

/** The empty painting on the wall, which is visible until the first campaign is saved. */
function blankPainting(hint: Text): DisplayNode {
  const { width, height, picture } = PAINTINGS.large;
  const sheet = country(picture).addChildren(
    title('虚位以待', { size: 92, color: 'inkSoft' }).at({ centerX: 0, top: 78 }),
    label('打过的仗，存下来便挂在这里', { size: 34, color: 'inkSoft' }).at({ centerX: 0, top: 204 }),
  );
  return new DisplayNode()
    .setSize(width, height)
    .addChildren(
      new Image('image/gallery/large.png').at({ x: -PAINTING_RIM.side, y: -PAINTING_RIM.top }),
      sheet.at({ x: 32, y: 32 }),
      hint.at({ centerX: 0, bottom: 56 }),
    );
}

/** The wall and the shelf with all places. */
export class Gallery extends Layout {
  clickHandler: (index: number) => void = () => {};
  private readonly places = Array.from({ length: CAMPAIGN_PLACES }, (_, index) => new SlotRow(index));
  private readonly paintings = new DisplayNode();
  private readonly wall = new ScrollPane(this.paintings).setSize(GALLERY.width, GALLERY.wall);
  private readonly saveHint = label({ size: 36, color: 'seal' });
  private readonly blank = blankPainting(this.saveHint).at({ centerX: 0, y: HANGING.large.top, visible: false });
  private readonly shelf = new DisplayNode().at({ y: GALLERY.wall });
  private readonly fullHint = label('十处都已用上，再存便会盖过旧档', { size: 34, color: 'goldLight' });
  private slots: readonly SaveSlot[] = [];

  constructor() {
    super({ width: GALLERY.width, height: GALLERY.wall + GALLERY.shelf });
    const fullHint = this.fullHint.at({ centerX: 0, y: GALLERY.wall + GALLERY.shelf / 2 - 20, visible: false });
    this.compose(new Image('image/gallery/wall.jpg'), this.blank, this.wall, this.shelf, fullHint);
    for (const [index, slot] of this.places.entries()) slot.onClick(null, () => this.clickHandler(index));
  }

  get array(): readonly SaveSlot[] {
    return this.slots;
  }

  show(slots: readonly SaveSlot[], isWriting: boolean): void {
    this.slots = slots;
    const saves = slots.filter(({ time }) => time);
    const free = slots.filter(({ time }) => !time);
    this.blank.visible = !saves.length;
    this.saveHint.text = isWriting ? '点一卷空轴，便存在那里' : '先选「存档」，再点一卷空轴';
    this.fullHint.visible = !free.length;
    const size = saves.length > FEW ? 'small' : 'large';
    const { across, left, down, top } = HANGING[size];
    const start = saves.length === 1 ? (GALLERY.width - PAINTINGS.large.width) / 2 : left;
    const rows = Math.ceil(saves.length / PER_ROW);
    // A single row is centred on the wall.
    const first = size === 'small' && rows === 1 ? (GALLERY.wall - PAINTINGS.small.height) / 2 : top;
    saves.forEach(({ ID, time }, index) => {
      const slot = this.paintings.addChild(this.places[ID]!);
      slot.hang(size, time);
      slot.place(start + (index % PER_ROW) * across, first + Math.floor(index / PER_ROW) * down);
    });
    this.paintings.setSize(GALLERY.width, Math.max(GALLERY.wall, top + rows * down + PAINTING_RIM.bottom));
    free.forEach(({ ID }, index) => {
      const slot = this.shelf.addChild(this.places[ID]!);
      slot.lie(GALLERY.width / free.length, isWriting, isWriting && !index);
      slot.place((index * GALLERY.width) / free.length, 0);
    });
  }
}

export class UI_CunDangUI extends Layout {
  readonly List_achieve = new Gallery();
  readonly dudang = sideTab('读档');
  readonly cundang = sideTab('存档');
  readonly Button_close = closeButton();

  constructor() {
    super();
    const room = new DisplayNode().setSize(GALLERY.width + FRAME * 2, GALLERY.wall + GALLERY.shelf + FRAME * 2);
    const { layoutWidth: width } = room;
    room.addChildren(
      this.List_achieve.place(FRAME, FRAME),
      rim(),
      column({ gap: 12 }, this.dudang, this.cundang).at({ x: width - 12, y: 60 }),
    );
    this.compose(backdrop('study'), room.at({ ...onPage(72, 144) }), header('存 档', this.Button_close));
  }
}

REG('ui.UI_CunDangUI', UI_CunDangUI);
