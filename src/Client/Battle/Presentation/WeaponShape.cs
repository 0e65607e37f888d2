namespace Client;

/// <summary>Fits a weapon's hit volume to its model, so that one template serves every weapon.</summary>
public sealed class WeaponShape : Component
{
    // A blow is meant to land where it looks as if it might: the volume is wider than the blade and reaches past both its ends.
    const float Width = 0.5f;
    const float PastTip = 0.25f;
    const float BehindFist = 0.3f;

    /// <summary>The name of the model.</summary>
    public string Weapon { get; set; } = "";

    protected override void OnCreate()
    {
        if (Model.Load(Weapon)?.Armed is not { } blade || Node.Get<BoxCollider>() is not { } volume)
            return;

        var tip = blade.To + PastTip;
        volume.Center = new Vector3(0, (tip - BehindFist) / 2, 0);
        volume.Size = new Vector3(Width, tip + BehindFist, Width);
    }
}
