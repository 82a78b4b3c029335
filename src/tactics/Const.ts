/**
 * Constants shared by the whole tactics mode, its random numbers, and some values that are passed from one part to
 * another.
 */
import { randomBelow } from '../engine/base/random';
import { services } from '../services';

export class Const {
  // Sides.
  static readonly ACTOR_RELATION_OWN = 0;
  static readonly ACTOR_RELATION_FRIEND = 1;
  static readonly ACTOR_RELATION_ENEMY = 2;

  // States of the campaign.
  static readonly GAME_STATE_LOGO = 0;
  static readonly GAME_STATE_MENU = 1;
  static readonly GAME_STATE_REDE = 2;
  static readonly GAME_STATE_BATTLE = 3;
  static readonly GAME_STATE_BATTLE_END = 4;
  static readonly GAME_STATE_END = 5;

  // Bits for a unit's ailments. If CLEAR is set, the other bits name ailments that end.
  static readonly UNNORMAL_STATE_NONE = 0;
  static readonly UNNORMAL_STATE_PALSY = 2;
  static readonly UNNORMAL_STATE_STUN = 4;
  static readonly UNNORMAL_STATE_PUZZLE = 8;
  static readonly UNNORMAL_STATE_POISON = 16;
  static readonly UNNORMAL_STATE_MISS = 32;
  static readonly UNNORMAL_STATE_BLIND = 64;
  static readonly UNNORMAL_STATE_CLEAR = 128;
  static readonly UNNORMAL_STATE_OBFUSCATION = 256;
  static readonly UNNORMAL_STATE_WEAKED = 512;

  // Abilities by their index: attack, spirit, defence, burst, morale, steps, health, mana.
  static readonly ACTOR_ABILITY_POWER = 0;
  static readonly ACTOR_ABILITY_INTELLEGENCE = 1;
  static readonly ACTOR_ABILITY_DEFENCE = 2;
  static readonly ACTOR_ABILITY_EXPLOSION = 3;
  static readonly ACTOR_ABILITY_FORTUNE = 4;
  static readonly ACTOR_ABILITY_SPEED = 5;
  static readonly ACTOR_ABILITY_HPUP = 6;
  static readonly ACTOR_ABILITY_MPUP = 7;

  // Level of an ability: lowered, normal, raised.
  static readonly ACTOR_ABILITY_DOWN = 0;
  static readonly ACTOR_ABILITY_NORMAL = 1;
  static readonly ACTOR_ABILITY_UP = 2;

  // The same abilities, as special effects name them.
  static readonly ACTOR_BATTLE_POWER = 951;
  static readonly ACTOR_BATTLE_INTELLEGENCE = 952;
  static readonly ACTOR_BATTLE_DEFENCE = 953;
  static readonly ACTOR_BATTLE_EXPLOSION = 954;
  static readonly ACTOR_BATTLE_FORTUNE = 955;
  static readonly ACTOR_BATTLE_SPEED = 956;
  static readonly ACTOR_BATTLE_HPUP = 957;
  static readonly ACTOR_BATTLE_MPUP = 958;
  /**
   * The first five of them, but only in the effects that `UnitEffectMap` lists as `ABILITY_TYPES`. Everywhere else that
   * is `ALL_ABILITIES`.
   */
  static readonly ACTOR_BATTLE_ALL = 999;

