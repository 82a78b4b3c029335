/** An event: a person or thing on the map with a story. */
import { withParts } from '../../engine/base/withParts';
import { Facing } from '../../state/directions';
import { ObjectManager } from '../../state/ObjectManager';
import type { MoveRoute } from '../../state/rows';
import { Game_Character } from '../characters/Game_Character';
import type { Game_Interpreter } from '../interpreter/Game_Interpreter';
import { isOccupied } from '../isOccupied';
import { Trigger } from '../triggers';
import { EventName } from './EventName';
import { EventPages } from './EventPages';
import { EventStart } from './EventStart';
import { EventWalk } from './EventWalk';

const NOT_YET_CHOSEN = -2;

export class Game_Event extends withParts(Game_Character, EventPages, EventStart, EventWalk, EventName) {
  /** Settings of the active page. */
  _pageIndex = NOT_YET_CHOSEN;
  _moveType = 0;
  _trigger: number | null = 0;
  _originalDirection: number = Facing.DOWN;
  _originalPattern = 1;
  /** Runs the page's list if the page runs in parallel with the game; otherwise null. */
  _interpreter: Game_Interpreter | null = null;

  _starting = false;
  _erased = false;
  /** True while the event is turned to the player, until the conversation is over. */
  _locked = false;
  _prelockDirection = 0;

  /** The name above its head. */
  eventNameText: string | null = null;
  eventNamePicture: string | null = null;
  eventNamePictureWidth: number | null = null;
  eventNamePictureHeight: number | null = null;
  /** Distance within which the name is visible, in tiles. */
  eventNameRange = 10;
  eventNameOffsetX = 0;
  eventNameOffsetY = 0;
  eventNameFontSize = 30;
  cityLevle = 0;
  /** Step of a mission for which the event is needed: "1-3-2" is the second step of chapter 3. */
  missionStep: string | null = null;
  paramFade = true;
  paramFadeTimer = 30;
  _namePageIndex = NOT_YET_CHOSEN;
  _eventNameNeedUpdate = false;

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

  override update(): void {
    super.update();
    this.checkEventTriggerAuto();
    this.updateParallel();
    if (this._pageIndex !== this._namePageIndex) this.updateEventNameData();
  }
  override updateStop(): void {
    if (this._locked) this.resetStopCount();
    super.updateStop();
    if (!this.isMoveRouteForcing()) this.updateSelfMovement();
  }
  override getEventNameNeedUpdate(): boolean {
    return this._eventNameNeedUpdate;
  }

  // -------------------------------------------------------------- the resting pattern, which its page sets

  override isOriginalPattern(): boolean {
    return this.pattern() === this._originalPattern;
  }
  override resetPattern(): void {
    this.setPattern(this._originalPattern);
  }

  // -------------------------------------------------------------- collisions

  /** Starts the event when it runs into the player, unless he has a page open. */
  override checkEventTriggerTouch(x: number, y: number): void {
    if (ObjectManager.$gameMap.isEventRunning() || this._trigger !== Trigger.EVENT_TOUCH || isOccupied()) return;
    if (ObjectManager.$gamePlayer.pos(x, y) && !this.isJumping() && this.isNormalPriority()) this.start();
  }
  override isCollidedWithCharacters(x: number, y: number): boolean {
    const withPlayer = this.isNormalPriority() && ObjectManager.$gamePlayer.isCollided(x, y);
    return super.isCollidedWithCharacters(x, y) || withPlayer;
  }
  /** Events above or below the level of the characters don't collide with other events. */
  override isCollidedWithEvents(x: number, y: number): boolean {
    return this.isNormalPriority() && super.isCollidedWithEvents(x, y);
  }

  // -------------------------------------------------------------- forced moves

  /** An event that was moved keeps its new direction when the conversation ends. */
  override locate(x: number, y: number): void {
    super.locate(x, y);
    this._prelockDirection = 0;
  }
  override forceMoveRoute(route: MoveRoute): void {
    super.forceMoveRoute(route);
    this._prelockDirection = 0;
  }
}
