/** The text window: standard measures, opening and closing, escape codes, and the drawing of actors and items. */
import type { DisplayNode } from '../../engine/DisplayNode';
import { stageSize } from '../../engine/stageSize';
import { LINE_HEIGHT } from '../../engine/text/textLayout';
import { theme } from '../../engine/theme/theme';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { ImageManager } from '../resources/ImageManager';
import { GameSprite } from '../scene/GameSprite';
import { actorName, convertEscapeCharacters, ESCAPE, getRichText, isRichText, partyMemberName } from './escapeCodes';
import { TextManager } from './TextManager';
import { WindowFrame } from './WindowFrame';

export interface TextState {
  text: string;
  /** Place of the next character. */
  index: number;
  x: number;
  y: number;
  /** Where a new line starts. */
  left: number;
  height: number;
}

type Align = 'left' | 'center' | 'right';

/** What the drawing operations read of a hero. */
interface DrawnActor {
  name(): string;
  nickname(): string;
  _level: number;
  hp: number;
  mhp: number;
  mp: number;
  mmp: number;
  tp: number;
  hpRate(): number;
  mpRate(): number;
  tpRate(): number;
  isDead(): boolean;
  isDying(): boolean;
  currentClass(): { name: string };
  allIcons(): number[];
  characterName(): string;
  characterIndex(): number;
  faceName(): string;
  faceIndex(): number;
}

const OPENING_STEP = 32;
export const PLAIN_LINE = 50;
const FONT_STEP = 12;
const OUTLINE = 3;
const TEXT_COLOR = '#000000';

export class Window_Base extends WindowFrame {
  static readonly _iconWidth = 32;
  static readonly _iconHeight = 32;
  static readonly _faceWidth = 190;
  static readonly _faceHeight = 190;

  _opening = false;
  _closing = false;
  _dimmerSprite: GameSprite | null = null;
  fontSize = 40;
  /** Room for a line of a text with colours. */
  protected richTextWidth = 800;
  private hasPaper = false;

  override init(): this {
    this.updatePadding();
    this.updateBackOpacity();
    this.updateTone();
    this.createContents();
    this._opening = false;
    this._closing = false;
    this._dimmerSprite = null;
    return this;
  }

  lineHeight(): number {
    return 60;
  }
  standardFontFace(): string {
    if (GameDataManager.isChinese()) return 'SimHei, Heiti TC, sans-serif';
    return GameDataManager.isKorean() ? 'Dotum, AppleGothic, sans-serif' : 'GameFont';
  }
  standardFontSize(): number {
    return 28;
  }
  standardPadding(): number {
    return 18;
  }
  textPadding(): number {
    return 6;
  }
  standardBackOpacity(): number {
    return 192;
  }
  translucentOpacity(): number {
    return 160;
  }

  updatePadding(): void {
    this.padding = this.standardPadding();
  }
  updateBackOpacity(): void {
    this.backOpacity = this.standardBackOpacity();
  }
  updateTone(): void {
    const [red = 0, green = 0, blue = 0] = GameDataManager.windowTone() ?? [];
    this.setTone(red, green, blue);
  }
  createContents(): void {
    this.resetFontSettings();
  }

  contentsWidth(): number {
    return this.width - this.standardPadding() * 2;
  }
  contentsHeight(): number {
    return this.height - this.standardPadding() * 2;
  }
  fittingHeight(numLines: number): number {
    return numLines * this.lineHeight() + this.standardPadding() * 2;
  }

  override update(): void {
    super.update();
    this.updateTone();
    this.updateOpen();
    this.updateClose();
    this.updateBackgroundDimmer();
  }

  updateOpen(): void {
    if (!this._opening) return;
    this.openness += OPENING_STEP;
    if (this.isOpen()) this._opening = false;
  }

  updateClose(): void {
    if (!this._closing) return;
    this.openness -= OPENING_STEP;
    if (this.isClosed()) this._closing = false;
  }

