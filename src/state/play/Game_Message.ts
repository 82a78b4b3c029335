/** What the message windows are to show: a text, or a choice between answers, numbers or items. */

const EMPTY = {
  _texts: [] as string[],
  _choices: [] as string[],
  _faceName: '',
  _faceIndex: 0,
  _background: 0,
  _positionType: 2,
  _choiceDefaultType: 0,
  _choiceCancelType: 0,
  _choiceBackground: 0,
  _choicePositionType: 2,
  _numInputVariableId: 0,
  _numInputMaxDigits: 0,
  _itemChoiceVariableId: 0,
  _itemChoiceItypeId: 0,
  _scrollMode: false,
  _scrollSpeed: 2,
  _scrollNoFast: false,
  _choiceCallback: null as ((choice: number) => void) | null,
};

export class Game_Message {
  private state = { ...EMPTY, _texts: [] as string[] };
  /** True while the message window waits for the player. `clear` does not change it. */
  private _inputState = false;

  clear(): void {
    this.state = { ...EMPTY, _texts: [] };
  }

  choices(): string[] {
    return this.state._choices;
  }
  faceName(): string {
    return this.state._faceName;
  }
  faceIndex(): number {
    return this.state._faceIndex;
  }
  background(): number {
    return this.state._background;
  }
  positionType(): number {
    return this.state._positionType;
  }
  choiceDefaultType(): number {
    return this.state._choiceDefaultType;
  }
  choiceCancelType(): number {
    return this.state._choiceCancelType;
  }
  choiceBackground(): number {
    return this.state._choiceBackground;
  }
  choicePositionType(): number {
    return this.state._choicePositionType;
  }
  numInputVariableId(): number {
    return this.state._numInputVariableId;
  }
  numInputMaxDigits(): number {
    return this.state._numInputMaxDigits;
  }
  itemChoiceVariableId(): number {
    return this.state._itemChoiceVariableId;
  }
  itemChoiceItypeId(): number {
    return this.state._itemChoiceItypeId;
  }
  scrollMode(): boolean {
    return this.state._scrollMode;
  }
  scrollSpeed(): number {
    return this.state._scrollSpeed;
  }
  scrollNoFast(): boolean {
    return this.state._scrollNoFast;
  }
  inputState(): boolean {
    return this._inputState;
  }

  add(text: string): void {
    this.state._texts.push(text);
  }

  setFaceImage(faceName: string, faceIndex: number): void {
    Object.assign(this.state, { _faceName: faceName, _faceIndex: faceIndex });
  }
  setBackground(background: number): void {
    this.state._background = background;
  }
  setPositionType(positionType: number): void {
    this.state._positionType = positionType;
  }
  setChoices(choices: string[], defaultType: number, cancelType: number): void {
    Object.assign(this.state, { _choices: choices, _choiceDefaultType: defaultType, _choiceCancelType: cancelType });
  }
  setChoiceBackground(background: number): void {
    this.state._choiceBackground = background;
  }
  setChoicePositionType(positionType: number): void {
    this.state._choicePositionType = positionType;
  }
  setNumberInput(variableId: number, maxDigits: number): void {
    Object.assign(this.state, { _numInputVariableId: variableId, _numInputMaxDigits: maxDigits });
  }
  setItemChoice(variableId: number, itemType: number): void {
    Object.assign(this.state, { _itemChoiceVariableId: variableId, _itemChoiceItypeId: itemType });
  }
  setScroll(speed: number, noFast: boolean): void {
    Object.assign(this.state, { _scrollMode: true, _scrollSpeed: speed, _scrollNoFast: noFast });
  }
  setInputState(isWaiting: boolean): void {
    this._inputState = isWaiting;
  }

  setChoiceCallback(callback: (choice: number) => void): void {
    this.state._choiceCallback = callback;
  }
  /** Calls the callback with the index of the chosen answer, once. */
  onChoice(choice: number): void {
    const callback = this.state._choiceCallback;
    this.state._choiceCallback = null;
    callback?.(choice);
  }

  hasText(): boolean {
    return this.state._texts.length > 0;
  }
  isChoice(): boolean {
    return this.state._choices.length > 0;
  }
  isNumberInput(): boolean {
    return this.state._numInputVariableId > 0;
  }
  isItemChoice(): boolean {
    return this.state._itemChoiceVariableId > 0;
  }
  isBusy(): boolean {
    return this.hasText() || this.isChoice() || this.isNumberInput() || this.isItemChoice();
  }

  newPage(): void {
    const { _texts: texts } = this.state;
    if (texts.length) texts[texts.length - 1] += '\f';
  }
  allText(): string {
    return this.state._texts.join('\n');
  }
}
