using Tolvan;
using TolvanGame;

/// <summary>Changes the player into the hero of the other sex, who has the same things. The game starts anew for that.</summary>
public sealed class GenderButton : View
{
    static readonly Color _blueColor = Color.FromRgb(0x00AEFF);
    static readonly Color _pinkColor = Color.FromRgb(0xFF0072);

    public Sprite background = null!;
    public Sprite genderIcon = null!;
    public Tween rotationTween = null!;

    static Hero Hero => ModelCenter.Player.CurrentHero!;

    /// <summary>Skins that only this hero can wear come off first.</summary>
    public void OnClickButton()
    {
        var kept = new Dictionary<eEquipParts, int>();
        foreach (var part in (eEquipParts[])[eEquipParts.Head, eEquipParts.Body, eEquipParts.Cape])
            kept[part] = Hero.SkinOn(part) is { } skin && !IsUnEquipSkin(skin.skinData) ? skin.skinData!.Id : 0;

        if (kept.Keys.Any(part => IsUnEquipSkin(Hero.SkinOn(part)?.skinData)))
            ModelCenter.Inventory.ReqSkinChange(kept, answer => AskWhen(answer.Succeeded));
        else
            AskWhen(true);
    }

    /// <summary>Shows whom the player would become.</summary>
    protected override void Redraw()
    {
        var isFemale = Hero.Sex == eSex.Female;
        genderIcon.SpriteName = isFemale ? "Icon_GenderSwitch_Male" : "Icon_GenderSwitch_Female";
        background.Color = isFemale ? _blueColor : _pinkColor;
    }

    static bool IsUnEquipSkin(Brimzel.Design.Skin? skin) => ((eAvailableSex?)skin?.AvailableSex, Hero.Sex)
        is (eAvailableSex.Male, eSex.Male) or (eAvailableSex.Female, eSex.Female);

    void AskWhen(bool isReady)
    {
        if (!isReady || !IsShown)
            return;

        rotationTween.Play();
        if (ModelCenter.Battle.RequireNoRoom())
            Popups.Confirm(GameTextTag.shop_changesex_popup_text1, RequestGenderChange);
    }

    void RequestGenderChange() => this.Send(
        new GenderChangeReq { HeroId = global::Hero.IdOf(Hero.Sex == eSex.Male ? eSex.Female : eSex.Male) },
        _ => GameManager.Instance.RestartGame());
}
