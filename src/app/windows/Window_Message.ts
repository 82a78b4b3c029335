/** The dialogue box: types the message beside the speaker's face and hands over to choices, numbers and items. */
import { loader } from '../../engine/loader/loader';
import type { Texture } from '../../engine/Texture';
import { Text } from '../../engine/text/Text';
import { theme } from '../../engine/theme/theme';
import { Utils } from '../../engine/Utils';
import { GameDataManager } from '../../state/GameDataManager';
import { Input } from '../input/Input';
import { TouchInput } from '../input/TouchInput';
import { loadFace, loadSystem } from '../resources/addresses';
import { ImageManager } from '../resources/ImageManager';
import { GameSprite } from '../scene/GameSprite';
import { type TextState, Window_Base } from './Window_Base';
import { Window_ChoiceList } from './Window_ChoiceList';
import { Window_EventItem } from './Window_EventItem';
import { Window_NumberInput } from './Window_NumberInput';

const HEIGHT = 344;
const LETTER_SIZE = 42;
const FIRST_LINE = 150;
const PAUSE_STEPS = 10;
const FACE = { size: 190, scale: 2 };
const PLATE_TOP = 34;

const message = () => GameDataManager.getGameMessage();

/** Reasons for a finished page to go on without the player, and what forgets them when it did. */
const hurries: { holds(): boolean; goneOn?(): void }[] = [];

/** A battle that plays itself, or a hero who walks by itself, must not wait at every message. */
export function hurryMessages(hurry: { holds(): boolean; goneOn?(): void }): void {
  hurries.push(hurry);
}

export class Window_Message extends Window_Base {
  _background = 0;
  _positionType = 2;
  _waitCount = 0;
  _textState: TextState | null = null;
  _showFast = false;
  _lineShowFast = false;
  _pauseSkip = false;
  _imageReservationId = Utils.generateRuntimeId();
  readonly _choiceWindow: Window_ChoiceList;
  readonly _numberWindow: Window_NumberInput;
  readonly _itemWindow: Window_EventItem;
  private readonly _nameSprite: GameSprite;
  private readonly _faceBitmap: GameSprite;
  private readonly _nickname: Text;
  /** The face that is wanted; a late one for another speaker is dropped. */
  private faceAddress = '';

  constructor() {
    super();
    this.move(0, 0, this.windowWidth(), HEIGHT);
    this.openness = 0;
    this._choiceWindow = new Window_ChoiceList().initMessageWindow(this).init();
    this._numberWindow = new Window_NumberInput().initMessageWindow(this).init();
    this._itemWindow = new Window_EventItem().initMessageWindow(this).init();
    this.updatePlacement();
    this._nameSprite = this.addPlate('名字背景', 'messageName', (plate, picture) => {
      plate.scale(2);
      plate.graphics.drawImage(picture);
    });
    this.addPlate('背景', 'messageBG', (plate, picture) => {
      plate.scale(this.stageWidth / (picture?.width ?? this.stageWidth), 2);
      plate.graphics.drawImage(picture);
    });
    this._faceBitmap = this.addChildToBack(new GameSprite());
    this._faceBitmap.at({ name: '頭像', y: HEIGHT - FACE.size * FACE.scale }).scale(FACE.scale);
    this._nickname = this.addChildToBack(
      new Text({ color: '#FFFFFF', font: 'LiSu', fontSize: 45, align: 'center', valign: 'middle' }),
    );
    // Centred on the part of its plate that the face leaves free.
    this._nickname.at({ x: 350, y: 45, width: 340, height: 44 });
    this._nameSprite.visible = false;
  }

  windowWidth(): number {
    return this.stageWidth;
  }
  windowHeight(): number {
    return this.fittingHeight(this.numVisibleRows());
  }
  numVisibleRows(): number {
    return 4;
  }
  newLineX(): number {
    return 400;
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
    while (!this.isOpening() && !this.isClosing()) {
      if (this.updateWait() || this.updateLoading() || this.updateInput() || this.updateMessage()) return;
      if (!this.canStart()) {
        this.startInput();
        return;
      }
      this.startMessage();
    }
  }

  /** Messages of one look follow each other in the same window. */
  checkToNotClose(): void {
    if (this.isClosing() && this.isOpen() && this.doesContinue()) this.open();
  }

  canStart(): boolean {
    return message().hasText() && !message().scrollMode();
  }
  doesContinue(): boolean {
    return this.canStart() && !this.areSettingsChanged();
  }
  areSettingsChanged(): boolean {
    return this._background !== message().background() || this._positionType !== message().positionType();
  }

  updateWait(): boolean {
    if (this._waitCount <= 0) return false;
    this._waitCount -= 1;
    return true;
  }
  updateLoading(): boolean {
    return false;
  }

