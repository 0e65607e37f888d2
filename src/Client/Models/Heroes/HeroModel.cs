using Tolvan;
using TolvanGame;

/// <summary>The player's heroes, and the records that describe a hero to rooms, result screens and local battles.</summary>
public sealed class HeroModel
{
    /// <summary>The emoticons of a player whose own choice is not known.</summary>
    internal const short FirstEmoticon = 1;

    const short OwnIndex = 1;
    const short NotInBattle = -1;

    /// <summary>The first is the current hero.</summary>
    public List<Hero> heros { get; } = [];

    static PlayerModel Player => ModelCenter.Player;

    int CurrentId => heros is [var current, ..] ? current.Id : Hero.MaleId;

    public Hero? GetHero(int id) => heros.Find(hero => hero.Id == id);

    /// <summary>Replaces the heroes, unless there are no new ones.</summary>
    public void SetHeroes(List<HeroEquipInfo>? records, int droneId)
    {
        if (records is not { Count: > 0 })
            return;

        heros.Clear();
        heros.AddRange(records.ConvertAll(record => new Hero(record, droneId)));
    }

    public HeroInfo MakeHeroInfo(OtherPlayerInfoRes res)
    {
        var other = res.OtherPlayerInfo ?? new();
        var icon = new PlayerIconInfo();
        icon.CopyFrom_ForClient(other);
        var look = new PlayerInfoModel(
            other.PlayerId, other.SelectHeroId, icon, res.EquipInfos, res.SkinInfos, other.SelDroneId, FirstEmoticon);
        return Describe(look, NotInBattle);
    }

    public HeroInfo MakeHeroInfo(PlayerTeamMatchInfo member) => Describe(new PlayerInfoModel(member), NotInBattle);

    /// <summary>With the drone's bonus on the weapon. A model without equipment is given the default loadout.</summary>
    public HeroInfo MakeHeroInfo(PlayerInfoModel model)
    {
        if (model.equipInfos is not { Count: > 0 })
            model.equipInfos = EquipmentUtil.GetDefaultEquipSimpleInfo();

        var icon = Codec.Copy(model.playerIconInfo ?? new());
        if (string.IsNullOrEmpty(icon.Nickname))
            icon.Nickname = GameTextManager.GetText(GameTextTag.player_defaultName);

        var record = Describe(model, OwnIndex);
        record.PlayerIconInfo = icon;
        record.EquipInfos = WithDroneBonus(model.equipInfos, model.selDroneId);
        return record;
    }

    /// <summary>The player in the given clothes, with the drone's bonus on the weapon.</summary>
    public HeroInfo MakeMyHeroInfo(
        List<EquipSimpleInfo>? equipInfos, List<SkinSimpleInfo>? skinInfos, int selDroneId, short selEmoticonId) =>
        MakeHeroInfo(new PlayerInfoModel(
            Player.PlayerId, CurrentId, Player.MakeBadge(), equipInfos, skinInfos, selDroneId, selEmoticonId));

    public HeroInfo MakeDefaultHeroInfo(eSex sex, int selDroneId, short selEmoticonId)
    {
        var icon = new PlayerIconInfo { Nickname = "" };
        var items = EquipmentUtil.GetDefaultEquipSimpleInfo();
        return Describe(new(Player.PlayerId, Hero.IdOf(sex), icon, items, skinInfos: null, selDroneId, selEmoticonId), OwnIndex);
    }

    /// <summary>The current hero as it stands in the lobby; null without one.</summary>
    public HeroInfo? MakeCurrentMyHeroInfo()
    {
        if (heros is not [var hero, ..])
            return null;

        var icon = new PlayerIconInfo { Nickname = Player.Nickname };
        var (items, skins) = hero.DescribeForBattle();
        return Describe(new(Player.PlayerId, hero.Id, icon, items, skins, Player.SelDroneId, Player.SelEmoticonId), OwnIndex);
    }

    static HeroInfo Describe(PlayerInfoModel look, short heroIndex) => new()
    {
        PlayerId = look.playerId,
        PlayerIconInfo = look.playerIconInfo ?? new(),
        HeroId = look.selectHeroId,
        HeroIndex = heroIndex,
        EquipInfos = look.equipInfos,
        SkinInfos = look.skinInfos,
        SelDroneId = look.selDroneId,
        SelEmoticonId = look.selEmoticonId,
        SyncInfo = new SyncInfoHero(),
    };

    /// <summary>The weapon is raised in a copy: the caller's list may be a room's, and be asked again.</summary>
    static List<EquipSimpleInfo> WithDroneBonus(List<EquipSimpleInfo> items, int droneId) => items.ConvertAll(item =>
    {
        if (!Loadout.IsWeaponId(item.Id))
            return item;

        var raised = Codec.Copy(item);
        raised.Lv = DroneData.Instance.RaiseWeapon(droneId, item.Lv);
        return raised;
    });
}
