/** Changes of the weather, and the effects of weather, time of day and ground on units. */
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import type { SRPGHistory } from './SRPGHistory';

const { AIR_TYPE_SUN, AIR_TYPE_CLOUDY, AIR_TYPE_RAIN, AIR_TYPE_BIG_RAIN, AIR_TYPE_SNOW, AIR_TYPE_ECLIPSE } = Const;

/** Weather by profile. A random number below 100 selects the first entry whose limit is higher. */
const PROFILES: readonly (readonly (readonly [below: number, weather: number])[])[] = [
  [
    [34, AIR_TYPE_SUN],
    [67, AIR_TYPE_CLOUDY],
    [90, AIR_TYPE_RAIN],
    [100, AIR_TYPE_BIG_RAIN],
  ],
  [
    [70, AIR_TYPE_SUN],
    [90, AIR_TYPE_CLOUDY],
    [100, AIR_TYPE_RAIN],
  ],
  [
    [10, AIR_TYPE_SUN],
    [35, AIR_TYPE_CLOUDY],
    [75, AIR_TYPE_RAIN],
    [100, AIR_TYPE_BIG_RAIN],
  ],
  [
    [15, AIR_TYPE_SUN],
    [50, AIR_TYPE_CLOUDY],
    [100, AIR_TYPE_SNOW],
  ],
  [
    [5, AIR_TYPE_SUN],
    [30, AIR_TYPE_CLOUDY],
    [100, AIR_TYPE_SNOW],
  ],
];

/** Values of the rule that switches these effects on. */
const NOTHING = 0;
const SKY_ONLY = 2;

export const Weather = {
  /**
   * Sets the weather, or selects it at random if the index is -1. Without `isChange` only half of the calls change
   * anything. An eclipse is never changed here.
   */
  changeAir(air_index: number, isChange = false): void {
    if (SRPGApp.modConst.ombrix_AI) {
      this.cur_air = AIR_TYPE_SUN;
      return;
    }
    if (this.cur_air === AIR_TYPE_ECLIPSE) return;
    if (Const.rand(100) < 50 && !isChange) return;
    if (air_index >= 0) this.cur_air = air_index;
    else {
      const draw = Const.rand(100);
      this.cur_air = PROFILES[this.air_type]?.find(([below]) => draw < below)?.[1] ?? this.cur_air;
    }
    this.GetWeatherSuitEffect();
  },
  GetWeatherSuitEffect(): void {
    if (this.game_state !== Const.GAME_STATE_BATTLE) return;
    if (SRPGApp.modConst.OPEN_WEATHER_TERRAIN_SUIT_EFFECT === NOTHING) return;
    for (const side of [this.battleEnemy, this.battleOwn, this.battleFriend])
      for (const unit of side) if (unit.hide !== 1) unit.UpdataGoodEffect();
  },
  /** Updates the effects of the ground. They apply only to the player's units. */
  GetTerrainSuitEffect(iOpenTerrainSuit = 1): void {
    if (this.game_state !== Const.GAME_STATE_BATTLE) return;
    if ([NOTHING, SKY_ONLY].includes(SRPGApp.modConst.OPEN_WEATHER_TERRAIN_SUIT_EFFECT)) return;
    for (const unit of this.battleOwn) if (unit.hide !== 1) unit.UpdataGoodEffect(iOpenTerrainSuit);
  },
} satisfies ThisType<SRPGHistory>;
