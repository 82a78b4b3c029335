/**
 * The dialogue box. It types a message beside the speaker's portrait, then opens the windows for choices, numbers or
 * items.
 */

import { darkPanel } from '../../../engine/controls/sheets';
import { host } from '../../../engine/host/host';
import { theme } from '../../../engine/theme/theme';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { Input } from '../../input/Input';
import { TouchInput } from '../../input/TouchInput';
import { loadFace } from '../../resources/addresses';
import { Common } from '../../util/Common';
import { Window_Base } from '../base/Window_Base';
import { PLAIN_LINE, type TextState } from '../base/WindowTexts';
import { writtenLines } from '../escapeCodes';
import { drawInkStroke } from './inkStroke';
import { PORTRAIT, Speaker } from './Speaker';
import { Window_ChoiceList } from './Window_ChoiceList';
import { Window_EventItem } from './Window_EventItem';
import { Window_NumberInput } from './Window_NumberInput';

const HEIGHT = 344;
const LETTER_SIZE = 42;
const FIRST_LINE = 150;
const LINES = 4;
const PAUSE_STEPS = 10;

/** The panel in the middle of the window. A line holds 28 characters. */
const PANEL = { width: 1560, top: 14 };
/** Distance from the edges of the panel to its contents. */
const INSET = 38;
/** Distance between portrait and text. */
const GAP = 36;
/** Top of the first line below a name. */
const UNDER_NAME = 104;
/** Punctuation that may exceed the line width, so that it never begins a line. */
const CLOSING = '，。！？；：、”』」》）…:,.!?';

/** Number of steps for which a war on automatic shows a message: a minimum, and an addition for each character. */
const READING = { least: 60, letter: 6 };

export class Window_Message extends Window_Base {
  _background = 0;
  _positionType = 2;
  _waitCount = 0;
  _textState: TextState | null = null;
  _showFast = false;
  _lineShowFast = false;
  _pauseSkip = false;
  readonly _choiceWindow: Window_ChoiceList;
  readonly _numberWindow: Window_NumberInput;
  readonly _itemWindow: Window_EventItem;
  private readonly speaker = new Speaker(GAP);
  /** Remaining steps before a message closes by itself. */
  private readingSteps = 0;
  /** True when the next character begins a new page. */
  private pageIsFull = false;
  /** Time at which the window opened. Earlier presses belong to the walk and must not close it. */
  private openedAt = 0;

  constructor() {
    super();
    this.move(0, 0, this.windowWidth(), HEIGHT);
    this.openness = 0;
    this._choiceWindow = new Window_ChoiceList().initMessageWindow(this).init();
    this._numberWindow = new Window_NumberInput().initMessageWindow(this).init();
    this._itemWindow = new Window_EventItem().initMessageWindow(this).init();
    this.updatePlacement();
    this.layPanel(darkPanel().at({ width: PANEL.width, centerX: 0, top: PANEL.top, bottom: PANEL.top }));
    this.addChildAt(this.speaker, this.getChildIndex(this._windowContentsSprite));
    this.speaker.place(this.panelLeft + INSET, PANEL.top + INSET);
    this.richTextWidth = this.lineWidth;
  }

  windowWidth(): number {
    return this.stageWidth;
  }
  newLineX(): number {
    return 400;
  }
  get panelLeft(): number {
    return (this.stageWidth - PANEL.width) / 2;
  }
  /** Width of a line beside the portrait. */
  private get lineWidth(): number {
    return PANEL.width - PORTRAIT - GAP - INSET * 2;
  }
  override standardFontSize(): number {
    return 20;
  }
  override standardPadding(): number {
    return 0;
  }
  override textPadding(): number {
    return 20;
  }
  override calcTextHeight(state: TextState, all: boolean): number {
    return super.calcTextHeight(state, all) + 5;
  }

  subWindows(): [Window_ChoiceList, Window_NumberInput, Window_EventItem] {
    return [this._choiceWindow, this._numberWindow, this._itemWindow];
  }

  // ---------------------------------------------------------------- one step

  override update(): void {
    this.checkToNotClose();
    super.update();
    this.speaker.visible = this.isOpen();
    while (!this.isOpening() && !this.isClosing()) {
      if (this.updateWait() || this.updateInput() || this.updateMessage()) return;
      if (!this.canStart()) {
        this.startInput();
        return;
      }
      this.startMessage();
    }
  }

  /** Keeps the window open when the next message has the same position and background. */
  checkToNotClose(): void {
    if (this.isClosing() && this.isOpen() && this.doesContinue()) this.open();
  }