  open(): void {
    if (!this.isOpen()) this._opening = true;
    this._closing = false;
  }

  close(): void {
    if (!this.isClosed()) this._closing = true;
    this._opening = false;
  }

  isOpening(): boolean {
    return this._opening;
  }
  isClosing(): boolean {
    return this._closing;
  }
  show(): void {
    this.visible = true;
  }
  hide(): void {
    this.visible = false;
  }
  activate(): void {
    this.active = true;
  }
  deactivate(): void {
    this.active = false;
  }

  // ---------------------------------------------------------------- colours

  textColor(_code: number): string {
    return TEXT_COLOR;
  }
  normalColor = () => this.textColor(0);
  systemColor = () => this.textColor(16);
  crisisColor = () => this.textColor(17);
  deathColor = () => this.textColor(18);
  gaugeBackColor = () => this.textColor(19);
  hpGaugeColor1 = () => this.textColor(20);
  hpGaugeColor2 = () => this.textColor(21);
  mpGaugeColor1 = () => this.textColor(22);
  mpGaugeColor2 = () => this.textColor(23);
  mpCostColor = () => this.textColor(23);
  powerUpColor = () => this.textColor(24);
  powerDownColor = () => this.textColor(25);
  tpGaugeColor1 = () => this.textColor(28);
  tpGaugeColor2 = () => this.textColor(29);
  tpCostColor = () => this.textColor(29);
  pendingColor = () => TEXT_COLOR;
  dimColor1 = () => 'rgba(0, 0, 0, 0.6)';
  dimColor2 = () => 'rgba(0, 0, 0, 0)';

  /** Lays a paper panel under the window, which is written on in ink as long as it shows. */
  protected layPaper(paper: DisplayNode): void {
    this._windowFrameSprite.addChild(paper);
    this.hasPaper = true;
  }
  protected get onPaper(): boolean {
    return this.hasPaper && this.opacity > 0;
  }

  /** Plain text has one colour; others come from the codes of a rich text. */
  changeTextColor(_color: string): void {}
  changePaintOpacity(_enabled: boolean): void {}

  hpColor(actor: DrawnActor): string {
    if (actor.isDead()) return this.deathColor();
    return actor.isDying() ? this.crisisColor() : this.normalColor();
  }
  mpColor(_actor: DrawnActor): string {
    return this.normalColor();
  }
  tpColor(_actor: DrawnActor): string {
    return this.normalColor();
  }
  paramchangeTextColor(change: number): string {
    if (change === 0) return this.normalColor();
    return change > 0 ? this.powerUpColor() : this.powerDownColor();
  }

  resetFontSettings(): void {
    this.fontSize = this.standardFontSize();
    this.resetTextColor();
  }
  resetTextColor(): void {
    this.changeTextColor(this.normalColor());
  }

  // ---------------------------------------------------------------- texts with escape codes

  convertEscapeCharacters = convertEscapeCharacters;
  actorName = actorName;
  partyMemberName = partyMemberName;
  isRichText = isRichText;
  getRichText = getRichText;

  /** Shows a text with its codes and tells how far the pen moved. */
  drawTextEx(text: string, x: number, y: number, font: string | null = null, fontSize: number | null = null): number {
    if (!text) return 0;
    const state: TextState = { index: 0, x, y, left: x, height: 0, text: this.convertEscapeCharacters(text) };
    state.height = this.calcTextHeight(state, false);
    this.resetFontSettings();
    if (font && fontSize) while (state.index < state.text.length) this.processCharacter(state, font, fontSize);
    return state.x - x;
  }

  /** One unit: a character, a line break, a page break or a whole code. */
  processCharacter(state: TextState, font = theme.font.text, fontSize = 40): void {
    const char = state.text[state.index];
    if (char === '\n') this.processNewLine(state);
    else if (char === '\f') this.processNewPage(state);
    else if (char === ESCAPE) this.processEscapeCharacter(this.obtainEscapeCode(state), state);
    else this.processNormalCharacter(state, font, fontSize);
  }

