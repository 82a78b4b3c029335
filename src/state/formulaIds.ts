/** Numbers of the formulas that client and server read from the table `$gongshi`. */
export const formulaIds = {
  combatPower: 1,
  /** The first of eight formulas in the order of `STATISTICS`, as are the next two. */
  heroStatistics: 30,
  gearStatistics: 74,
  enemyStatistics: 122,

  weaponHit: 38,
  skillHit: 39,
  critical: 40,
  /** Limits for these chances, for damage by element, and for some special rates. */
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

  /** Experience for levels above the table of the classes, and the condition for using this formula. */
  highLevelExp: 109,
  isHighLevel: 120,

  /** Growth rates that the pages of a hero show. */
  hpGrowth: 82,
  mpGrowth: 83,
  atkGrowth: 84,
  intsGrowth: 85,
  intsdefGrowth: 86,
  defGrowth: 87,
  burstGrowth: 88,
  fortuneGrowth: 89,

  /** Stamina that is deducted for a victory. */
  staminaCost: 48,
  /** Number of times that a piece can be strengthened: for older equipment, and for all other. */
  olderGearLevels: 49,
  gearLevels: 99,
  /** Shares of the materials and of the coins that are returned when a piece is dismantled. */
  refundedMaterials: 100,
  refundedCoins: 101,
  recastTokens: 106,
  recastPrice: 107,
  suitStones: 139,

  /** Milliseconds for which a player can hold a public mine. */
  mineTime: 51,
  /** Extensions of the time for which heroes work on a farm: maximum number, and price. */
  mostExtensions: 54,
  extensionPrice: 57,
  /** Milliseconds per day for which heroes can train. */
  trainingTime: 59,
  classResetPrice: 63,
  gradeResetPrice: 132,
  /** Maximum number of chivalry errands with a reward per day. */
  errandsADay: 134,
  /** Seconds between two updates of the tips at the boss. */
  bossTipsPeriod: 70,

  /** Items that can be used instead of money. */
  tillingToken: 65,
  challengeToken: 66,
  seizeToken: 67,
  refreshToken: 68,
  makeUpToken: 69,
  classResetToken: 130,
  gradeResetToken: 131,
  sweepOrder: 137,

  /** Values of the drill: a soldier's strength, and the camps. */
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

  /** Size of city names, and of the numbers above fighters. */
  cityNameSize: 96,
  damageScale: 97,
} as const;