  // Indexes of the lists of effects that apply to an area.
  static readonly RANGE_ADD_POWER = 1;
  static readonly RANGE_REDUCE_POWER = 2;
  static readonly RANGE_ADD_DEFENCE = 3;
  static readonly RANGE_REDUCE_DEFENCE = 4;
  static readonly RANGE_ADD_INTELLEGENCE = 5;
  static readonly RANGE_REDUCE_INTELLEGENCE = 6;
  static readonly RANGE_ADD_EXPLOSION = 7;
  static readonly RANGE_REDUCE_EXPLOSION = 8;
  static readonly RANGE_ADD_FORTUNE = 9;
  static readonly RANGE_REDUCE_FORTUNE = 10;
  static readonly RANGE_ADD_SPEED = 11;
  static readonly RANGE_REDUCE_SPEED = 12;
  static readonly RANGE_ADD_HP = 31;
  static readonly RANGE_ADD_MP = 32;
  static readonly RANGE_ADD_HP_PRE = 33;
  static readonly RANGE_ADD_MP_PRE = 34;
  static readonly RANGE_ADD_BUFF = 35;
  static readonly RANGE_RECOVERY_BUFF = 36;
  static readonly RANGE_ADD_FRIEND_INJURY = 37;
  static readonly RANGE_ADD_SKILLHURT = 51;
  static readonly RANGE_REDUCE_SKILLHURT = 52;
  static readonly RANGE_ADD_MOVECONSUME = 53;
  static readonly RANGE_RESTRICT_ACTION = 54;
  static readonly RANGE_ADD_POW_INTS = 55;
  static readonly RANGE_BEATTACKED_ADDMP = 82;
  static readonly RANGE_CONTROL_TOWER = 91;
  static readonly RANGE_ADD_TOWER_ABILITY = 92;
  static readonly RANGE_KEEP_LAND = 93;

  // Codes with which formulas ask for effects on an area that don't change abilities.
  static readonly RANGE_BUFF_REDUCE_SKILLHURT = 961;
  static readonly RANGE_BUFF_ADD_SKILLHURT = 962;
  static readonly RANGE_BUFF_ADD_POWINT = 963;
  static readonly RANGE_CANCONTROL_TOWER = 964;
  static readonly RANGE_ADD_TOWERABILITY = 965;
  static readonly RANGE_ADD_LAND_ABILITY = 966;
  static readonly RANGE_BE_ATTACK_ADD_MP = 967;
  static readonly RANGE_ADD_HP_PRE_EFFECT = 968;
  static readonly RANGE_ADD_MP_PRE_EFFECT = 969;

  // Poses and motions of a unit.
  static readonly ACTOR_STATE_NORMAL = 0;
  static readonly ACTOR_STATE_CELEBRATE = 1;
  static readonly ACTOR_STATE_DEF = 2;
  static readonly ACTOR_STATE_HITTED = 3;
  static readonly ACTOR_STATE_WEAK = 4;
  static readonly ACTOR_STATE_ATTACK_PREPARE = 5;
  static readonly ACTOR_STATE_ATTACK = 6;
  static readonly ACTOR_STATE_ATTACK_TWICE = 7;
  static readonly ACTOR_STATE_ROUND_SLOW = 8;
  static readonly ACTOR_STATE_BREATH = 9;
  static readonly ACTOR_STATE_FAINT = 10;
  static readonly ACTOR_STATE_ROUND_QUICK = 11;
  static readonly ACTOR_STATE_ROUND_NORMAL = 12;
  static readonly ACTOR_STATE_MOVE = 13;
  static readonly ACTOR_STATE_LEAVE_NORMAL = 14;
  static readonly ACTOR_STATE_LEAVE_HIDE = 15;
  static readonly ACTOR_STATE_LEAVE_DEAD = 16;
  static readonly ACTOR_STATE_ATTACKED = 17;
  static readonly ACTOR_STATE_DEADLY_ATTACK_PREPARE = 18;
  static readonly ACTOR_STATE_NORMAL_ATTACK = 19;
  static readonly ACTOR_STATE_GOOD_GIVE = 20;
  static readonly ACTOR_STATE_GOOD_ACCEPT = 21;
  static readonly ACTOR_STATE_SKILL_PREPARE = 22;
  static readonly ACTOR_STATE_ATTACK_PREPARE_SOUND = 23;
  static readonly ACTOR_STATE_ACTION_DEF = 24;
  static readonly ACTOR_STATE_CELEBRATE_NO_SOUND = 25;
  static readonly ACTOR_STATE_MONEY_CHANGE = 26;
  static readonly ACTOR_STATE_SKILL_ATTACKED = 28;
  static readonly ACTOR_STATE_SKILL_PREPARE_ANIMAL = 29;
  static readonly ACTOR_STATE_BUFF_ADD = 30;
  static readonly ACTOR_STATE_SHOW_HITE = 31;

