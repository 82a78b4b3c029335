/** Draws heroes, items and money in a window. */
import { ObjectManager } from '../../../state/ObjectManager';
import { ImageManager } from '../../resources/ImageManager';
import { TextManager } from '../TextManager';
import type { Window_Base } from './Window_Base';
import { ICON } from './WindowTexts';

/** The properties of a hero that are drawn. */
interface DrawnActor {
  name: string;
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
  currentClass(): { name: string } | undefined;
  allIcons(): number[];
  characterName(): string;
  characterIndex(): number;
  faceName(): string;
  faceIndex(): number;
}

const TEXT_COLOR = '#000000';

export const WindowActors = {
  textColor(_code: number): string {
    return TEXT_COLOR;
  },

  normalColor() {
    return this.textColor(0);
  },

  systemColor() {
    return this.textColor(16);
  },

  crisisColor() {
    return this.textColor(17);
  },

  deathColor() {
    return this.textColor(18);
  },

  gaugeBackColor() {
    return this.textColor(19);
  },

  hpGaugeColor1() {
    return this.textColor(20);
  },

  hpGaugeColor2() {
    return this.textColor(21);
  },

  mpGaugeColor1() {
    return this.textColor(22);
  },

  mpGaugeColor2() {
    return this.textColor(23);
  },

  mpCostColor() {
    return this.textColor(23);
  },

  powerUpColor() {
    return this.textColor(24);
  },

  powerDownColor() {
    return this.textColor(25);
  },

  tpGaugeColor1() {
    return this.textColor(28);
  },

  tpGaugeColor2() {
    return this.textColor(29);
  },

  tpCostColor() {
    return this.textColor(29);
  },

  pendingColor() {
    return TEXT_COLOR;
  },

  hpColor(actor: DrawnActor): string {
    if (actor.isDead()) return this.deathColor();
    return actor.isDying() ? this.crisisColor() : this.normalColor();
  },

  mpColor(_actor: DrawnActor): string {
    return this.normalColor();
  },

  tpColor(_actor: DrawnActor): string {
    return this.normalColor();
  },

  paramchangeTextColor(change: number): string {
    if (change === 0) return this.normalColor();
    return change > 0 ? this.powerUpColor() : this.powerDownColor();
  },

  resetTextColor(): void {
    this.changeTextColor(this.normalColor());
  },

  // These functions do nothing: windows show only text, and its colours come from escape codes.
  changeTextColor(_color: string): void {},
  changePaintOpacity(_enabled: boolean): void {},
  drawFace(_name: string, _index: number, _x: number, _y: number, _width?: number, _height?: number): void {},
  drawCharacter(_name: string, _index: number, _x: number, _y: number): void {},
  drawGauge(_x: number, _y: number, _width: number, _rate: number, _color1: string, _color2: string): void {},

  drawActorCharacter(actor: DrawnActor, x: number, y: number): void {
    this.drawCharacter(actor.characterName(), actor.characterIndex(), x, y);
  },

  drawActorFace(actor: DrawnActor, x: number, y: number, width?: number, height?: number): void {
    this.drawFace(actor.faceName(), actor.faceIndex(), x, y, width, height);
  },

  drawActorName(actor: DrawnActor, x: number, y: number, width = 168): void {
    this.changeTextColor(this.hpColor(actor));
    this.drawText(actor.name, x, y, width);
  },

  drawMessageActorName(name: string, x: number, y: number, width = 168): void {
    this.drawText(name, x, y, width);
  },

  drawActorClass(actor: DrawnActor, x: number, y: number, width = 168): void {
    this.resetTextColor();
    this.drawText(actor.currentClass()?.name ?? '', x, y, width);
  },

  drawActorNickname(actor: DrawnActor, x: number, y: number, width = 270): void {
    this.resetTextColor();
    this.drawText(actor.nickname(), x, y, width);
  },

  drawActorLevel(actor: DrawnActor, x: number, y: number): void {
    this.changeTextColor(this.systemColor());
    this.drawText(TextManager.levelA, x, y, 48);
    this.resetTextColor();
    this.drawText(actor._level, x + 84, y, 36, 'right');
  },

  drawActorIcons(actor: DrawnActor, x: number, y: number, width = 144): void {
    const icons = actor.allIcons().slice(0, Math.floor(width / ICON));
    icons.forEach((icon, index) => this.drawIcon(icon, x + ICON * index, y + 2));
  },

  drawActorHp(actor: DrawnActor, x: number, y: number, width = 168): void {
    this.drawGauge(x, y, width, actor.hpRate(), this.hpGaugeColor1(), this.hpGaugeColor2());
    this.changeTextColor(this.systemColor());
    this.drawText(TextManager.hpA, x, y, 44);
    this.drawCurrentAndMax(actor.hp, actor.mhp, x, y, width, this.hpColor(actor), this.normalColor());
  },

  drawActorMp(actor: DrawnActor, x: number, y: number, width = 186): void {
    this.drawGauge(x, y, width, actor.mpRate(), this.mpGaugeColor1(), this.mpGaugeColor2());
    this.changeTextColor(this.systemColor());
    this.drawText(TextManager.mpA, x, y, 44);
    this.drawCurrentAndMax(actor.mp, actor.mmp, x, y, width, this.mpColor(actor), this.normalColor());
  },

  drawActorTp(actor: DrawnActor, x: number, y: number, width = 96): void {
    this.drawGauge(x, y, width, actor.tpRate(), this.tpGaugeColor1(), this.tpGaugeColor2());
    this.changeTextColor(this.systemColor());
    this.drawText(TextManager.tpA, x, y, 44);
    this.changeTextColor(this.tpColor(actor));
    this.drawText(actor.tp, x + width - 64, y, 64, 'right');
  },

  drawActorSimpleStatus(actor: DrawnActor, x: number, y: number, width: number): void {
    const line = this.lineHeight();
    const secondColumn = x + 180;
    const gaugeWidth = Math.min(200, width - 180 - this.textPadding());
    this.drawActorName(actor, x, y);
    this.drawActorLevel(actor, x, y + line);
    this.drawActorIcons(actor, x, y + line * 2);
    this.drawActorClass(actor, secondColumn, y);
    this.drawActorHp(actor, secondColumn, y + line, gaugeWidth);
    this.drawActorMp(actor, secondColumn, y + line * 2, gaugeWidth);
  },

  drawItemName(item: { name: string; iconIndex?: number } | null | undefined, x: number, y: number, width = 312): void {
    if (!item) return;
    const icon = ICON + 4;
    this.resetTextColor();
    this.drawIcon(item.iconIndex ?? 0, x + 2, y + 2);
    this.drawText(item.name, x + icon, y, width - icon);
  },

  drawCurrencyValue(value: number, unit: string, x: number, y: number, width: number): void {
    const unitWidth = Math.min(80, this.textWidth(unit));
    this.resetTextColor();
    this.drawText(value, x, y, width - unitWidth - 6, 'right');
    this.changeTextColor(this.systemColor());
    this.drawText(unit, x + width - unitWidth, y, unitWidth, 'right');
  },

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
    const maxX = x + width - valueWidth;
    const slashX = maxX - slashWidth;
    const currentX = slashX - valueWidth;
    this.changeTextColor(color1);
    if (currentX < x + this.textWidth('HP')) {
      this.drawText(current, maxX, y, valueWidth, 'right');
      return;
    }
    this.drawText(current, currentX, y, valueWidth, 'right');
    this.changeTextColor(color2);
    this.drawText('/', slashX, y, slashWidth, 'right');
    this.drawText(max, maxX, y, valueWidth, 'right');
  },

  reserveFaceImages(): void {
    for (const member of ObjectManager.$gameParty?.members() ?? []) ImageManager.reserveFace(member.faceName());
  },
} satisfies ThisType<Window_Base>;
