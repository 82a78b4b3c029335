/** The pages of an event. The last page whose conditions are met is the active one. */
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EventCommand, EventRecord, Page } from '../../state/rows';
import { Game_Interpreter } from '../interpreter/Game_Interpreter';
import { Trigger } from '../triggers';
import type { Game_Event } from './Game_Event';

const NO_PAGE = -1;

export const EventPages = {
  /** Record of the event. It is looked up each time because it may be replaced while the game runs. */
  event(): EventRecord | null {
    return GameDataManager.$dataMap?.events[this._eventId] ?? null;
  },
  page(): Page | undefined {
    return this.event()?.pages[this._pageIndex];
  },
  list(): EventCommand[] {
    return this.page()?.list ?? [];
  },

  refresh(): void {
    const pageIndex = this._erased ? NO_PAGE : this.findProperPageIndex();
    if (pageIndex === this._pageIndex) return;
    this._pageIndex = pageIndex;
    this.setupPage();
  },

  erase(): void {
    this._erased = true;
    this.refresh();
  },

  findProperPageIndex(): number {
    const pages = this.event()?.pages ?? [];
    for (let index = pages.length - 1; index >= 0; index--) if (this.meetsConditions(pages[index]!)) return index;
    return NO_PAGE;
  },

  meetsConditions({ conditions }: Page): boolean {
    const switches = GameDataManager.gameSwitches;
    return (
      (!conditions.switch1Valid || switches.value(conditions.switch1Id)) &&
      (!conditions.switch2Valid || switches.value(conditions.switch2Id)) &&
      (!conditions.variableValid ||
        GameDataManager.gameVariables.value(conditions.variableId) >= conditions.variableValue) &&
      (!conditions.selfSwitchValid ||
        GameDataManager.gameSelfSwitches.value([this._mapId, this._eventId, conditions.selfSwitchCh].join())) &&
      (!conditions.itemValid || !!ObjectManager.$gameParty.hasItem(GameDataManager.$dataItems[conditions.itemId])) &&
      (!conditions.actorValid ||
        ObjectManager.$gameParty.members().some((hero) => hero.actorId() === conditions.actorId))
    );
  },

  setupPage(): void {
    if (this._pageIndex >= 0) this.setupPageSettings(this.page()!);
    else this.clearPageSettings();
    this.refreshBushDepth();
    this.clearStartingFlag();
    this.checkEventTriggerAuto();
  },

  clearPageSettings(): void {
    this.setImage('', 0);
    this._moveType = 0;
    this._trigger = null;
    this._interpreter = null;
    this.setThrough(true);
  },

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
    this._interpreter = page.trigger === Trigger.BESIDE_THE_GAME ? new Game_Interpreter() : null;
  },
} satisfies ThisType<Game_Event>;
