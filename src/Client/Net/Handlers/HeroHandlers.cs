using static Client.HandlerSteps;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Replaces the player's heroes.</summary>
public sealed class HandlerHeroList : ProtocolHandler<HeroListRes>
{
    protected override void Apply(HeroListRes answer, Protocol? request)
    {
        ModelCenter.Hero.SetHeroes(answer.Heroes, droneId: 0);
        if (request is HeroListReq { CheckReconnectBattle: true })
            OfferReconnect(answer.ReconnectBattleServerInfo);
    }
}

/// <summary>The first hero exists; the next snapshot brings it.</summary>
public sealed class HandlerHeroCreate : ProtocolHandler<HeroCreateRes>;

/// <summary>Keeps the drones that the player owns.</summary>
public sealed class HandlerDroneList : ProtocolHandler<DroneListRes>
{
    protected override void Apply(DroneListRes answer, Protocol? request) => Player.DroneList = answer;
}

/// <summary>Changes the drone that follows the hero.</summary>
public sealed class HandlerDroneSelect : ProtocolHandler<DroneSelectRes>
{
    protected override void Apply(DroneSelectRes answer, Protocol? request)
    {
        Player.SelDroneId = answer.DroneId;
        Battle.NoteLookChanged();
    }
}

/// <summary>Adds the drone that every player is given.</summary>
public sealed class HandlerDroneGift : ProtocolHandler<DroneGiftRes>
{
    protected override void Apply(DroneGiftRes answer, Protocol? request) => Player.AddDrone(answer.DroneId);
}

/// <summary>The skins alone, which the snapshot has brought already.</summary>
public sealed class HandlerSkinList : ProtocolHandler<SkinListRes>;

/// <summary>Puts skins on the hero, or takes them off.</summary>
public sealed class HandlerSkinChange : ProtocolHandler<SkinChangeRes>
{
    protected override void Apply(SkinChangeRes answer, Protocol? request)
    {
        if (answer.SkinIds is null || Player.CurrentHero is not { } hero)
            return;

        foreach (var (part, skinId) in answer.SkinIds)
        {
            if (Inventory.GetSkinModel(hero.Sex, part, skinId) is { } skin)
                hero.Equip(skin);
            else
                hero.UnEquipSkin(part);
        }

        Battle.NoteLookChanged();
    }
}

/// <summary>Changes the colour of a skin.</summary>
public sealed class HandlerSkinColorChange : ProtocolHandler<SkinColorChangeRes>
{
    protected override bool HasResultGuard => false;

    protected override void Apply(SkinColorChangeRes answer, Protocol? request)
    {
        Player.CurrentHero?.SkinColorChange(answer.SkinId, answer.SelColor);
        Battle.NoteLookChanged();
    }
}

/// <summary>Keeps the souls that the player has made.</summary>
public sealed class HandlerArmorSoulList : ProtocolHandler<ArmorSoulListRes>
{
    protected override void Apply(ArmorSoulListRes answer, Protocol? request) => Inventory.SetArmorSouls(answer.ArmorSouls);
}

/// <summary>Adds a soul.</summary>
public sealed class HandlerArmorSoulMake : ProtocolHandler<ArmorSoulMakeRes>
{
    protected override void Apply(ArmorSoulMakeRes answer, Protocol? request) => Inventory.MadeArmorSouls(answer.ArmorSoulId);
}

/// <summary>Moves a soul onto a piece of armour.</summary>
public sealed class HandlerArmorSoulPutOn : ProtocolHandler<ArmorSoulPutOnRes>
{
    protected override void Apply(ArmorSoulPutOnRes answer, Protocol? request) =>
        Inventory.ChangeEquippedArmorSoul(answer.EquipId, answer.ArmorSoulId);
}
