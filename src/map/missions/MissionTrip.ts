/**
 * A trip to the place where a step of a mission goes on. A talk or a fight on the way only interrupts it: the trip then
 * goes on by itself, unless the player has begun to walk elsewhere. If the step counts something, such as victories,
 * the trip goes on until the count is full.
 */
import { Input } from '../../app/input/Input';
import { services } from '../../services';
import { Code } from '../../state/commandCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { staticsPerLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { StoryStage } from '../../state/rows';
import { isOccupied } from '../isOccupied';
import { AStarPathFinding } from '../ways/AStarPathFinding';
import { isOpen, nameOf, nearestFor, type Step } from './openSteps';

type Place = NonNullable<StoryStage['Location']>;

/** Steps of time for which the player stands before the trip goes on, so that he can do something else instead. */
const REST = 60;

const MOST_SEARCHES = 5;

const ways = () => AStarPathFinding.getInstance();
const wins = () => GameDataManager.getGameSystem().winCount();

/** Tells whether the player goes elsewhere: by a key, or by a tap to another place. */
function isCalledAway(): boolean {
  const temporary = GameDataManager.getGameTemp();
  const { _targetX, _targetY } = ways();
  const isGoal = temporary.destinationX() === _targetX && temporary.destinationY() === _targetY;
  return Input.dir4 !== 0 || (temporary.isDestinationValid() && !isGoal);
}

export class MissionTrip {
  private static current: MissionTrip | null = null;
  private rest = REST;
  private searches = 0;
  /** Set while an event holds the player up: what kind of event it is, and the counts when it began. */
  private stop: { isGoal: boolean; isTalk: boolean; wins: number; counted: number } | null = null;

  private constructor(
    private readonly step: Step,
    private readonly place: Place,
    /** Game variable in which the step counts, or 0, and the count that it needs. */
    private readonly counter: number,
    private readonly needed: number,
  ) {}

  /** Begins a trip. The place is where the step begins; people who belong to it may stand elsewhere on that map. */
  static begin(step: Step, place: Place, counter = 0, needed = 0): void {
    MissionTrip.current = new MissionTrip(step, place, counter, needed);
    MissionTrip.current.setOut();
  }

  static end(): void {
    MissionTrip.current = null;
  }

  /**
   * Tells whether talks and results of fights go on without a tap, after the time that it takes to read them. They do
   * from the first success that the step counts until the count is full. A talk that leads to no fight always waits for
   * a tap.
   */
  static carriesOn(): boolean {
    const trip = MissionTrip.current;
    return !!trip && !trip.stop?.isTalk && trip.counted > 0 && trip.counted < trip.needed;
  }

  /** Called when an event has the player's attention, or without an event when a door has led to an unexpected map. */
  static interrupt(eventId = 0): void {
    const trip = MissionTrip.current;
    if (!trip || trip.stop) return;
    const event = ObjectManager.$gameMap.event(eventId);
    const isGoal = !!event && (event.missionStep === nameOf(trip.step) || trip.leadsTo(event));
    const isTalk = !!event && !event.list().some(({ code }) => code === Code.FIGHT);
    trip.stop = { isGoal, isTalk, wins: wins(), counted: trip.counted };
  }

  /** Called in every step in which the player could walk. */
  static update(): void {
    const trip = MissionTrip.current;
    if (!trip || ways().hasPath() || isOccupied()) return;
    if (isCalledAway() || !isOpen(nameOf(trip.step))) MissionTrip.end();
    else if (trip.rest > 0) trip.rest -= 1;
    else if (trip.goesOn()) trip.setOut();
    else MissionTrip.end();
  }

  private get counted(): number {
    return Number(GameDataManager.getGameVariables().value(this.counter)) || 0;
  }

  /** Tells whether an errand leads to this event. People of errands have no step of their own, so the place decides. */
  private leadsTo({ x, y }: { x: number; y: number }): boolean {
    const [map, goalX, goalY] = this.place;
    const { $gameMap } = ObjectManager;
    return map === $gameMap.mapId() && !nearestFor(this.step) && $gameMap.distance(x, y, goalX, goalY) <= 1;
  }

  private goesOn(): boolean {
    // At the goal the trip goes on only after a victory, or when the step has counted: the next enemy may be waiting
    // there. After a defeat the player may want to put on better armour first.
    if (this.stop) {
      this.searches = 0;
      return !this.stop.isGoal || wins() !== this.stop.wins || this.counted !== this.stop.counted;
    }
    // People who stroll about may have left before the player came, if only by a step.
    this.searches += 1;
    return this.searches < MOST_SEARCHES && !!nearestFor(this.step);
  }

  private setOut(): void {
    this.rest = REST;
    this.stop = null;
    const [map, x, y] = this.place;
    const goal = () => nearestFor(this.step) ?? { x, y };
    const first = map === ObjectManager.$gameMap.mapId() ? goal() : { x, y };
    ways().startPathFinding(map, first.x, first.y, () => services.DetectController?.getInstance().showFindWay(), goal);
  }
}

staticsPerLogin(MissionTrip);

declare module '../../services' {
  interface Services {
    MissionTrip: typeof MissionTrip;
  }
}
services.MissionTrip = MissionTrip;