  processNormalCharacter(state: TextState, font = theme.font.text, fontSize = 40): void {
    const char = String.fromCodePoint(state.text.codePointAt(state.index)!);
    state.index += char.length;
    if (this.isRichText(state.text)) {
      const text = this._windowContentsText;
      const markup = this.getRichText(state.text.slice(0, state.index), fontSize, this.onPaper);
      const stroke = this.onPaper ? 0 : OUTLINE;
      text.set({ text: markup, fontSize, font, wordWrap: true, stroke, strokeColor: theme.color.ink });
      text.setSize(this.richTextWidth, null).place(state.x, state.y);
      return;
    }
    if (char === ' ') return;
    this.writeLetter(char, state.x, state.y, `${fontSize}px ${font}`, fontSize);
    state.x += fontSize;
  }

  /** Every letter stands in the middle of a cell; without paper it casts a shadow, so that it can be read anywhere. */
  private writeLetter(char: string, x: number, y: number, font: string, cell: number): void {
    const { graphics } = this._windowContentsSprite;
    const middle = x + cell / 2;
    const { ink } = theme.color;
    if (!this.onPaper) graphics.drawText(char, middle + OUTLINE, y + OUTLINE, font, ink, 'center');
    graphics.drawText(char, middle, y, font, this.onPaper ? ink : '#ffffff', 'center');
  }

  processNewLine(state: TextState): void {
    state.x = state.left;
    if (!this.isRichText(state.text)) state.y += PLAIN_LINE;
    state.height = this.calcTextHeight(state, false);
    state.index += 1;
  }

  processNewPage(state: TextState): void {
    state.index += 1;
  }

  obtainEscapeCode(state: TextState): string {
    state.index += 1;
    const code = /^([$.|^!><{}\\]|[A-Z]+)/i.exec(state.text.slice(state.index))?.[0] ?? '';
    state.index += code.length;
    return code.toUpperCase();
  }

  obtainEscapeParam(state: TextState): number | '' {
    const parameter = /^\[\d+\]/.exec(state.text.slice(state.index))?.[0];
    if (!parameter) return '';
    state.index += parameter.length;
    return Number(parameter.slice(1, -1));
  }

  processEscapeCharacter(code: string, state: TextState): void {
    if (code === 'C') this.changeTextColor(this.textColor(Number(this.obtainEscapeParam(state))));
    else if (code === 'I') this.processDrawIcon(Number(this.obtainEscapeParam(state)), state);
    else if (code === '{') this.makeFontBigger();
    else if (code === '}') this.makeFontSmaller();
  }

  processDrawIcon(iconIndex: number, state: TextState): void {
    this.drawIcon(iconIndex, state.x + 2, state.y + 2);
    state.x += Window_Base._iconWidth + 4;
  }

  makeFontBigger(): void {
    if (this.fontSize <= 96) this.fontSize += FONT_STEP;
  }
  makeFontSmaller(): void {
    if (this.fontSize >= 24) this.fontSize -= FONT_STEP;
  }

  /** Height of the line at the pen, or of all lines from there on: each takes its largest letters and 8 pixels. */
  calcTextHeight(state: TextState, all: boolean): number {
    const before = this.fontSize;
    const lines = state.text.slice(state.index).split('\n');
    let height = 0;
    for (const line of all ? lines : lines.slice(0, 1)) {
      let largest = this.fontSize;
      for (const [code] of line.matchAll(/\x1b[{}]/g)) {
        if (code === `${ESCAPE}{`) this.makeFontBigger();
        else this.makeFontSmaller();
        largest = Math.max(largest, this.fontSize);
      }
      height += largest + 8;
    }
    this.fontSize = before;
    return height;
  }

  /** Texts are not measured here. */
  textWidth(_text: string): number {
    return 0;
  }

