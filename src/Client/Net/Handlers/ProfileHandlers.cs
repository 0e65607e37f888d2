using static ModelCenter;

namespace TolvanGame;

/// <summary>Renames the player, with a free change if one is left.</summary>
public sealed class HandlerNicknameChange : ProtocolHandler<NicknameChangeRes>
{
    protected override void Apply(NicknameChangeRes answer, Protocol? request)
    {
        Player.Nickname = answer.Nickname ?? "";
        if (Player.PlayerInfo.NickChange == 0)
            Inventory.UseCash(answer.UseCash);
        else
            Player.PlayerInfo.NickChange--;
    }
}

/// <summary>Changes the player's country, for gems or with a free change.</summary>
public sealed class HandlerCountryChange : ProtocolHandler<CountryChangeRes>
{
    protected override void Apply(CountryChangeRes answer, Protocol? request)
    {
        Player.Country = answer.Country;
        if (answer.UseCash != 0)
            Inventory.UseCash(answer.UseCash);
        else if (Player.PlayerInfo.CountryChange > 0)
            Player.PlayerInfo.CountryChange--;
    }
}

/// <summary>Grants the rewards of the levels claimed.</summary>
public sealed class HandlerPlayerLvUpReward : ProtocolHandler<PlayerLvUpRewardRes>
{
    protected override void Apply(PlayerLvUpRewardRes answer, Protocol? request)
    {
        if (answer.Lvs is { Count: > 0 } levels)
            Player.SetRecievedLeveRewarded(levels.Max());

        Inventory.AddGoods(answer.GoodsInfos);
        Guide.CheckUserLevelGetReward(notify: true);
    }
}

/// <summary>Makes another player's photo loadable.</summary>
public sealed class HandlerOtherPlayerInfo : ProtocolHandler<OtherPlayerInfoRes>
{
    protected override void Apply(OtherPlayerInfoRes answer, Protocol? request) =>
        answer.OtherPlayerInfo?.PhotoUrl = Utils.ConvertPhotoUrl(answer.OtherPlayerInfo.PhotoUrl);
}

/// <summary>Keeps the icons and frames that the player owns.</summary>
public sealed class HandlerPIconList : ProtocolHandler<PIconListRes>
{
    protected override void Apply(PIconListRes answer, Protocol? request) => Player.IconList = answer;
}

/// <summary>Changes the player's icon.</summary>
public sealed class HandlerPIconSelect : ProtocolHandler<PIconSelectRes>
{
    protected override void Apply(PIconSelectRes answer, Protocol? request)
    {
        Player.SelPIcon = answer.SelPIcon;
        Battle.NoteLookChanged();
    }
}

/// <summary>Changes the frame around the player's icon.</summary>
public sealed class HandlerPIconFrameSelect : ProtocolHandler<PIconFrameSelectRes>
{
    protected override void Apply(PIconFrameSelectRes answer, Protocol? request)
    {
        Player.SelPIconFrame = answer.SelPIconFrame;
        Battle.NoteLookChanged();
    }
}

/// <summary>Names that are still free.</summary>
public sealed class HandlerNicknameRecommand : ProtocolHandler<NicknameRecommandRes>;

/// <summary>The hero has changed sex, which shows after a restart.</summary>
public sealed class HandlerGenderChange : ProtocolHandler<GenderChangeRes>;

/// <summary>The server has noted the emoticons chosen; their screen tells the model.</summary>
public sealed class HandlerEmoticonChange : ProtocolHandler<EmoticonChangeRes>;
