using Brimzel.Character;
using Brimzel.Design;
using Tolvan;

/// <summary>A set of skins, with a model for each of its pieces that is in the game.</summary>
public sealed class SkinSetInfo
{
    readonly Dictionary<eEquipParts, SkinModel?> pieces = [];

    public SkinSetInfo(int skinSetId)
    {
        setId = skinSetId;
        skinSetData = SkinSetData.Instance.GetData(skinSetId);
        pieces[eEquipParts.Head] = ModelOf(skinSetData?.HeadReferenceId);
        pieces[eEquipParts.Body] = ModelOf(skinSetData?.BodyReferenceId);
        pieces[eEquipParts.Cape] = ModelOf(skinSetData?.CapeReferenceId);
    }

    public int setId { get; }
    public SkinSet? skinSetData { get; }
    public SkinModel? skinModel_Head => GetSkinModel(eEquipParts.Head);
    public SkinModel? skinModel_Body => GetSkinModel(eEquipParts.Body);
    public SkinModel? skinModel_Cape => GetSkinModel(eEquipParts.Cape);

    /// <summary>Always null so far: no set has a weapon.</summary>
    public SkinModel? skinModel_Gear => GetSkinModel(eEquipParts.Weapon);

    internal IEnumerable<SkinModel> Pieces => pieces.Values.OfType<SkinModel>();

    public SkinModel? GetSkinModel(eEquipParts part) => pieces.GetValueOrDefault(part);

    /// <summary>Takes the server's colours of one piece.</summary>
    public void UpdateSkinInfo(SkinInfo info)
    {
        if (SkinData.Instance.GetData(info.Id) is { } row && pieces.ContainsKey((eEquipParts)row.EquipParts))
            TakeColors(pieces[(eEquipParts)row.EquipParts] ??= new SkinModel(row), info);
    }

    /// <summary>A colour of 0 is none at all, and leaves the skin its first one.</summary>
    internal static void TakeColors(SkinModel skin, SkinInfo info)
    {
        skin.haveColor = info.HaveColor == 0 ? skin.haveColor : info.HaveColor;
        skin.selectColor = info.SelColor == 0 ? skin.selectColor : info.SelColor;
    }

    static SkinModel? ModelOf(int? skinId) =>
        SkinData.Instance.GetData(skinId ?? 0) is { Available: 1 } row ? new SkinModel(row) : null;
}