  /** One text in a line of the contents. */
  drawText(text: string | number, x: number, y: number, width = 0, align: Align = 'left'): void {
    const { fontSize } = this;
    const at = { left: x, center: x + width / 2, right: x + width }[align];
    const top = y + (this.lineHeight() - fontSize * LINE_HEIGHT) / 2;
    const font = `${fontSize}px ${theme.font.text}`;
    const color = this.onPaper ? theme.color.ink : '#ffffff';
    this._windowContentsSprite.graphics.drawText(String(text), at, top, font, color, align);
  }

  // ---------------------------------------------------------------- heroes, items and money

  drawIcon(_iconIndex: number, _x: number, _y: number): void {}
  drawFace(_name: string, _index: number, _x: number, _y: number, _width?: number, _height?: number): void {}
  drawCharacter(_name: string, _index: number, _x: number, _y: number): void {}
  drawGauge(_x: number, _y: number, _width: number, _rate: number, _color1: string, _color2: string): void {}

  drawActorCharacter(actor: DrawnActor, x: number, y: number): void {
    this.drawCharacter(actor.characterName(), actor.characterIndex(), x, y);
  }
  drawActorFace(actor: DrawnActor, x: number, y: number, width?: number, height?: number): void {
    this.drawFace(actor.faceName(), actor.faceIndex(), x, y, width, height);
  }
  drawActorName(actor: DrawnActor, x: number, y: number, width = 168): void {
    this.changeTextColor(this.hpColor(actor));
    this.drawText(actor.name(), x, y, width);
  }
  drawMessageActorName(name: string, x: number, y: number, width = 168): void {
    this.drawText(name, x, y, width);
  }
  drawActorClass(actor: DrawnActor, x: number, y: number, width = 168): void {
    this.resetTextColor();
    this.drawText(actor.currentClass().name, x, y, width);
  }
  drawActorNickname(actor: DrawnActor, x: number, y: number, width = 270): void {
    this.resetTextColor();
    this.drawText(actor.nickname(), x, y, width);
  }
  drawActorLevel(actor: DrawnActor, x: number, y: number): void {
    this.changeTextColor(this.systemColor());
    this.drawText(TextManager.levelA, x, y, 48);
    this.resetTextColor();
    this.drawText(actor._level, x + 84, y, 36, 'right');
  }
  drawActorIcons(actor: DrawnActor, x: number, y: number, width = 144): void {
    const size = Window_Base._iconWidth;
    const icons = actor.allIcons().slice(0, Math.floor(width / size));
    icons.forEach((icon, index) => this.drawIcon(icon, x + size * index, y + 2));
  }

  drawActorHp(actor: DrawnActor, x: number, y: number, width = 168): void {
    this.drawGauge(x, y, width, actor.hpRate(), this.hpGaugeColor1(), this.hpGaugeColor2());
    this.changeTextColor(this.systemColor());
    this.drawText(TextManager.hpA, x, y, 44);
    this.drawCurrentAndMax(actor.hp, actor.mhp, x, y, width, this.hpColor(actor), this.normalColor());
  }
  drawActorMp(actor: DrawnActor, x: number, y: number, width = 186): void {
    this.drawGauge(x, y, width, actor.mpRate(), this.mpGaugeColor1(), this.mpGaugeColor2());
    this.changeTextColor(this.systemColor());
    this.drawText(TextManager.mpA, x, y, 44);
    this.drawCurrentAndMax(actor.mp, actor.mmp, x, y, width, this.mpColor(actor), this.normalColor());
  }
  drawActorTp(actor: DrawnActor, x: number, y: number, width = 96): void {
    this.drawGauge(x, y, width, actor.tpRate(), this.tpGaugeColor1(), this.tpGaugeColor2());
    this.changeTextColor(this.systemColor());
    this.drawText(TextManager.tpA, x, y, 44);
    this.changeTextColor(this.tpColor(actor));
    this.drawText(actor.tp, x + width - 64, y, 64, 'right');
  }

