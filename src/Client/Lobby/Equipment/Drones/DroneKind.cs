using Brimzel.Design;

namespace Client;

/// <summary>How the screens name and colour the three kinds of drones.</summary>
static class DroneKind
{
    public static (GameTextTag Name, Color Color) Of(Drone drone) => (eDroneType)drone.DroneType switch
    {
        eDroneType.Luxury => (GameTextTag.drone_luxury, GameConfig.RARECOLOR),
        eDroneType.Deluxe => (GameTextTag.drone_deluxe, GameConfig.NORMALCOLOR),
        _ => (GameTextTag.drone_common, GameConfig.BASICCOLOR),
    };
}