  canStart(): boolean {
    return GameDataManager.gameMessage.hasText() && !GameDataManager.gameMessage.scrollMode();
  }
  doesContinue(): boolean {
    return this.canStart() && !this.areSettingsChanged();
  }
  areSettingsChanged(): boolean {
    const message = GameDataManager.gameMessage;
    return this._background !== message.background() || this._positionType !== message.positionType();
  }

  updateWait(): boolean {
    if (this._waitCount <= 0) return false;
    this._waitCount -= 1;
    return true;
  }

  updateInput(): boolean {
    const isWaiting = this.isAnySubWindowActive() || this.pause;
    GameDataManager.gameMessage.setInputState(isWaiting);
    if (!this.pause || this.isAnySubWindowActive()) return isWaiting;
    if (!this.isTriggered() && !Input.isKeyOKDown && !this.goesOnByItself()) return true;
    Input.update();
    this.pause = false;
    Input.useKeyOK();
    if (!this._textState) this.terminateMessage();
    return true;
  }

  /**
   * True when the message continues without a tap: while the hero walks automatically, or in a war on automatic after
   * some time.
   */
  private goesOnByItself(): boolean {
    if (services.BattleManager?.isAutomaticWalk()) return true;
    if (!services.BattleControler?.tuoGuan) return false;
    this.readingSteps -= 1;
    return this.readingSteps <= 0;
  }

  isAnySubWindowActive(): boolean {
    return this.subWindows().some((window) => window.active);
  }
  isTriggered(): boolean {
    const isButtonPressed = Input.date >= this.openedAt && (Input.isRepeated('ok') || Input.isRepeated('cancel'));
    return isButtonPressed || (TouchInput.date >= this.openedAt && TouchInput.isRepeated());
  }

  /** Types one unit per step, or all of them when the player skips. */
  updateMessage(): boolean {
    const state = this._textState;
    if (!state) return false;
    while (!this.isEndOfText(state)) {
      if (this.needsNewPage()) this.turnPage(state);
      this.updateShowFast();
      this.processCharacter(state, theme.font.text, LETTER_SIZE);
      if (!this._showFast && !this._lineShowFast) break;
      if (this.pause || this._waitCount > 0) break;
    }
    if (this.isEndOfText(state)) this.onEndOfText();
    return true;
  }
  updateShowFast(): void {
    if (this.isTriggered()) this._showFast = true;
  }
  isEndOfText(state: TextState): boolean {
    return state.index >= state.text.length;
  }
  needsNewPage(): boolean {
    return this.pageIsFull;
  }

  onEndOfText(): void {
    if (this.startInput()) this.pause = false;
    else if (this._pauseSkip) this.terminateMessage();
    else this.startPause();
    this._textState = null;
  }

  startInput(): boolean {
    const message = GameDataManager.gameMessage;
    if (message.isChoice()) this._choiceWindow.start();
    else if (message.isNumberInput()) this._numberWindow.start();
    else if (message.isItemChoice()) this._itemWindow.start();
    else return false;
    return true;
  }

  startWait(steps: number): void {
    this._waitCount = steps;
  }
  startPause(): void {
    this.startWait(PAUSE_STEPS);
    this.readingSteps = READING.least + READING.letter * (this._textState?.index ?? 0);
    this.pause = true;
  }

  // ---------------------------------------------------------------- a message's life

  startMessage(): void {
    // Trailing empty lines would move the text up or create an empty page.
    const text = this.convertEscapeCharacters(GameDataManager.gameMessage.allText()).replaceAll('：', ':').trimEnd();
    // If the first line ends with a colon, it is the speaker's name.
    const [nameLine = '', speaker = ''] = /^([^\n]*):\n/.exec(text) ?? [];
    const state: TextState = { text: text.slice(nameLine.length), index: 0, x: 0, y: 0, left: 0, height: 0 };
    this._textState = state;
    if (this.isClosed()) this.openedAt = host.now();
    this.newPage(state);
    this.updatePlacement();
    this.updateBackground();
    this.refreshNickname(GameDataManager.gameMessage.faceName() ? speaker : '');
    this.turnPage(state);
    this.open();
  }

  terminateMessage(): void {
    this.close();
    GameDataManager.gameMessage.clear();
  }

  newPage(state: TextState): void {
    this.resetFontSettings();
    this.clearFlags();
    this.loadMessageFace();
    state.left = this.newLineX();
    state.height = this.calcTextHeight(state, false);
  }