  drawActorSimpleStatus(actor: DrawnActor, x: number, y: number, width: number): void {
    const line = this.lineHeight();
    const beside = x + 180;
    const rest = Math.min(200, width - 180 - this.textPadding());
    this.drawActorName(actor, x, y);
    this.drawActorLevel(actor, x, y + line);
    this.drawActorIcons(actor, x, y + line * 2);
    this.drawActorClass(actor, beside, y);
    this.drawActorHp(actor, beside, y + line, rest);
    this.drawActorMp(actor, beside, y + line * 2, rest);
  }

  drawItemName(item: { name: string; iconIndex?: number } | null | undefined, x: number, y: number, width = 312): void {
    if (!item) return;
    const icon = Window_Base._iconWidth + 4;
    this.resetTextColor();
    this.drawIcon(item.iconIndex ?? 0, x + 2, y + 2);
    this.drawText(item.name, x + icon, y, width - icon);
  }

  drawCurrencyValue(value: number, unit: string, x: number, y: number, width: number): void {
    const unitWidth = Math.min(80, this.textWidth(unit));
    this.resetTextColor();
    this.drawText(value, x, y, width - unitWidth - 6, 'right');
    this.changeTextColor(this.systemColor());
    this.drawText(unit, x + width - unitWidth, y, unitWidth, 'right');
  }

  drawCurrentAndMax(
    current: number,
    max: number,
    x: number,
    y: number,
    width: number,
    color1: string,
    color2: string,
  ): void {
    const valueWidth = this.textWidth('0000');
    const slashWidth = this.textWidth('/');
    const maxAt = x + width - valueWidth;
    const slashAt = maxAt - slashWidth;
    const currentAt = slashAt - valueWidth;
    this.changeTextColor(color1);
    if (currentAt < x + this.textWidth('HP')) {
      this.drawText(current, maxAt, y, valueWidth, 'right');
      return;
    }
    this.drawText(current, currentAt, y, valueWidth, 'right');
    this.changeTextColor(color2);
    this.drawText('/', slashAt, y, slashWidth, 'right');
    this.drawText(max, maxAt, y, valueWidth, 'right');
  }

  // ---------------------------------------------------------------- background

  /** 0 the frame, 1 a dimmed background, 2 nothing. */
  setBackgroundType(type: number): void {
    this.opacity = type === 0 ? 255 : 0;
    if (type === 1) this.showBackgroundDimmer();
    else this.hideBackgroundDimmer();
  }

  showBackgroundDimmer(): void {
    this._dimmerSprite ??= this.addChildToBack(new GameSprite());
    const dimmer = this._dimmerSprite;
    if (dimmer.width !== this.width || dimmer.height !== this.height) this.refreshDimmerBitmap();
    dimmer.visible = true;
    this.updateBackgroundDimmer();
  }

  hideBackgroundDimmer(): void {
    if (this._dimmerSprite) this._dimmerSprite.visible = false;
  }

  updateBackgroundDimmer(): void {
    if (this._dimmerSprite) this._dimmerSprite.opacity = this.openness;
  }

  /** A dark band that fades out above and below. */
  refreshDimmerBitmap(): void {
    const dimmer = this._dimmerSprite!;
    const { width, height } = this;
    const colors = [this.dimColor2(), this.dimColor1(), this.dimColor1(), this.dimColor2()];
    dimmer.graphics.clear().drawGradient(0, 0, width, height, colors);
    dimmer.width = width;
    dimmer.height = height;
  }

  canvasToLocalX(x: number): number {
    return x - this.localToStage(0, 0).x;
  }
  canvasToLocalY(y: number): number {
    return y - this.localToStage(0, 0).y;
  }

  reserveFaceImages(): void {
    for (const member of ObjectManager.getGame_Party()?.members() ?? []) ImageManager.reserveFace(member.faceName());
  }

  protected get stageWidth(): number {
    return stageSize.width;
  }
  protected get stageHeight(): number {
    return stageSize.height;
  }
}
