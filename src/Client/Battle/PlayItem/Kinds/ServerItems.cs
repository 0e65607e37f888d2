using static eGame_TeamMatchEffect;

namespace Brimzel.PlayItem;

// The items that are only heard and seen here: all that they do is decided by the server.

/// <summary>Raises walls of ice.</summary>
public class ObstacleItem() : PlayItemBase(eSound.PlayItem2);

/// <summary>Lays mines that hold whoever steps on them.</summary>
public sealed class SnareItem() : PlayItemBase(eSound.PlayItem3);

/// <summary>Leaves a cloud of poison.</summary>
public sealed class CloudkillItem() : PlayItemBase(eSound.PlayItem5);

/// <summary>Shows its user where the other heroes are.</summary>
public sealed class MarkItem() : PlayItemBase(eSound.PlayItem6);

/// <summary>Muddles the steps of the enemies in an area.</summary>
public class ConfusePlayItem() : PlayItemBase(eSound.PlayItem9);

/// <summary>Opens a hole that takes most of the hit points of everyone near it.</summary>
public sealed class BlackholeItem() : PlayItemBase(eSound.PlayItem10);

/// <summary>Bars the skills of the enemy heroes in an area.</summary>
public sealed class SilenceItem() : PlayItemBase(eSound.Item_silence, Fx_SilenceArea);

/// <summary>The team battle's confusion.</summary>
public sealed class TeamConfuseItem : ConfusePlayItem;

/// <summary>Slows the enemies in an area.</summary>
public sealed class TeamRangeSlowItem() : PlayItemBase(eSound.Item_frost, Fx_SlowArea);

/// <summary>The team battle's silence.</summary>
public sealed class TeamRangeSilenceItem() : PlayItemBase(eSound.Item_silence, Fx_SilenceArea);

/// <summary>Cures the team in an area.</summary>
public sealed class TeamRangeCureItem() : PlayItemBase(eSound.PlayItem1, Fx_CureArea);

/// <summary>Quickens and strengthens the team in an area.</summary>
public sealed class TeamRangeSpeedAttackUpItem() : PlayItemBase(eSound.ltem_buff, Fx_AdvanceArea);

/// <summary>Hardens the team in an area.</summary>
public sealed class TeamRangeDefenseUpItem() : PlayItemBase(eSound.Item_protect, Fx_ProtectArea);

/// <summary>Heals the team in an area.</summary>
public sealed class TeamRangeHealItem() : PlayItemBase(eSound.PlayItem7, Fx_HealArea);

/// <summary>The team battle's walls of ice.</summary>
public sealed class TeamTeamObstacleItem : ObstacleItem;

/// <summary>The team battle's blink.</summary>
public sealed class TeamBlinkItem : BlinkItem;