  updateInput(): boolean {
    const waits = this.isAnySubWindowActive() || this.pause;
    message().setInputState(waits);
    if (!this.pause || this.isAnySubWindowActive()) return waits;
    if (!this.isTriggered() && !Input.isKeyOKDown && !hurries.some((hurry) => hurry.holds())) return true;
    Input.update();
    this.pause = false;
    Input.isKeyOKDown = false;
    for (const hurry of hurries) hurry.goneOn?.();
    if (!this._textState) this.terminateMessage();
    return true;
  }

  isAnySubWindowActive(): boolean {
    return this.subWindows().some((window) => window.active);
  }
  isTriggered(): boolean {
    return Input.isRepeated('ok') || Input.isRepeated('cancel') || TouchInput.isRepeated();
  }

  /** One unit a step, or all that the player does not want to wait for. */
  updateMessage(): boolean {
    const state = this._textState;
    if (!state) return false;
    while (!this.isEndOfText(state)) {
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
  needsNewPage(_state: TextState): boolean {
    return false;
  }

  onEndOfText(): void {
    if (!this.startInput()) {
      if (this._pauseSkip) this.terminateMessage();
      else this.startPause();
    }
    this._textState = null;
  }

  startInput(): boolean {
    if (message().isChoice()) this._choiceWindow.start();
    else if (message().isNumberInput()) this._numberWindow.start();
    else if (message().isItemChoice()) this._itemWindow.start();
    else return false;
    return true;
  }

  startWait(steps: number): void {
    this._waitCount = steps;
  }
  startPause(): void {
    this.startWait(PAUSE_STEPS);
    this.pause = true;
  }

  // ---------------------------------------------------------------- a message's life

  startMessage(): void {
    const text = this.convertEscapeCharacters(message().allText()).replaceAll('：', ':');
    // What stands before the first colon at a line's end is who speaks; everything after it is said.
    const colon = text.indexOf(':\n');
    const speaker = colon < 0 ? '' : text.slice(0, colon);
    const state: TextState = {
      index: 0,
      x: 0,
      y: 0,
      left: 0,
      height: 0,
      text: colon < 0 ? text : text.slice(colon + 2),
    };
    this._textState = state;
    this.newPage(state);
    this.updatePlacement();
    this.updateBackground();
    this.refreshNickname(message().faceName() ? speaker : '');
    this.open();
  }

  terminateMessage(): void {
    this.close();
    message().clear();
  }

  newPage(state: TextState): void {
    this._windowContentsSprite.graphics.clear();
    this._windowContentsText.text = '';
    this.resetFontSettings();
    this.clearFlags();
    this.loadMessageFace();
    state.x = this.newLineX();
    state.left = this.newLineX();
    state.y = FIRST_LINE;
    state.height = this.calcTextHeight(state, false);
  }

  clearFlags(): void {
    this._showFast = false;
    this._lineShowFast = false;
    this._pauseSkip = false;
  }

  updatePlacement(): void {
    this._positionType = message()?.positionType() ?? this._positionType;
    this.y = (this._positionType * (this.stageHeight - this.height)) / 2;
  }

  updateBackground(): void {
    this._background = message().background();
    this.setBackgroundType(this._background);
  }

  refreshNickname(name: string): void {
    this._nameSprite.visible = name !== '';
    this._nickname.text = name.replace(/\d/g, '');
  }

  loadMessageFace(): void {
    const name = message().faceName();
    this._faceBitmap.graphics.clear();
    this.faceAddress = name ? loadFace(name) : '';
    if (!name) return;
    const wanted = this.faceAddress;
    loader.withImage(wanted, (face: Texture | null) => {
      if (wanted !== this.faceAddress || this.destroyed) return;
      this._faceBitmap.graphics.clear().drawImage(face, 0, 0, FACE.size, FACE.size);
    });
  }

  drawMessageFace(): void {
    this.drawFace(message().faceName(), message().faceIndex(), 0, 0);
    ImageManager.releaseReservation(this._imageReservationId);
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

  override processNewLine(state: TextState): void {
    this._lineShowFast = false;
    super.processNewLine(state);
  }

  override processNewPage(state: TextState): void {
    super.processNewPage(state);
    if (state.text[state.index] === '\n') state.index += 1;
    this.startPause();
  }

  private addPlate(
    name: string,
    picture: string,
    show: (plate: GameSprite, picture: Texture | null) => void,
  ): GameSprite {
    const plate = this.addChildToBack(new GameSprite());
    plate.at({ name, y: PLATE_TOP });
    loader.withImage(loadSystem(picture), (texture: Texture | null) => {
      if (!plate.destroyed) show(plate, texture);
    });
    return plate;
  }
}