  /** Clears the page and continues with the rest of the text. */
  private turnPage(state: TextState): void {
    this._windowContentsSprite.graphics.clear();
    this._windowContentsText.text = '';
    // The new page keeps the last colour.
    const colors = state.text.slice(0, state.index).match(/\x1bC\[\d+\]/g);
    state.text = (colors?.at(-1) ?? '') + state.text.slice(state.index);
    state.index = 0;
    state.x = state.left;
    state.y = FIRST_LINE;
    this.pageIsFull = false;
    this.placeText(state.text.split('\f')[0]!);
  }

  /** Positions the text below the speaker's name, or in the middle of the panel when there is no speaker. */
  private placeText(text: string): void {
    const lines = writtenLines(text);
    const height = Math.min(lines.length, LINES) * PLAIN_LINE;
    const width = Math.min(Math.max(...lines.map((line) => line.length)) * LETTER_SIZE, this.lineWidth);
    const besidePortrait = this.panelLeft + INSET + PORTRAIT + GAP;
    const left = this.speaker.isShown ? besidePortrait : (this.stageWidth - width) / 2;
    const top = this.speaker.nickname.text ? UNDER_NAME : (HEIGHT - height) / 2;
    this.origin = { x: this.newLineX() - left, y: FIRST_LINE - top };
    const sign = this._windowPauseSignSprite;
    if (this.opacity > 0) sign.place(this.panelLeft + PANEL.width - 74, HEIGHT - PANEL.top - 46);
    else sign.place(left + width / 2, top + height + 24);
  }

  clearFlags(): void {
    this._showFast = false;
    this._lineShowFast = false;
    this._pauseSkip = false;
  }

  updatePlacement(): void {
    this._positionType = GameDataManager.gameMessage?.positionType() ?? this._positionType;
    this.y = (this._positionType * (this.stageHeight - this.height)) / 2;
  }

  updateBackground(): void {
    this._background = GameDataManager.gameMessage.background();
    this.setBackgroundType(this._background);
  }

  override refreshDimmerBitmap(): void {
    const dimmer = this._dimmerSprite!;
    drawInkStroke(dimmer.graphics.clear(), this.width / 2, HEIGHT / 2);
    dimmer.width = this.width;
    dimmer.height = this.height;
  }

  refreshNickname(name: string): void {
    this.speaker.nickname.text = writtenLines(name)[0]!.replace(/\d/g, '');
  }

  loadMessageFace(): void {
    const name = GameDataManager.gameMessage.faceName();
    const address = name && loadFace(name);
    if (address) Common.log(`face ${address}`);
    this.speaker.show(address);
  }

  // ---------------------------------------------------------------- codes

  override processEscapeCharacter(code: string, state: TextState): void {
    const effects: Record<string, () => void> = {
      $: () => {},
      '.': () => this.startWait(15),
      '|': () => this.startWait(60),
      '!': () => this.startPause(),
      '>': () => {
        this._lineShowFast = true;
      },
      '<': () => {
        this._lineShowFast = false;
      },
      '^': () => {
        this._pauseSkip = true;
      },
    };
    if (effects[code]) effects[code]();
    else super.processEscapeCharacter(code, state);
  }

  /** Writes a character. When the line is full, it begins a new one, and when the page is full, a new page. */
  override processNormalCharacter(state: TextState, font: string, fontSize: number): void {
    const char = state.text[state.index]!;
    const end = state.left + this.lineWidth + (CLOSING.includes(char) ? fontSize : 0);
    if (!this.isRichText(state.text) && char !== ' ' && state.x + fontSize > end) {
      state.x = state.left;
      state.y += PLAIN_LINE;
      this.endPage(state);
      if (this.pageIsFull) return;
    }
    super.processNormalCharacter(state, font, fontSize);
  }

  override processNewLine(state: TextState): void {
    this._lineShowFast = false;
    super.processNewLine(state);
    this.endPage(state);
  }

  /** Number of complete lines in a text with colours, which is wrapped by its own node. */
  private richLines({ text, index }: TextState): number {
    const lineLength = Math.floor(this.lineWidth / LETTER_SIZE);
    const completeLines = writtenLines(text.slice(0, index)).slice(0, -1);
    return completeLines.reduce((sum, line) => sum + Math.max(1, Math.ceil(line.length / lineLength)), 0);
  }

  /** Ends the page if it is full. The rest of the text follows on a new page after the player's tap. */
  private endPage(state: TextState): void {
    const lines = this.isRichText(state.text) ? this.richLines(state) : (state.y - FIRST_LINE) / PLAIN_LINE;
    if (lines < LINES || this.isEndOfText(state)) return;
    this.pageIsFull = true;
    this.startPause();
  }

  override processNewPage(state: TextState): void {
    super.processNewPage(state);
    if (state.text[state.index] === '\n') state.index += 1;
    this.pageIsFull = true;
    this.startPause();
  }
}
