using Tolvan;

/// <summary>Keeps the player's hero on the lobby's stage dressed as the models say, and lends heroes to the rooms.</summary>
public sealed class LobbyHeroController : Component
{
    public static readonly Quaternion FacingCamera = Maths.FromYaw(180);

    public Node heroParent = null!;

    readonly List<LobbyHero> cacheHeroPool = [];

    public LobbyHero hero { get; private set; } = null!;

    public void Set()
    {
        if (ModelCenter.Player is not { CurrentHero: { } current, DictionaryHero: { } preview })
            return;

        ListenForLife(current.ChangeEquippedEquipment, part => Redress(current, part, playAnimation: true));
        ListenForLife(current.ChangeEquippedSkin, part => RenderArmor(current, part));
        ListenForLife(preview.ChangeEquippedEquipment, _ => Redress(preview, null, playAnimation: false));
        hero = HeroManager.CreateLobbyHero(heroParent, current.heroInfo);
        Place(hero, heroParent);
    }

    /// <summary>Stands a hero on a point, facing the camera.</summary>
    public static void Place(LobbyHero model, Node point)
    {
        model.Node.Attach(point);
        (model.Node.Position, model.Node.Rotation, model.Node.Scale) = (Vector3.Zero, FacingCamera, Vector3.One);
    }

    public void ResetLobbyPosition()
    {
        Place(hero, heroParent);
        ChangeHeroInfo(ModelCenter.Player.CurrentHero!);
    }

    public void ChangeHeroInfo(Hero model) => hero.ChangeHeroInfo(model.heroInfo);

    /// <returns>Null when the player's hero is unknown. One from the pool is still hidden.</returns>
    public LobbyHero? PopLobbyHero(PlayerInfoModel player)
    {
        if (CharacterData.Instance.GetData(player.selectHeroId) is not { } row)
            return null;

        if (cacheHeroPool.Find(spare => spare.HeroInfo.CharacterData.Sex == row.Sex) is { } pooled)
        {
            cacheHeroPool.Remove(pooled);
            pooled.UpdatePlayerInfo(player);
            return pooled;
        }

        var made = HeroManager.CreateLobbyHero(heroParent, ModelCenter.Hero.MakeHeroInfo(player));
        made.SetTeamIn();
        Place(made, heroParent);
        return made;
    }

    public void ReturnLobbyHero(LobbyHero lent)
    {
        if (cacheHeroPool.Contains(lent))
            return;

        lent.Node.Active = false;
        cacheHeroPool.Add(lent);
    }

    /// <param name="part">Null for all.</param>
    void Redress(Hero model, eEquipParts? part, bool playAnimation)
    {
        foreach (var changed in part is { } one ? [one] : Enum.GetValues<eEquipParts>())
            model.heroInfo.ChangeEquipment(model.ItemOn(changed));

        RenderArmor(model, part);
        if (hero.HeroInfo == model.heroInfo && part is (null or eEquipParts.Weapon))
            hero.SetWeaponEquipment(playAnimation);
    }

    // The stage shows either the player's hero or the catalogue's preview; a change of the other one leaves it alone.
    void RenderArmor(Hero model, eEquipParts? part)
    {
        if (hero.HeroInfo != model.heroInfo)
            return;

        if (part is { } one)
            hero.ChangeRenderParts(one);
        else
            hero.ChangeRenderArmor();
    }
}
