/** Grounds of screens: framed paper, lacquer popups, plates, bars and lines. */
import { DisplayNode } from '../display/DisplayNode';
import { stageSize } from '../display/stageSize';
import type { Texture } from '../display/Texture';
import { type Child, column, type Flow, type FlowOptions, nodes, row, split, stretch } from '../layout/flow';
import { loader } from '../loader/loader';
import type { Text } from '../text/Text';
import { Box } from '../widgets/Box';
import { Image } from '../widgets/Image';
import { CloseButton } from './buttons';
import type { PartName } from './parts';
import { dressed } from './pictures';
import { type Color, colorOf, label, title } from './texts';
import { theme } from './theme';

const STRETCHED = { left: 0, right: 0, top: 0, bottom: 0 };
/** The stage that screens are laid out for. */
const USUAL = { width: 1920, height: 1080 };
/** Size of the pictures that screens bring for their background. */
const SCENERY = { width: 2400, height: 1710 };
const TITLE_BAR = 84;
const HEADER = 108;
/** Lacquer over the whole height. */
const ALL = Number.POSITIVE_INFINITY;
/** Grounds end under their frame, whose own edge is round. */
const EDGE = 4;
/** Sheets with this much paper end in a landscape, which few rows leave free. */
const LARGE = { width: 560, height: 420 };

interface GroundLook {
  paper?: 'paper' | 'paperDeep';
  /** Height of the lacquer at the top, over the paper, and its colour. */
  lacquer?: number;
  color?: string;
  /** Distance from the node's edge to the end of the ground. */
  edge?: number;
  /** True: hills at its foot, when it is large. */
  hills?: boolean;
}

/** Repeats paper and the cloud scrolls of lacquer over an area, and draws a part of the theme over that. */
class Ground extends Image {
  private readonly look: Required<GroundLook>;
  private paper: Texture | null = null;
  private clouds: Texture | null = null;
  private wash: Texture | null = null;

  constructor(look: GroundLook) {
    super();
    this.look = { paper: 'paper', lacquer: 0, color: theme.color.lacquer, edge: 0, hills: false, ...look };
    if (this.look.lacquer < ALL) this.bring('paper', this.look.paper);
    if (this.look.lacquer) this.bring('clouds', 'clouds');
    if (this.look.hills) this.bring('wash', 'wash');
  }

  private bring(field: 'paper' | 'clouds' | 'wash', name: string): void {
    loader.withImage(`theme/${name}.png`, (texture) => {
      this[field] = texture;
      this.drawGround();
    });
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.drawGround();
  }

  private drawGround(): void {
    const { lacquer, color, edge } = this.look;
    const [width, height] = [this.layoutWidth - edge * 2, this.layoutHeight - edge * 2];
    if (width <= 0 || height <= 0 || this.destroyed) return;
    const list = this.graphics.clear();
    const bar = Math.min(lacquer - edge, height);
    if (bar < height) list.drawPattern(this.paper, edge, edge, width, height, edge && 8);
    if (this.wash && width > LARGE.width && height - bar > LARGE.height) {
      const { width: whole, height: high } = this.wash;
      const shown = Math.min(width, whole);
      list.drawImage(this.wash.part(whole - shown, 0, shown, high), edge, edge + height - high, width, high);
    }
    if (bar <= 0) return;
    list.drawRoundRect(edge, edge, width, bar, edge && 6, color);
    list.drawPattern(this.clouds, edge, edge, width, bar);
    if (bar < height) list.drawRect(edge, edge + bar, width, 2, theme.color.gold);
  }
}

/** A part of the theme behind everything else in a node: `ground('row')`. */
export const ground = (name: PartName, state = 0): Image => dressed(new Image(), name, state).at(STRETCHED);

/** The frame of a panel once more, over pictures that reach up to it and would cover its corners. */
export const rim = (): Image => ground('frame').at({ mouseEnabled: false });

/** The title of a panel: a text that the screen names, or just its words. */
function heading(name: string | Text, size: number): Text {
  const words = typeof name === 'string' ? title(name) : name;
  words.fontSize = size;
  return words;
}

type SheetParts = readonly (Partial<FlowOptions> | Child)[];

/** A column of children on a ground, which presses don't go through. */
function sheet(back: Image, usual: Partial<FlowOptions>, parts: SheetParts): Flow {
  const [options, children] = split<FlowOptions>(parts);
  const made = column({ ...usual, ...options }, back.at(STRETCHED), ...children);
  made.solid = true;
  return made;
}

/**
 * A framed panel with its title: `frame('兑换', { width: 600 }, this.List_offers, closeButton())`. It is as large as its
 * content needs unless it is given a size.
 */
