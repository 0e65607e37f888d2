namespace Brimzel.Map;

/// <summary>A chest whose goods the server lists when the hero strikes it open.</summary>
public sealed class Chest : FunctionObject
{
    public ModelConverter mainMaterialConvert = null!;

    protected override eFunctionState Offered => eFunctionState.Chest;

    protected override eFunctionState InUse => eFunctionState.ChestOpen;

    protected override bool ReleasesFallenHero => false;

    Animator Anim => field ??= Node.Ensure<Animator>();

    public override eType GetObjType() => eType.Chest;

    public void SetChestInfo(int level)
    {
        Close();
        SetLevel(level);
    }

    public void SetLevel(int level) => mainMaterialConvert.SetModel(level - 1);

    public void Open()
    {
        PlaySound(eSound.Object2);
        Anim.Set("IsCanOpen", true);
    }

    public void Close() => Anim.Set("IsCanOpen", false);

    protected override void OnLeft() => Close();
}
