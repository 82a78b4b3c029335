/** A number above a battler who was hit or healed. It drops into position and fades. */
import { DigitClip } from '../../engine/clips/DigitClip';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { number } from '../../engine/expr';
import { ease, stopTweens, tween } from '../../engine/time/tween';
import type { Game_ActionResult } from '../../party/actions/Game_ActionResult';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { loadSystem } from '../resources/addresses';

const DIGITS = '0123456789';
const MISS = 'miss';
const [HEALTH, MANA, HEALING] = [0, 1, 2];
const MOVE = 1000;

export class Sprite_Damage extends DigitClip {
  _isOver = false;
  readonly _dropHeight = 100;
  /** Position at which the first number stopped, where later ones must stop as well. */
  private restY: number | null = null;

  constructor() {
    super(loadSystem('Damage2'), DIGITS);
    this.scale(number(Functions.getFormula(formulaIds.damageScale, '1'), {}, 1));
  }

  isOver(): boolean {
    return this._isOver;
  }
  animationEnd(): void {
    this._isOver = true;
    this.visible = false;
  }

  /** Shows the battler's oldest result that was not shown yet, and returns it. */
  setup(target: Game_Battler): Game_ActionResult | undefined {
    const result = target.shiftDamagePopup();
    if (!result) {
      this.animationEnd();
      return;
    }
    if (result.missed || result.evaded) this.createMiss();
    else if (result.hpAffected) this.createDigits(HEALTH, result.hpDamage, result.critical);
    else if (target.isAlive() && result.mpDamage !== 0) this.createDigits(MANA, result.mpDamage, result.critical);
    this.fallFrom(-this._dropHeight);
    return result;
  }

  /** Shows a number in a war, where it rises from below. */
  setupFromZhanqi(baseRow: number | null, value: number, iscritical: boolean): void {
    this.at({ alpha: 1, visible: true });
    if (value) this.createDigits(baseRow, value, iscritical);
    else this.createMiss();
    this.fallFrom(this._dropHeight);
  }

  private fallFrom(distance: number): void {
    this.restY ??= this.y;
    const y = this.restY;
    stopTweens(this);
    this.y = y + distance;
    tween<DisplayNode>(this, { y }, MOVE, ease.elasticOut);
    tween<DisplayNode>(this, { alpha: 0 }, MOVE, ease.linear, { delay: MOVE, onDone: () => this.animationEnd() });
  }

  createMiss(): void {
    this.address = loadSystem('DamageMiss');
    this.cells = MISS;
    this.value = MISS;
  }
  createDigits(baseRow: number | null, value: number, critical: boolean): void {
    const healing = Functions.isRPG() ? 'Damage2' : 'Damage6';
    const sheets: Readonly<Record<number, string>> = {
      [HEALTH]: value < 0 ? healing : 'Damage1',
      [MANA]: 'Damage4',
      [HEALING]: healing,
    };
    const sheet = critical ? 'Damage5' : sheets[baseRow ?? -1];
    if (sheet) this.address = loadSystem(sheet);
    this.cells = DIGITS;
    this.value = Math.abs(Math.trunc(value));
  }
}
