/** Red dots of heroes: one means that a hero can rise in his class, the other that he can rise a grade. */
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';

const isOn = () => !!Functions.getConfigValue('redpointkaiqi');
const heroOf = (actorId: number) => ObjectManager.$gameActors.actor(actorId);

type Hero = { _actorId: number };
type Callback = (() => void) | null;

/** The two dots of a hero. A dot that the player has looked at stays away until he has raised the hero. */
class RedPointStruct {
  private _canAdvance = false;
  private _canUpGrade = false;
  isOperatedAd = true;
  isOperatedSJ = true;

  get canAdvance(): boolean {
    return this._canAdvance && this.isOperatedAd;
  }
  set canAdvance(can: boolean) {
    this._canAdvance = can;
  }
  get canUpGrade(): boolean {
    return this._canUpGrade && this.isOperatedSJ;
  }
  set canUpGrade(can: boolean) {
    this._canUpGrade = can;
  }
  hasRedPoint(): boolean {
    return this.canAdvance || this.canUpGrade;
  }
}

export class HeroRedPoint {
  static readonly getInstance = perLogin(() => new HeroRedPoint());
  readonly _heroRedPointMap = new Map<number, RedPointStruct>();

  private entry(actorId: number): RedPointStruct {
    const dots = this._heroRedPointMap.get(actorId) ?? new RedPointStruct();
    this._heroRedPointMap.set(actorId, dots);
    return dots;
  }

  /** Shows new dots. It hides none. */
  setAllHeroRedPoint(): void {
    if (!isOn()) return;
    for (const hero of ObjectManager.$gameParty.allMember()) {
      const dots = this.entry(hero._actorId);
      if (hero.canLevelOrTransfer()) dots.canAdvance = true;
      if (hero.canShengJie()) dots.canUpGrade = true;
    }
  }

  /** Works out the dots of all heroes anew: they share the things that a rise costs. */
  compareAll(): void {
    for (const { _actorId } of ObjectManager.$gameParty.allMember()) this.resetActorRedPoint(_actorId);
  }

  resetActorRedPoint(actorId: number, callback: Callback = null): void {
    if (!isOn()) return;
    const hero = heroOf(actorId);
    const dots = this.entry(actorId);
    dots.canAdvance = hero.canLevelOrTransfer();
    dots.canUpGrade = hero.canShengJie();
    callback?.();
  }

  // ---------------------------------------------------------------- changes by the player

  clearActorAdvanceRedPoint({ _actorId }: Hero, callback: Callback = null): void {
    const dots = this._heroRedPointMap.get(_actorId);
    if (!dots) return;
    if (dots.canAdvance) dots.isOperatedAd = false;
    dots.canAdvance = false;
    callback?.();
  }
  clearActorShengJieRedPoint({ _actorId }: Hero, callback: Callback = null): void {
    const dots = this._heroRedPointMap.get(_actorId);
    if (!dots) return;
    if (dots.canUpGrade) dots.isOperatedSJ = false;
    dots.canUpGrade = false;
    callback?.();
  }
  setActorAdvanceOperate({ _actorId }: Hero): void {
    const dots = this._heroRedPointMap.get(_actorId);
    if (dots) dots.isOperatedAd = true;
  }
  setActorShengJieOperate({ _actorId }: Hero): void {
    const dots = this._heroRedPointMap.get(_actorId);
    if (dots) dots.isOperatedSJ = true;
  }

  // ---------------------------------------------------------------- queries

  actorHasRedPoint(actorId: number): boolean {
    return this._heroRedPointMap.get(actorId)?.hasRedPoint() ?? false;
  }
  actorAdvanceRedPoint(actorId: number): boolean {
    return this._heroRedPointMap.get(actorId)?.canAdvance ?? false;
  }
  actorUpGradeRedPoint(actorId: number): boolean {
    return this._heroRedPointMap.get(actorId)?.canUpGrade ?? false;
  }
  HeroButtonRedPointCount(): number {
    return [...this._heroRedPointMap].filter(([id, dots]) => dots.hasRedPoint() && !heroOf(id).isFarmer()).length;
  }
}

declare module '../../services' {
  interface Services {
    HeroRedPoint: typeof HeroRedPoint;
  }
}
services.HeroRedPoint = HeroRedPoint;
