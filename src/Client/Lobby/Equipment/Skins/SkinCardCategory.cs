/// <summary>A plain list of the skin sets, drawn when it is told to.</summary>
public sealed class SkinCardCategory : Component
{
    public Grid uiGrid = null!;

    /// <summary>A set that nothing sells is listed only once it is owned.</summary>
    public static void Show(Grid sets) => Lists.Bind(
        sets,
        SkinSetData.Instance.GetSkinSetList().Where(set =>
            set.skinSetData is { ProductId: not 0 } || ModelCenter.Inventory.SkinSetDic.ContainsKey(set.setId)),
        (SkinSetElement element, SkinSetInfo set) => element.SetSkinCard(set));

    public void UpdateUI() => Show(uiGrid);
}
