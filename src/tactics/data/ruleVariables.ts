/**
 * Variables of the campaign (`var2`) with which scripts change rules or read what has happened. All other variables are
 * used only by scripts.
 */
export const ruleVariables = {
  /** Units that join the army: 1 if their level is fixed, and that level. */
  hasFixedLevel: 4050,
  fixedLevel: 4051,
  /** Maximum level of the player's units and of enemies, and minimum level of enemies. The minimum has priority. */
  mostOwnLevel: 5200,
  mostEnemyLevel: 5201,
  leastEnemyLevel: 5033,
  /** Revived units: number of the player's best units whose average level they get, and the levels added to it. */
  revivedLikeBest: 5010,
  revivedLevels: 5038,
  /** If not 0, a new job changes a unit's abilities. */
  jobRenewsAbilities: 4081,

  /** If 1, skills with certain effects are disabled. */
  forbidsSkills: 5009,
  /** Up to 10: number of tenths by which all skills are stronger. */
  strongerSkills: 5302,
  /** If 1, attacks from the side and from behind are stronger. */
  facingCounts: 5026,
  /**
   * `milderAilments` is 1 if some ailments are replaced by milder ones, `plague` if they are replaced by the plague.
   */
  milderAilments: 4053,
  plague: 5027,
  /** If 1, no buttons open after a unit that has already acted has moved. */
  noButtons: 5018,

  /** The weather before an eclipse, and the duration of the eclipse in rounds. */
  weatherBefore: 5015,
  eclipseRounds: 5016,
  /** Replaces the time of day. */
  hour: 5025,
  /** Id of the unit that made the last kill. */
  killer: 5037,

  /** Goods: the number of pieces, and the part of the table to which indexes in scripts refer. */
  pieces: 5000,
  goodsBlock: 4080,
  /** The same variable has a second meaning. If it is 1, scripts read ids by the position in the player's side. */
  readsIdsByPlace: 4080,
  /** Level and experience of the last piece that was taken away. */
  takenLevel: 4069,
  takenExperience: 4070,
  /** If not 0, abilities read by scripts include the bonuses of gear. */
  readsWithGear: 5040,

  /** For sides with more than 16 units: whether positions refer to a group, and the current group. */
  placesInGroups: 5004,
  group: 5006,
  /** If 1, some commands find their units in battles in the same way as in stories. */
  unitsAsInStories: 5007,
  /** If not 0, figures don't turn to the player. */
  staysTurned: 5081,

  /** The number in the names of stages. */
  stageNumber: 4052,
  /** If greater than 0, the story ends, even if the rules would let it continue. */
  endsHere: 5017,
  /** If 123, the campaign is being played a second time. */
  toldAgain: 4071,
  /** Writing 1 clears all variables, or dismisses the army. */
  clearsVariables: 5021,
  dismissesArmy: 5022,
} as const;
