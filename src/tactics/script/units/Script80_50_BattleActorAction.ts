/** Makes a unit take a pose, and shows changes of health, mana or money above it. */
import type { ByteReader } from '../../../engine/base/ByteReader';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { STEPS } from './Script79_4f_BattleActorTurn';
import { isPresent, unitOf } from './who';

/** Id that represents the acting unit. */
const ACTING = 1027;
const NUMBERS = ['hurt_hp', 'hurt_mp', 'hurt_money'] as const;

export class Script80_50_BattleActorAction extends Script {
  hurt_hp = 0;
  hurt_mp = 0;
  hurt_money = 0;

  /** If one value follows the pauses, it is a change of money. Two values are changes of health and mana. */
  constructor(
    public actor_id = 0,
    public action = 0,
    public delay1 = 0,
    public delay2 = 0,
    ...changes: [] | [money: number] | [hp: number, mp: number]
  ) {
    super(codes.CMD_BATTLE_ACTOR_ACTION);
    const [first = 0, mp] = changes;
    if (mp === undefined) this.hurt_money = first;
    else {
      this.hurt_hp = -first;
      this.hurt_mp = -mp;
    }
  }

  override initPara(buffer: ByteReader, position: number): number {
    const end = super.initPara(buffer, position);
    this.delay1 *= STEPS;
    return end;
  }

  override HandleScript(): number {
    if (this.frame === 0) this.need_frame = this.delay1 && this.delay1 + 1;
    if (this.frame === this.delay1) this.act();
    return this.wait();
  }

  private act(): void {
    const unit = this.actor_id === ACTING ? SRPGApp.history.cur_actor : unitOf(this.actor_id);
    if (unit && isPresent(unit) && unit.GetCurHp() > 0) {
      this.need_frame = this.delay1 + unit.setState(this.action) + this.delay2;
      for (const number of NUMBERS) if (this[number]) unit[number] = this[number];
    }
    this.need_frame ||= 1;
  }
}
