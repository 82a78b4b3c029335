/** Somebody or something on the map with a story: the last of its pages whose conditions hold says what it is now. */
import { randomBelow } from '../../engine/random';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Command, EventRecord, Page, Route } from '../../state/rows';
import { Game_Interpreter } from '../interpreter/Game_Interpreter';
import { EventName } from './EventName';

const EVENT_TOUCH = 2;
const AUTORUN = 3;
const PARALLEL = 4;
/** Those that the player starts, who turn to him. */
const MEETINGS = [0, 1, EVENT_TOUCH];
const NOT_YET_CHOSEN = -2;
const NO_PAGE = -1;
/** Tiles within which an event notices the player. */
const NEAR = 20;

export class Game_Event extends EventName {
  _pageIndex = NOT_YET_CHOSEN;
  _moveType = 0;
  _trigger: number | null = 0;
  _starting = false;
  _erased = false;
  _originalDirection = 2;
  _originalPattern = 1;
  _prelockDirection = 0;
  _locked = false;
  /** Only while the page runs beside the game. */
  _interpreter: Game_Interpreter | null = null;

  constructor(
    readonly _mapId: number,
    readonly _eventId: number,
  ) {
    super();
    const record = this.event();
    if (record) this.locate(record.x, record.y);
    this.refresh();
    this.updateEventNameData();
  }

  override isEvent(): boolean {
    return true;
  }
  eventId(): number {
    return this._eventId;
  }
  /** Read anew each time: the record may be replaced while the game runs. */
  event(): EventRecord | null {
    return GameDataManager.$dataMap?.events[this._eventId] ?? null;
  }
  page(): Page | undefined {
    return this.event()?.pages[this._pageIndex];
  }
  list(): Command[] {
    return this.page()?.list ?? [];
  }
  isRunning(): boolean {
    return !!this._interpreter?.isRunning();
  }

  // -------------------------------------------------------------- pages

  refresh(): void {
    const pageIndex = this._erased ? NO_PAGE : this.findProperPageIndex();
    if (pageIndex === this._pageIndex) return;
    this._pageIndex = pageIndex;
    this.setupPage();
  }

  findProperPageIndex(): number {
    const pages = this.event()?.pages ?? [];
    for (let index = pages.length - 1; index >= 0; index--) if (this.meetsConditions(pages[index]!)) return index;
    return NO_PAGE;
  }

  meetsConditions({ conditions: c }: Page): boolean {
    const switches = GameDataManager.getGameSwitches();
    return (
      (!c.switch1Valid || switches.value(c.switch1Id)) &&
      (!c.switch2Valid || switches.value(c.switch2Id)) &&
      (!c.variableValid || GameDataManager.getGameVariables().value(c.variableId) >= c.variableValue) &&
      (!c.selfSwitchValid ||
        GameDataManager.getGameSelfSwitches().value([this._mapId, this._eventId, c.selfSwitchCh].join())) &&
      (!c.itemValid || !!ObjectManager.$gameParty.hasItem(GameDataManager.$dataItems[c.itemId])) &&
      (!c.actorValid || ObjectManager.$gameParty.members().some((hero) => hero.actorId() === c.actorId))
    );
  }

  setupPage(): void {
    if (this._pageIndex >= 0) this.setupPageSettings(this.page()!);
    else this.clearPageSettings();
    this.refreshBushDepth();
    this.clearStartingFlag();
    this.checkEventTriggerAuto();
  }

  clearPageSettings(): void {
    this.setImage('', 0);
    this._moveType = 0;
    this._trigger = null;
    this._interpreter = null;
    this.setThrough(true);
  }

  setupPageSettings(page: Page): void {
    const { tileId, characterName, characterIndex, direction, pattern } = page.image;
    if (tileId > 0) this.setTileImage(tileId);
    else this.setImage(characterName, characterIndex);
    if (this._originalDirection !== direction) {
      this._originalDirection = direction;
      this._prelockDirection = 0;
      this.setDirectionFix(false);
      this.setDirection(direction);
    }
    if (this._originalPattern !== pattern) {
      this._originalPattern = pattern;
      this.setPattern(pattern);
    }
    this.setMoveSpeed(page.moveSpeed);
    this.setMoveFrequency(page.moveFrequency);
    this.setPriorityType(page.priorityType);
    this.setWalkAnime(page.walkAnime);
    this.setStepAnime(page.stepAnime);
    this.setDirectionFix(page.directionFix);
    this.setThrough(page.through);
    this.setMoveRoute(page.moveRoute);
    this._moveType = page.moveType;
    this._trigger = page.trigger;
    this._interpreter = page.trigger === PARALLEL ? new Game_Interpreter() : null;
  }

