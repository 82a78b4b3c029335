/**
 * Variables of the campaign (`var2`) by which scripts change the rules or learn what has happened. All others belong to the
 * scripts alone.
 */
export const ruleVariables = {
  /** Units that join: 1 if their level is fixed, and that level. */
  hasFixedLevel: 4050,
  fixedLevel: 4051,
  /** Highest level of own units and of enemies, and lowest level of enemies, which counts more. */
  mostOwnLevel: 5200,
  mostEnemyLevel: 5201,
  leastEnemyLevel: 5033,
  /** Revived units: how many of the best own units count for their level, and the levels that are added. */
  revivedLikeBest: 5010,
  revivedLevels: 5038,
  /** Other than 0: a new job changes a unit's abilities. */
  jobRenewsAbilities: 4081,

  /** 1: skills with some effects are forbidden. */
  forbidsSkills: 5009,
  /** Up to 10: all skills are stronger, by so many tenths. */
  strongerSkills: 5302,
  /** 1: attacks from the side and from behind are stronger. */
  facingCounts: 5026,
  /** 1: milder ailments take the place of some, or the plague does. */
  milderAilments: 4053,
  plague: 5027,
  /** 1: no buttons open after the walk of a unit that has acted. */
  noButtons: 5018,

  /** The weather before an eclipse, and the rounds that the eclipse lasts. */
  weatherBefore: 5015,
  eclipseRounds: 5016,
  /** Stands for the hour of the battle. */
  hour: 5025,
  /** Id of the unit that has killed last. */
  killer: 5037,

  /** Goods: the number of pieces, and the block of the table in which scripts count. */
  pieces: 5000,
  goodsBlock: 4080,
  /** The same variable has a second meaning: at 1, scripts read ids by places in the own side. */
  readsIdsByPlace: 4080,
  /** Level and experience of the last piece that was taken. */
  takenLevel: 4069,
  takenExperience: 4070,
  /** Other than 0: scripts read abilities with the additions by gear. */
  readsWithGear: 5040,

  /** Sides of more than 16 units: whether places count in groups, and the current group. */
  placesInGroups: 5004,
  group: 5006,
  /** 1: some commands find their units in battles as they do in stories. */
  unitsAsInStories: 5007,
  /** Other than 0: figures don't turn to the player. */
  staysTurned: 5081,

  /** The number in the names of stages. */
  stageNumber: 4052,
  /** Above 0: the story ends, even if the rules let it go on. */
  endsHere: 5017,
  /** 123: the campaign is told a second time. */
  toldAgain: 4071,
  /** Written with 1: all variables are cleared, or the army is dismissed. */
  clearsVariables: 5021,
  dismissesArmy: 5022,
} as const;
