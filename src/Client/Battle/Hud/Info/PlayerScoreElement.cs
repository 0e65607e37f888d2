/// <summary>One hero on the score board: who they are, what they wield, and their kills.</summary>
public sealed class PlayerScoreElement : Component
{
    static readonly Color OwnColor = Color.FromBytes(0, 94, 166);
    static readonly Color OtherColor = Color.FromBytes(79, 90, 108);
    static readonly Color MateColor = Color.FromBytes(16, 66, 105);
    static readonly Color OpponentColor = Color.FromBytes(111, 22, 22);

    public Sprite background = null!;
    public Sprite cover = null!;
    public Sprite side = null!;
    public Sprite weaponIcon = null!;
    public Label level = null!;
    public Label nickname = null!;
    public Label weaponName = null!;
    public Label kill = null!;
    public UserIconInfo userIconInfo = null!;
    public Node awakening1 = null!;
    public Node awakening2 = null!;

    public void Set(BattleHero hero, bool isTeamMode, bool isMe)
    {
        var info = hero.HeroInfo;
        // The own hero keeps his colour in both modes; the team decides only for the others, and
        // only in a team match.
        background.Color = isMe ? OwnColor : isTeamMode ? TeamColorOf(hero) : OtherColor;
        userIconInfo.Set(info);
        cover.Node.Active = hero.IsDead;
        // The sprite names mislead here: the Enemy bar marks a dead hero and the Ally bar a living
        // one, whatever their team.
        side.SpriteName = hero.IsDead ? "Info_UserBar_Enemy" : "Info_UserBar_Ally";

        nickname.Text = info.Nickname;
        level.Text = info.GearLevel.ToString();
        kill.Text = info.KillScore.ToString();
        ItemLooks.ShowAwakening(info.AwakeningGear, awakening1, awakening2);

        // Comes after everything that needs no weapon, so a hero whose weapon is not found still
        // gets colour, name, level and kills. The weapon's name and icon then stay as they were.
        if (EquipmentData.Instance.GetData(info.GearDataInfo?.Id ?? 0) is not { } weapon)
            return;

        weaponName.Text = GameTextManager.GetText(weapon.NameKey);
        weaponName.ShowRarity((eEquipmentRarity)weapon.Rarity);
        weaponIcon.ShowWeaponKind(weapon);
    }

    static Color TeamColorOf(BattleHero hero) => HeroManager.Instance.IsMyTeam(hero) ? MateColor : OpponentColor;
}
