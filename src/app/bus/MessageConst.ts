/** Names of the local events that screens send one another. */
export const MessageConst = {
  MASSAGE_BAG_REFRESH_BAGVIEW: 'massage_bag_refresh_bagview',
  MASSAGE_MANOEUVRE_CHANGE_SOLDIER: 'massage_manoeuvre_change_soldier',
  MASSAGE_SMELT_CHANGE_EQUIP: 'massage_smelt_change_equip',
  MASSAGE_BAG_EXCHANGE_EQUIP: 'massage_bag_exchange_equip',
  MASSAGE_MANOEURE_INTERIOR: 'massage_manoeure_interior',
  MASSAGE_MANOEURE_UNLOCK_LEGION: 'massage_manoeure_unlock_legion',
  MASSAGE_MANOEURE_UNLOCK_HOSPITAL: 'massage_manoeure_unlock_hospital',
  MASSAGE_MANOEURE_LEGION_ACTOR: 'massage_manoeure_Legion_actor',
  MASSAGE_MANOEURE_LEGION_SOLDIER: 'massage_manoeure_Legion_soldier',
  MASSAGE_MANOEURE_LEGION_FLAG: 'massage_manoeure_Legion_flag',
  MASSAGE_MANOEUVRE_LEGION_CHANGE: 'massage_manoeuvre_legion_change',
  MASSAGE_MANOEUVRE_FIGHT_LEGION_CHANGE: 'massage_manoeuvre_fight_legion_change',
  MASSAGE_MANOEUVRE_FIGHT_END: 'massage_manoeuvre_fight_end',
  MASSAGE_ACTOR_UPGRADE_QUALITY_END: 'massage_actor_upgrade_quality_end',
} as const;
