/**
 * Numbers of traits, flags and icons in the data of battlers. A trait has a code, a `dataId` that says what it applies
 * to, and a value, which is a share or a chance unless a comment says otherwise. Numbers in brackets are values of
 * `dataId`.
 */
export const BattlerCodes = {
  // The element, attribute or state `dataId`: damage by it, chance that it is weakened or caused, and immunity.
  TRAIT_ELEMENT_RATE: 11,
  TRAIT_DEBUFF_RATE: 12,
  TRAIT_STATE_RATE: 13,
  TRAIT_STATE_RESIST: 14,
  TRAIT_PARAM: 21,
  /** Chances and rates, numbered as in `BattlerRates`. */
  TRAIT_XPARAM: 22,
  TRAIT_SPARAM: 23,
  // Plain attacks: their elements and states, their speed (0 in points, 1 as a share), and how many more there are.
  TRAIT_ATTACK_ELEMENT: 31,
  TRAIT_ATTACK_STATE: 32,
  TRAIT_ATTACK_SPEED: 33,
  TRAIT_ATTACK_TIMES: 34,
  // Types of skills, and skills, that the battler has or can't use.
  TRAIT_STYPE_ADD: 41,
  TRAIT_STYPE_SEAL: 42,
  TRAIT_SKILL_ADD: 43,
  TRAIT_SKILL_SEAL: 44,
  // Types of weapons and armour that he can wear, and slots that are locked or sealed.
  TRAIT_EQUIP_WTYPE: 51,
  TRAIT_EQUIP_ATYPE: 52,
  TRAIT_EQUIP_LOCK: 53,
  TRAIT_EQUIP_SEAL: 54,
  TRAIT_SLOT_TYPE: 55,
  /** Chance of another action in the same turn. */
  TRAIT_ACTION_PLUS: 61,
  /** `dataId` is one of the flags below. */
  TRAIT_SPECIAL_FLAG: 62,
  /** How he falls: 0 normally, 1 like a boss, 2 at once. */
  TRAIT_COLLAPSE_TYPE: 63,
  TRAIT_PARTY_ABILITY: 64,

  /** Part of the damage of plain attacks that heals the attacker. */
  TRAIT_ABSORB: 101,
  /** Attacks reach others around the target, in the patterns of `ActionTargets`. */
  TRAIT_PENETRATE: 102,
  /** Raises an attribute with lost health. Here they are counted from attack, which is 0. */
  TRAIT_BLOOD_LOSS: 103,
  /** The value is an item, which is used on him when he is hurt. */
  TRAIT_GOT_HURT: 104,
  /** Most damage of one hit, as a part of his health. */
  TRAIT_YUANLIHUDUN: 105,
  /** All attributes become as high as his best one. */
  TRAIT_OVERWEENING: 106,
  /** Magic attack takes the place of attack. */
  TRAIT_SAINT_ATTACK: 107,
  /** Magic attack adds to his defence (0) or takes its place (1). */
  TRAIT_MENTAL_DEFENSE: 108,
  /** Raises an attribute by points. */
  TRAIT_ASSIST_ATTR: 109,
  /** Points that he gains each turn, see `TurnGain`. */
  TRAIT_EVERY_TURN_REC: 110,
  /** Health with which he stands up again, once. */
  TRAIT_REVIVE: 111,
  /** Chance of double damage. */
  TRIAT_DOUBLE_ATTACK: 112,
  /** What is certain, see `Certainty`. */
  TRIAT_RE_HIT: 113,
  /** Whoever fells an enemy attacks again. */
  TRIAT_GUIDE_ATTACK: 114,
  /** The defence of this kind of soldiers is multiplied by the value. */
  TRIAT_RESTRAIN: 115,
  /** More damage by skills of an element. */
  TRIAT_SPELL_OUTPUT: 116,
  /** Damage that comes back to the attacker: of plain attacks (0), physical skills (1), everything (2). */
  TRIAT_REBOUND: 117,
  /** More damage by plain attacks, in points. */
  TRIAT_SUNDER: 118,
  /** His hits leave a mark, by which later ones hurt more. */
  TRAIT_DEATH_MAKR: 119,
  /** Plain attacks use his mana for more damage; the value is what remains of it. */
  TRAIT_MP_HIT: 120,
  /** The number of further columns that his attacks reach. */
  TRAIT_ADD_MOVE: 121,
  /** Factor for the steps between two fights on the maps. */
  TRAIT_ENCOUNTER: 122,
  /**
   * More damage by plain attacks (0), by all skills, plain attacks included (1), to men (2) and to women (3); more
   * damage from men (4) and from women (5).
   */
  TRAIT_ATTACKHURTADD: 123,
  /** A formula for the mana that his hits take. */
  TRAIT_CONSUMEMP: 124,
  /** A formula for what a state takes each turn, see `TurnLoss`. */
  TRAIT_DEBUFF_HP_MP: 125,
  /** More damage to (0) or from (1) somebody in certain states. The value has the share at its end: "12|15|0.2". */
  TRAIT_STATE_HURT: 126,
  /** Raises an attribute, or the experience (`EXPERIENCE_OF_ALL`), of everybody on his side. */
  TRAIT_ALL_ADDITION: 127,
  /** Further damage, see `LOSSES` in `BattlerPowers`. */
  TRAIT_REDUCE_HP_MP: 128,
  /** Chance of casting a skill once more. */
  TRAIT_SKILLS_TIMES: 129,
  /** Chance of a critical hit by a skill, plain attacks included. */
  TRAIT_SKILLS_CRIT: 130,
  // Critical hits that hurt more, and hits that never reach him: plain attacks (0), physical skills (1), magic (2).
  TRAIT_CRIT_DAMAGE: 131,
  TRAIT_EVADED: 132,
  // Turns for which his hits keep others from healing, and after which he sheds his own states.
  TRAIT_STOPRECOVER: 133,
  TRAIT_PURITY: 134,
  // Raises an attribute with each fallen friend, and with each turn.
  TRAIT_REVENGE: 135,
  TRAIT_TURNSTATEADD: 136,
  /** How often he stands up again with full health. */
  TRAIT_REVIVENEW: 137,
  /** Contains special effects. Only the first trait of each counts. */
  TRAIT_BUNDLE: 9999,

  FLAG_ID_AUTO_BATTLE: 0,
  FLAG_ID_GUARD: 1,
  FLAG_ID_SUBSTITUTE: 2,
  FLAG_ID_PRESERVE_TP: 3,

  ICON_BUFF_START: 32,
  ICON_DEBUFF_START: 48,
} as const;

/** With these traits, a class allows types of weapons and armour. */
export const ALLOWS: Readonly<Record<string, number>> = {
  weapon: BattlerCodes.TRAIT_EQUIP_WTYPE,
  armor: BattlerCodes.TRAIT_EQUIP_ATYPE,
};

/** Points that `TRAIT_EVERY_TURN_REC` brings, and that `TRAIT_DEBUFF_HP_MP` takes. */
export const TurnGain = { MANA: 0, EXPERIENCE: 1, HEALTH: 2 } as const;
export const TurnLoss = { MANA: 0, HEALTH: 1 } as const;

/** What `TRIAT_RE_HIT` makes certain. A plain attack is a skill, too. The last one protects from critical attacks. */
export const Certainty = { ATTACKS_HIT: 0, SKILLS_HIT: 1, CRITICAL_ATTACKS: 2, NO_CRITICAL_DAMAGE: 3 } as const;

export const EXPERIENCE_OF_ALL = 8;
