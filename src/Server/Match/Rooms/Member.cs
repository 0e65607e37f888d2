using TolvanMatch;

namespace Server;

/// <summary>Somebody in a room. A robot has no connection.</summary>
sealed class Member(long playerId, Connection<Protocol>? line, Look look)
{
    public long PlayerId => playerId;
    public Connection<Protocol>? Line => line;
    public bool IsRobot => line is null;
    public Look Look { get; set; } = look;
    public sbyte Position { get; set; }
    public bool IsReady { get; set; }

    /// <summary>Whether the player stands in the room, elsewhere in the lobby, or at a battle's result.</summary>
    public int State { get; set; }

    public RobotEntrant EnlistRobot(sbyte team) => new(playerId, Look.Weapon) { Team = team };
}

/// <summary>What a room shows of an account.</summary>
sealed record Look(
    PlayerIconInfo Badge,
    int HeroId,
    List<EquipSimpleInfo> Equipment,
    List<SkinSimpleInfo> Skins,
    int DroneId,
    PlayerArenaInfo Arena)
{
    public EquipSimpleInfo Weapon => Equipment.Find(item => Loadout.IsWeaponId(item.Id))!;

    /// <summary>The same with another weapon of the same level.</summary>
    public Look With(int weaponId) => this with
    {
        Equipment = [new EquipSimpleInfo { Id = weaponId, Lv = Weapon.Lv, SelColor = 1 }, .. Equipment.Where(item => item != Weapon)],
    };

    /// <exception cref="RefusedException">The player has no hero yet.</exception>
    public static Look Of(Player player) => new(
        player.Account.Badge(),
        player.Hero.Id,
        player.Account.WornEquipment(),
        player.Account.WornSkins(),
        player.Info.SelDroneId,
        Codec.Copy(player.Account.Arena));
}
