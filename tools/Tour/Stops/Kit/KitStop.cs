namespace Tour;

/// <summary>The kit at a glance, and what can be done with its labels and sprites.</summary>
sealed class KitStop : Stop
{
    public override void Visit(Stage stage)
    {
        stage.Backdrop();
        var kit = Node.Spawn("Prefabs/UI/Widgets/Kit");
        stage.Shoot();
        kit.DestroyNow();

        var effects = Node.Spawn("Prefabs/UI/Widgets/KitEffects");
        effects.Search("gauge")!.Get<Sprite>()!.Set("_RadialGage", 0.65f);

        var zones = effects.Search("zones")!.Get<Picture>()!;
        zones.Set("_Radial_A_Size", 0.44f);
        zones.Set("_Radial_B_Size", 0.2f);
        zones.Set("_MoveB_Y", 0.3f);

        stage.Play(0.25);
        stage.Shoot("effects");
    }
}