  // Flags for drawing a unit: mirrored, grey.
  static readonly TRANS_NONE = 0;
  static readonly TRANS_MIRROR = 2;
  static readonly TRANS_FINISH = 8;

  // Weather.
  static readonly AIR_TYPE_SUN = 0;
  static readonly AIR_TYPE_CLOUDY = 1;
  static readonly AIR_TYPE_RAIN = 2;
  static readonly AIR_TYPE_BIG_RAIN = 3;
  static readonly AIR_TYPE_SNOW = 4;
  static readonly AIR_TYPE_ECLIPSE = 5;

  // Durations in steps of 1/60 s.
  static readonly TIMER_SHOW_START_FRAME = 0;
  static readonly TIMER_SHOW_MOVE_REGION = 10;
  static readonly TIMER_SHOW_ATTACK_REGION = 10;
  static readonly TIMER_ACTOR_ATTACK_FRAME = 4;
  static readonly TIMER_ACTOR_CHANGE_STYLE_FRAME = 10;
  static readonly TIMER_ACTOR_MOVE = 2;
  static readonly TIMER_ACTOR_LEAVE_NORMAL_FRAME = 3;
  static readonly TIMER_ACTOR_ROUND_SLOW_FRAME = 9;
  static readonly TIMER_ACTOR_FAINT_FRAME = 8;
  static readonly TIMER_ACTOR_ROUND_NORMAL_FRAME = 4;
  static readonly TIMER_ACTOR_ROUND_QUICK_FRAME = 1;
  static readonly TIMER_ACTOR_TURN_DELAY = 2;
  static readonly TIMER_ACTOR_PREPARE_ATTACK_DELAY = 15;
  static readonly TIMER_ACTOR_DEADLY_ATTACK_SOUND_DELAY = 6;
  static readonly TIMER_ACTOR_HIT_DELAY = 5;
  static readonly TIMER_GOOD_GIVE_FRAME = 15;
  static readonly TIMER_GOOD_ACCEPT_FRAME = 15;
  static readonly TIMER_MAGIC_FRAME = 1;
  static readonly TIMER_ACTOR_APPEAR = 4;
  static readonly TIMER_REDE_MENU_SHOW_FRAME = 5;
  static readonly REDE_MAP_FACE_APPEAR_FRAME = 2;
  static readonly TIMER_HIGH_LIGHT_FRAME = 10;

  // Sizes and limits.
  /** Width and height of a tile in pixels. */
  static readonly SCENE_TILE_WIDTH = 144;
  static readonly MAX_CHAR_VAR_NUM = 9999;
  static readonly MAX_INT_VAR_NUM = 9999;
  static readonly MAX_FORCE_LIMIT = 16;
  static readonly BUFF_DURATION_ROUND_SIZE = 20;
  /** Type of the effect that raises the level of the unit's weapon or coat. */
  static readonly SEID_ADD_EQUIP_LEVEL = 424;
  static readonly GOOD_SKILL_HIT_RATIO_BOOST_MOST_PRIO = true;

  /**
   * Length of the lists in which a unit has one entry per skill. It is set from the table of rules before any unit is
   * created.
   */
  static MAX_SKILL_NUM = 100;

  // Type of the game, set each time the player enters a server.
  static ISBIGMAP = false;
  static ISRPG = false;

  // The last change of a unit's health. The code that makes the change stores it here for the unit's sprite.
  static hitNumber = 0;
  static ispoison = false;
  static isUpHp = false;

  /** A random whole number that is at least 0 and less than `max`. */
  static rand(max = 20_000_000): number {
    return randomBelow(max);
  }

  /** Fills the first `length` entries with the value. A shorter list becomes longer. */
  static memset<Value>(arr: Value[] | null | undefined, val: Value, length: number): Value[] {
    const list = arr ?? [];
    if (length >= list.length) list.length = length;
    return list.fill(val, 0, length);
  }

  static memclear<Value>(arr: Value[] | null | undefined): Value[] {
    const list = arr ?? [];
    list.length = 0;
    return list;
  }
}

declare module '../services' {
  interface Services {
    Const: typeof Const;
  }
}
services.Const = Const;
