namespace Client;

/// <summary>The light round a weapon's head, whose form tells its rarity from afar.</summary>
public sealed class WeaponLustre : Component
{
    /// <summary>Where it lies, as a share of the stretch that hurts.</summary>
    const float Along = 0.65f;

    /// <summary>By the model's tier, from 1. The plainest weapons have no light.</summary>
    static readonly string?[] Effects = [null, "lustre-glint", "lustre-glow", "lustre-motes", "lustre-blaze"];

    /// <summary>The name of the model.</summary>
    public string Weapon { get; set; } = "";

    protected override void OnCreate()
    {
        var tier = MeshOrder.Parse(Weapon).Style.Tier;
        if (Model.Load(Weapon)?.Armed is not { } blade || Effects[tier - 1] is not { } effect)
            return;

        Node.Position = Vector3.UnitY * float.Lerp(blade.From, blade.To, Along);
        Node.Add(new Particles { Effect = effect, Loop = true, StartColor = Palette.Find($"gem{tier}").Color });
    }
}
