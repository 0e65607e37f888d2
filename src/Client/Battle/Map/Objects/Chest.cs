/*
 * Offers a chest to the function button and shows it open or shut through one animator flag. Use
 * turns the hero and changes the states, but leaves the lid to a separate call of Open.
 */
namespace Brimzel.Map;

/// <summary>A chest whose goods the server lists when the hero strikes it open.</summary>
public sealed class Chest : FunctionObject
{
    public ModelConverter mainMaterialConvert = null!;

    public override string ButtonSprite => "Btn_Kick";

    public override (MapObjDescription.eOpendFlags Kind, GameTextTag Text) Hint =>
        (MapObjDescription.eOpendFlags.Chest, GameTextTag.beginer_chest_desc);

    protected override eFunctionState Offered => eFunctionState.Chest;

    protected override eFunctionState InUse => eFunctionState.ChestOpen;

    Animator Anim => field ??= Node.Ensure<Animator>();

    public override eType GetObjType() => eType.Chest;

    public override void Use(BattleHero hero)
    {
        hero.MoveController.LookRotation(Node);
        hero.SetBehaviourState(eBehaviourState.SelectingChest, isClient: true);
        // Withdraw accepts this state as well as Offered, so walking away clears it too.
        Scene.FunctionState = InUse;
    }

    public void SetChestInfo(int level)
    {
        Close();
        SetLevel(level);
    }

    /// <summary>
    /// Levels count from 1 and models from 0: level 3 picks model 2. Level 0 gives -1, which
    /// ModelConverter ignores.
    /// </summary>
    public void SetLevel(int level) => mainMaterialConvert.SetModel(level - 1);

    public void Open()
    {
        PlaySound(eSound.Object2);
        Anim.Set("IsCanOpen", true);
    }

    public void Close() => Anim.Set("IsCanOpen", false);

    protected override void OnLeft() => Close();
}
