using Tolvan;

namespace Brimzel.Map;

/// <summary>What a dead hero carried, left where he fell. Its index is his.</summary>
public sealed class JarOfSouls : FunctionObject
{
    public Node effect = null!;

    /// <summary>A place whose goods were taken is null.</summary>
    public GoodsInfo?[] ItemInfos { get; private set; } = [];

    public int RemainCount => ItemInfos.Count(goods => goods is { Type: not eGoodsType.None });

    public override string ButtonSprite => "Btn_Touch";

    public override (MapObjDescription.eOpendFlags Kind, GameTextTag Text) Hint =>
        (MapObjDescription.eOpendFlags.JarOfSouls, GameTextTag.beginer_farming_desc);

    protected override eFunctionState Offered => eFunctionState.JarOfSouls;

    protected override eFunctionState InUse => eFunctionState.JarOfSoulsOpen;

    public override eType GetObjType() => eType.JarOfSouls;

    public override void Use(BattleHero hero)
    {
        Scene.FunctionState = InUse;
        hero.SetBehaviourState(eBehaviourState.LootingJarOfSouls, isClient: true);
        GameSceneUIController.Instance.jarOfSoulsSelect.OpenJarOfSoulsUI(this);
    }

    public void SetItem(IEnumerable<GoodsInfo?>? infos)
    {
        ItemInfos = [.. infos ?? []];
        ShowRemains();
    }

    public void GetItem(int jarOfSoulsPos)
    {
        if (jarOfSoulsPos < 0 || jarOfSoulsPos >= ItemInfos.Length)
            return;

        ItemInfos[jarOfSoulsPos] = null;
        ShowRemains();

        // With its volume gone it never hears the hero leave, and the offer would stand for good.
        if (RemainCount == 0 && Scene.SelectedFunctionMapObj == this && Scene.FunctionState == Offered)
            Withdraw();
    }

    void ShowRemains() => effect.Active = Node.Get<Collider>()!.Enabled = RemainCount > 0;
}
