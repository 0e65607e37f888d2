/*
 * Holds the owned skins in a list of models and a dictionary of sets by set id; AddSkinSet puts a
 * new set's piece models in both, so colours set through the set show in the list too. A server
 * list comes in through SetSkinList, which empties both before it adds. Adding goes from AddSkin
 * to the set or the single skin, and raises a signal for what is new. GetSkinModel looks up set
 * pieces through their set and single skins through the list.
 */
using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using TolvanGame;

// The skins, single and in sets.
public partial class InventoryModel
{
    public Signal ChangeSkinSet { get; } = new();
    public Signal AddSkinSetData { get; } = new();
    public Signal AddSkinData { get; } = new();

    /// <summary>
    /// Keyed by set id, not by the id of a skin.
    /// </summary>
    public Dictionary<int, SkinSetInfo> SkinSetDic { get; } = [];

    /// <summary>Every skin owned, the pieces of the sets among them.</summary>
    public List<SkinModel> SkinModelList { get; } = [];

    public bool HasSkin(int skinId) => FindSingleSkin(skinId) is not null;

    public void SetSkinList(List<SkinInfo>? skinInfos)
    {
        SkinSetDic.Clear();
        SkinModelList.Clear();
        AddSkinSet(skinInfos);
    }

    /// <summary>Adds the skins of a server's list, the single ones first. One piece brings its whole set.</summary>
    public void AddSkinSet(List<SkinInfo>? skinInfos)
    {
        foreach (var info in skinInfos ?? [])
        {
            if (SkinData.Instance.GetData(info.Id) is not { Available: 1 } row)
                continue;

            // Has to come before the colours: it makes the set or the model that they are written
            // to.
            AddSkin(row.Id);
            if (row.SkinSetId != 0)
                SkinSetDic.GetValueOrDefault(row.SkinSetId)?.UpdateSkinInfo(info);
            else if (FindSingleSkin(row.Id) is { } skin)
                SkinSetInfo.TakeColors(skin, info);
        }

        // False sorts before true, so single skins lead; a model without a row counts as not 0 and
        // goes with the sets.
        SkinModelList.SortStably(skin => skin.skinData?.SkinSetId != 0);
    }

    public void AddSkin(int skinId)
    {
        if (SkinData.Instance.GetData(skinId) is not { } row)
            return;

        if (row.SkinSetId != 0)
        {
            // The overload for one int takes a set id, so the id of the piece is not passed on.
            AddSkinSet(row.SkinSetId);
        }
        else if (FindSingleSkin(skinId) is null)
        {
            SkinModelList.Add(new SkinModel(row));
            AddSkinData.Raise();
        }
    }

    public void AddSkinSet(int skinSetId)
    {
        // A set already held is left alone. When the server lists a head and a cape of set 5, the
        // head builds the set and the cape only brings its colours.
        if (SkinSetData.Instance.GetData(skinSetId) is not { Available: 1 } row || SkinSetDic.ContainsKey(skinSetId))
            return;

        var set = SkinSetDic[skinSetId] = new SkinSetInfo(skinSetId);
        SkinModelList.AddRange(set.Pieces);
        if (row.EmoticonId > 0)
            ModelCenter.Player.AddEmoticon((short)row.EmoticonId);

        AddSkinSetData.Raise();
    }

    public void ExecuteChangeSkin() => ChangeSkinSet.Raise();

    /// <summary>The skin, when it is owned and a hero of that sex can wear it.</summary>
    public SkinModel? GetSkinModel(eSex sex, int id) =>
        SkinData.Instance.GetData(id) is { } row && Enum.IsDefined((eEquipParts)row.EquipParts)
            ? GetSkinModel(sex, (eEquipParts)row.EquipParts, id)
            : null;

    /// <inheritdoc cref="GetSkinModel(eSex, int)"/>
    public SkinModel? GetSkinModel(eSex sex, eEquipParts type, int skinId)
    {
        if (skinId == 0 || SkinData.Instance.GetData(skinId) is not { } row)
            return null;

        // For a piece of a set the part decides which model comes back; the id only leads to the
        // set, and the sex is not asked.
        if (row.SkinSetId != 0)
            return SkinSetDic.GetValueOrDefault(row.SkinSetId)?.GetSkinModel(type);

        return SkinUtil.Suits(row, sex) ? FindSingleSkin(skinId) : null;
    }

    public string GetThumbnailSpriteName(Skin? skin, eSex sex) => SkinUtil.ThumbnailName(skin, sex);

    /// <param name="skinIds">The skin for each part to change; 0 takes one off.</param>
    public void ReqSkinChange(Dictionary<eEquipParts, int> skinIds, Action<ProtocolRes>? callBack) => ModelRequest.Send(
        new SkinChangeReq { HeroId = player.CurrentHero?.Id ?? 0, SkinIds = skinIds }, Waiting.Spinner,
        answer => callBack?.Invoke(answer));

    /// <summary>
    /// A null model, or one without a row, is sent as 0, so the same call takes a skin off.
    /// </summary>
    public void ReqSkinChange(eEquipParts pos, SkinModel? skinModel, Action<ProtocolRes>? callBack) =>
        ReqSkinChange(new() { [pos] = skinModel?.skinData?.Id ?? 0 }, callBack);

    /// <summary>
    /// Finds pieces of sets as well, since their models are in the same list.
    /// </summary>
    SkinModel? FindSingleSkin(int skinId) => SkinModelList.Find(skin => skin.skinData?.Id == skinId);
}
