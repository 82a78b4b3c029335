/** Numbers by which data name the traits, flags and icons of battlers. */
export class BattlerCodes {
  static readonly TRAIT_ELEMENT_RATE = 11;
  static readonly TRAIT_DEBUFF_RATE = 12;
  static readonly TRAIT_STATE_RATE = 13;
  static readonly TRAIT_STATE_RESIST = 14;
  static readonly TRAIT_PARAM = 21;
  static readonly TRAIT_XPARAM = 22;
  static readonly TRAIT_SPARAM = 23;
  static readonly TRAIT_ATTACK_ELEMENT = 31;
  static readonly TRAIT_ATTACK_STATE = 32;
  static readonly TRAIT_ATTACK_SPEED = 33;
  static readonly TRAIT_ATTACK_TIMES = 34;
  static readonly TRAIT_STYPE_ADD = 41;
  static readonly TRAIT_STYPE_SEAL = 42;
  static readonly TRAIT_SKILL_ADD = 43;
  static readonly TRAIT_SKILL_SEAL = 44;
  static readonly TRAIT_EQUIP_WTYPE = 51;
  static readonly TRAIT_EQUIP_ATYPE = 52;
  static readonly TRAIT_EQUIP_LOCK = 53;
  static readonly TRAIT_EQUIP_SEAL = 54;
  static readonly TRAIT_SLOT_TYPE = 55;
  static readonly TRAIT_ACTION_PLUS = 61;
  static readonly TRAIT_SPECIAL_FLAG = 62;
  static readonly TRAIT_COLLAPSE_TYPE = 63;
  static readonly TRAIT_PARTY_ABILITY = 64;

  static readonly TRAIT_ABSORB = 101;
  static readonly TRAIT_PENETRATE = 102;
  static readonly TRAIT_BLOOD_LOSS = 103;
  static readonly TRAIT_GOT_HURT = 104;
  static readonly TRAIT_YUANLIHUDUN = 105;
  static readonly TRAIT_OVERWEENING = 106;
  static readonly TRAIT_SAINT_ATTACK = 107;
  static readonly TRAIT_MENTAL_DEFENSE = 108;
  static readonly TRAIT_ASSIST_ATTR = 109;
  static readonly TRAIT_EVERY_TURN_REC = 110;
  static readonly TRAIT_REVIVE = 111;
  static readonly TRIAT_DOUBLE_ATTACK = 112;
  static readonly TRIAT_RE_HIT = 113;
  static readonly TRIAT_GUIDE_ATTACK = 114;
  static readonly TRIAT_RESTRAIN = 115;
  static readonly TRIAT_SPELL_OUTPUT = 116;
  static readonly TRIAT_REBOUND = 117;
  static readonly TRIAT_SUNDER = 118;
  static readonly TRAIT_DEATH_MAKR = 119;
  static readonly TRAIT_MP_HIT = 120;
  static readonly TRAIT_ADD_MOVE = 121;
  static readonly TRAIT_ENCOUNTER = 122;
  static readonly TRAIT_ATTACKHURTADD = 123;
  static readonly TRAIT_CONSUMEMP = 124;
  static readonly TRAIT_DEBUFF_HP_MP = 125;
  static readonly TRAIT_STATE_HURT = 126;
  static readonly TRAIT_ALL_ADDITION = 127;
  static readonly TRAIT_REDUCE_HP_MP = 128;
  static readonly TRAIT_SKILLS_TIMES = 129;
  static readonly TRAIT_SKILLS_CRIT = 130;
  static readonly TRAIT_CRIT_DAMAGE = 131;
  static readonly TRAIT_EVADED = 132;
  static readonly TRAIT_STOPRECOVER = 133;
  static readonly TRAIT_PURITY = 134;
  static readonly TRAIT_REVENGE = 135;
  static readonly TRAIT_TURNSTATEADD = 136;
  static readonly TRAIT_REVIVENEW = 137;
  /** Names special effects, of which it takes the first trait each. */
  static readonly TRAIT_BUNDLE = 9999;

  static readonly FLAG_ID_AUTO_BATTLE = 0;
  static readonly FLAG_ID_GUARD = 1;
  static readonly FLAG_ID_SUBSTITUTE = 2;
  static readonly FLAG_ID_PRESERVE_TP = 3;

  static readonly ICON_BUFF_START = 32;
  static readonly ICON_DEBUFF_START = 48;
}