export function frame(name: string | Text, ...parts: SheetParts): Flow {
  const back = dressed(
    new Ground({ lacquer: TITLE_BAR, color: theme.color.lacquerLight, edge: EDGE, hills: true }),
    'frame',
  );
  const made = sheet(back, { padding: [104, 24, 26, 24] }, parts);
  made.addChildAt(heading(name, 56).at({ centerX: 0, top: 9 }), 1);
  return made;
}

/** The same without a title. */
export const paper = (...parts: SheetParts): Flow =>
  sheet(dressed(new Ground({ edge: EDGE, hills: true }), 'frame'), { padding: 48 }, parts);

/** The same with plain corners, for what is small. */
export const slip = (...parts: SheetParts): Flow =>
  sheet(dressed(new Ground({ edge: EDGE }), 'frameSlim'), { padding: 30 }, parts);

/** A small popup on lacquer, with light texts. */
export const darkPanel = (...parts: SheetParts): Flow =>
  sheet(dressed(new Ground({ lacquer: ALL, edge: EDGE }), 'frameSlim'), { padding: 30 }, parts);

/** Place of the button that closes a page: always the same. */
const PAGE_END = { right: 48, top: 18 };

/** The bar at the top of a screen that fills the stage, with the button that closes it at its end. */
export function header(name: string | Text, ...children: readonly Child[]): DisplayNode {
  for (const child of children) if (child instanceof CloseButton) child.at(PAGE_END);
  const back = new Ground({ lacquer: ALL }).at(STRETCHED);
  const line = new Box().at({ left: 0, right: 0, bottom: 0, height: 2 });
  line.fill = theme.color.gold;
  const bar = new DisplayNode().at({ left: 0, right: 0, top: 0, height: HEADER, solid: true });
  return bar.addChildren(back, line, heading(name, 68).at({ left: 60, centerY: 2 }), ...nodes(children));
}

/** Lacquer across a panel, between two thin lines of gold, for the figure that the panel is about. */
export function lacquerBand(width: number, height: number, ...children: readonly Child[]): DisplayNode {
  const lines = [{ top: 0 }, { bottom: 0 }].map((edge) => {
    const line = new Box().at({ left: 0, right: 0, height: 2, ...edge });
    line.fill = theme.color.gold;
    return line;
  });
  const band = new DisplayNode().setSize(width, height);
  return band.addChildren(new Ground({ lacquer: ALL }).at(STRETCHED), ...lines, ...nodes(children));
}

/**
 * Places a part of a screen with a header: given for the usual stage, and as far from the middle on a larger one.
 */
export const onPage = (left: number, top: number) => ({
  left: left + (stageSize.width - USUAL.width) / 2,
  top: top + (stageSize.height - USUAL.height) / 2,
});

/** Darkens everything beneath a popup and keeps presses from it. */
export function dimmed(alpha = 0.6): Box {
  const shade = new Box().at({ ...STRETCHED, solid: true });
  shade.fill = `rgba(42,28,20,${alpha})`;
  return shade;
}

/**
 * Background of a screen that fills the stage: plain paper, or hills in the tone of what the page shows. The morning goes
 * with scenes by day, autumn with its fields, dusk with magic, and the hall with rooms of wood and lacquer.
 */
export function backdrop(view: 'night' | 'morning' | 'autumn' | 'dusk' | 'hall' | 'paper' = 'night'): Image {
  if (view === 'paper') return new Ground({ paper: 'paperDeep' }).at({ ...STRETCHED, solid: true });
  const hills = new Image(`theme/${view}.png`).at({ centerX: 0, centerY: 0, width: 1920, height: 1080, solid: true });
  return hills.scale(Math.max(stageSize.width / 1920, stageSize.height / 1080));
}

/** A picture of the screen's own in the middle of the stage; on a taller one it goes on in the colours of its edges. */
export function scenery(address: string, above: string, below: string): Box {
  const back = new Box().at({ ...STRETCHED, solid: true });
  back.fill = above;
  const ground = new Box().at({ left: 0, right: 0, bottom: 0, height: stageSize.height / 2 });
  ground.fill = below;
  const size = { width: Math.max(SCENERY.width, stageSize.width), height: SCENERY.height };
  return back.addChildren(ground, new Image(address).at({ ...size, centerX: 0, centerY: 0 }));
}

/** A thin line across a column. */
export function divider(color: Color = 'paperLine'): Box {
  const line = new Box().at({ height: 2 });
  line.fill = colorOf(color);
  return stretch(line);
}

/** A hint beneath a panel at what can be done, on a plate that keeps it readable over any page. */
export const hint = (text: string): Flow =>
  row({ padding: [10, 36] }, ground('pill'), label(text, { color: 'goldLight', size: 28 }));

/** The plate that a short message slides in on. */
export const toastPlate = (...children: readonly Child[]): Flow =>
  row({ width: 576, height: 72, gap: 0, justify: 'center' }, ground('toast'), ...children);
