/*
 * Stages a battle on the roofed map and finds the hall's roof, which serves as the origin for the
 * offsets that StandAt takes. The chest is chosen from the map's own table as the one nearest to
 * that roof, and is then reported to the game as a server would do it.
 */
using Tolvan;
using TolvanBattle;

namespace Staging;

/// <summary>A battle at one hall of the roofed map, with the hall's chest in view.</summary>
public sealed class RoofedHall
{
    // Places, from the middle of the hall.
    public static readonly Vector3 Inside = Vector3.Zero;
    public static readonly Vector3 BehindItsWall = new(0, 0, 6);
    public static readonly Vector3 Beside = new(7.5f, 0, -3);

    const int Citadel = 3;
    const int SettlingSteps = 40;

    /// <summary>
    /// Field initializers run before the constructor's body, so the map is already loaded when the
    /// body looks for the roof.
    /// </summary>
    readonly StagedBattle battle = new StagedBattle { Map = Citadel }.Start(StagedBattle.Fighter(1));

    public RoofedHall()
    {
        Roof = Scenes.FindOne<BattleMap>()!.Node.Children.First(child => child.Name == "Roof");
        var row = DungeonComponentData.Instance.GetMapData(Citadel)
            .Where(row => row.ComponentType == (int)eDungeonComponentType.Chest)
            .MinBy(row => Vector3.Distance(Roof.WorldPosition, new Vector3(row.PositionX, 0, row.PositionZ)))!;

        DungeonComponentManager.Instance.ResetZone();
        battle.Receive(new ZoneChange { InBattleZoneInfos = [new() { Objects = [new MapChestInfo { Index = (short)row.Index }] }] });
        Chest = ObjectYard.Find<Brimzel.Map.Chest>();
    }

    public Node Roof { get; }

    public Brimzel.Map.Chest Chest { get; }

    public void StandAt(Vector3 offset)
    {
        var place = Roof.WorldPosition + offset;
        battle.Me.MoveController.SetForcePosition(place.X, place.Z, 0);
        // The camera jumps to the hero at once instead of gliding after him over the distance he
        // was moved.
        HeroCameraController.Current!.SetTargetPosition(smooth: false);
        StagedBattle.Play(SettlingSteps);
    }
}
