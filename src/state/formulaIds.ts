/** Numbers of the formulas that client and server look up in the table `$gongshi`. */
export const formulaIds = {
  combatPower: 1,
  /** The first of eight, in the order of `STATISTICS`. `gearStatistics` and `enemyStatistics` are rows of eight, too. */
  heroStatistics: 30,
  gearStatistics: 74,
  enemyStatistics: 122,

  weaponHit: 38,
  skillHit: 39,
  critical: 40,
  /** Bounds of these chances, of damage by element, and of some special rates. */
  mostWeaponHit: 110,
  leastWeaponHit: 111,
  mostCritical: 112,
  leastCritical: 113,
  mostSkillHit: 114,
  leastSkillHit: 115,
  leastElementRate: 116,
  mostElementRate: 117,
  leastSpecialRate: 118,
  mostSpecialRate: 119,

  /** Experience for levels beyond the curve of the classes, and the condition under which it counts. */
  highLevelExp: 109,
  isHighLevel: 120,

  /** Growth that the pages of a hero show. */
  hpGrowth: 82,
  mpGrowth: 83,
  atkGrowth: 84,
  intsGrowth: 85,
  intsdefGrowth: 86,
  defGrowth: 87,
  burstGrowth: 88,
  fortuneGrowth: 89,

  /** Stamina that a victory costs. */
  staminaCost: 48,
  /** Times that a piece can be strengthened: pieces of the older kind, and all others. */
  olderGearLevels: 49,
  gearLevels: 99,
  /** Parts of the materials and of the coins that come back when a piece is taken apart. */
  refundedMaterials: 100,
  refundedCoins: 101,
  recastTokens: 106,
  recastPrice: 107,
  suitStones: 139,

  /** Milliseconds for which a public mine is held. */
  mineTime: 51,
  /** More time for heroes who work on a holding: how often it can be bought, and its price. */
  mostExtensions: 54,
  extensionPrice: 57,
  /** Milliseconds a day in which heroes can train. */
  trainingTime: 59,
  classResetPrice: 63,
  gradeResetPrice: 132,
  /** Errands of the chivalry that are paid in one day. */
  errandsADay: 134,
  /** Seconds between two updates of the boss's tips. */
  bossTipsPeriod: 70,

  /** Items that pay in place of money. */
  tillingToken: 65,
  challengeToken: 66,
  seizeToken: 67,
  refreshToken: 68,
  makeUpToken: 69,
  classResetToken: 130,
  gradeResetToken: 131,
  sweepOrder: 137,

  /** The drill: a soldier's strength, and the camps. */
  soldierPower: 140,
  campUpgrade: 152,
  campOutputByHero: 153,
  campRoomByHero: 154,
  campCoins: 155,
  campFood: 156,
  campOrders: 157,
  soldierTrainingTime: 160,
  soldierTrainingCost: 161,
  researchCost: 167,
  healingCost: 169,
  healingTime: 170,

  /** Size of the names over cities, and of the numbers over battlers. */
  cityNameSize: 96,
  damageScale: 97,
} as const;