  override isOriginalPattern(): boolean {
    return this.pattern() === this._originalPattern;
  }
  override resetPattern(): void {
    this.setPattern(this._originalPattern);
  }

  // -------------------------------------------------------------- starting

  isStarting(): boolean {
    return this._starting;
  }
  clearStartingFlag(): void {
    this._starting = false;
  }
  isTriggerIn(triggers: readonly number[]): boolean {
    return this._trigger !== null && triggers.includes(this._trigger);
  }

  /** Every list ends with a command of its own, so a list of one has nothing to tell. */
  start(): void {
    if (this.list().length <= 1) return;
    this._starting = true;
    if (this.isTriggerIn(MEETINGS)) this.lock();
  }

  erase(): void {
    this._erased = true;
    this.refresh();
  }

  /** Turns to the player until the talk is over. */
  lock(): void {
    if (this._locked) return;
    this._prelockDirection = this.direction();
    this.turnTowardPlayer();
    this._locked = true;
  }
  unlock(): void {
    if (!this._locked) return;
    this._locked = false;
    this.setDirection(this._prelockDirection);
  }

  override checkEventTriggerTouch(x: number, y: number): void {
    if (ObjectManager.$gameMap.isEventRunning() || this._trigger !== EVENT_TOUCH) return;
    if (ObjectManager.$gamePlayer.pos(x, y) && !this.isJumping() && this.isNormalPriority()) this.start();
  }

  checkEventTriggerAuto(): void {
    if (this._trigger === AUTORUN) this.start();
  }

  // -------------------------------------------------------------- one step of time

  override update(): void {
    super.update();
    this.checkEventTriggerAuto();
    this.updateParallel();
    if (this._pageIndex !== this._namePageIndex) this.updateEventNameData();
  }

  updateParallel(): void {
    if (!this._interpreter) return;
    if (!this._interpreter.isRunning()) this._interpreter.setup(this.list(), this._eventId, true);
    this._interpreter.update();
  }

  override updateStop(): void {
    if (this._locked) this.resetStopCount();
    super.updateStop();
    if (!this.isMoveRouteForcing()) this.updateSelfMovement();
  }

  stopCountThreshold(): number {
    return 30 * (5 - this.moveFrequency());
  }

  updateSelfMovement(): void {
    if (this._locked || !this.isNearTheScreen() || !this.checkStop(this.stopCountThreshold())) return;
    if (this._moveType === 1) this.moveTypeRandom();
    else if (this._moveType === 2) this.moveTypeTowardPlayer();
    else if (this._moveType === 3) this.updateRoutineMove();
  }

  moveTypeRandom(): void {
    const chance = randomBelow(6);
    if (chance < 2) this.moveRandom();
    else if (chance < 5) this.moveForward();
    else this.resetStopCount();
  }

  moveTypeTowardPlayer(): void {
    const chance = this.isNearThePlayer() ? randomBelow(6) : 4;
    if (chance < 4) this.moveTowardPlayer();
    else if (chance < 5) this.moveRandom();
    else this.moveForward();
  }

  isNearThePlayer(): boolean {
    const { x, y } = ObjectManager.$gamePlayer;
    return ObjectManager.$gameMap.distance(this.x, this.y, x, y) < NEAR;
  }

  // -------------------------------------------------------------- others in the way

  override isCollidedWithCharacters(x: number, y: number): boolean {
    const withPlayer = this.isNormalPriority() && ObjectManager.$gamePlayer.isCollided(x, y);
    return super.isCollidedWithCharacters(x, y) || withPlayer;
  }
  /** Who is above or below the others walks through them. */
  override isCollidedWithEvents(x: number, y: number): boolean {
    return this.isNormalPriority() && super.isCollidedWithEvents(x, y);
  }

  override locate(x: number, y: number): void {
    super.locate(x, y);
    this._prelockDirection = 0;
  }
  override forceMoveRoute(route: Route): void {
    super.forceMoveRoute(route);
    this._prelockDirection = 0;
  }
}
