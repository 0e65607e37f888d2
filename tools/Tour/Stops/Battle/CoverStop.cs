/*
 * Moves the same two fighters from place to place on one temple map and shoots a view at each. The
 * local Shoot does the moving, the camera and the picture; Visit works out the places and sends
 * the messages that open the shop and set the zone.
 */
using Brimzel.Map;
using Tolvan;
using TolvanBattle;

namespace Tour;

/// <summary>Two fighters north of what stands on the temple or walks there, in its tall grass, and at the edges of the safe zone.</summary>
sealed class CoverStop : Stop
{
    const float BehindThings = 1.4f;
    const float ZoneRadius = 16;
    const int Giant = 8;

    static readonly string[] Things = ["stall", "tree", "pillar-broken", "parapet", "lantern"];

    public override void Visit(Stage stage)
    {
        var battle = new StagedBattle { Map = CrowdedBattle.Temple }.Start(StagedBattle.Fighter(1), StagedBattle.Fighter(2, x: 2).Dress(2));
        stage.Play(4);

        var shop = DungeonComponentData.Instance.GetMapData(CrowdedBattle.Temple, eDungeonComponentType.CreditShop)[0];
        battle.Receive(new ZoneChange { InBattleZoneInfos = [new() { Objects = [new MapCreditShopInfo { Index = (short)shop.Index }] }] });
        var props = Scenes.FindOne<Scenery>()!.Plan!.Props;
        foreach (var thing in Things)
        {
            // A model that is not among the scenery's props falls back to the position of the
            // first credit shop, which the message above has put on the map.
            var place = props.FirstOrDefault(prop => prop.Order.Model == thing)?.Place ?? new Vector3(shop.PositionX, 0, shop.PositionZ);
            Shoot(thing, place + (Vector3.UnitZ * BehindThings));
        }

        Shoot("grass", Scenes.FindAll<Bush>()[0].Node.WorldPosition);
        Shoot("giant", battle.Summon(Giant).Node.WorldPosition + (Vector3.UnitZ * BehindThings));
        battle.Receive(new LimitZoneChange
        {
            Radius = ZoneRadius,
            NextRadius = ZoneRadius / 2,
            StartTime = GameConfig.NowTime.AddMinutes(1),
            EndTime = GameConfig.NowTime.AddMinutes(2),
        });
        // With a radius of 16 the player stands at z = 15 and then at z = -15, one unit inside
        // either edge.
        Shoot("zone-north", Vector3.UnitZ * (ZoneRadius - 1));
        Shoot("zone-south", Vector3.UnitZ * (1 - ZoneRadius));

        void Shoot(string view, Vector3 place)
        {
            battle.Me.MoveController.SetForcePosition(place.X, place.Z, 0);
            battle[2].MoveController.SetForcePosition(place.X + 1.6f, place.Z, -90);
            // The camera jumps instead of gliding, so it need not catch up within the 0.7 seconds.
            HeroCameraController.Current!.SetTargetPosition(smooth: false);
            stage.Play(0.7);
            stage.Shoot(view);
        }
    }
}
