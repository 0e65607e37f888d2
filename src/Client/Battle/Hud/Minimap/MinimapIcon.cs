/// <summary>One hero on the minimap.</summary>
public sealed class MinimapIcon : Component
{
    public Sprite icon = null!;
    public ScaleTween deadEffect = null!;

    /// <summary>The ring that closes in on the wanted hero for as long as it is shown.</summary>
    public Node targetingUI = null!;
    public Node spectatorModeIcon = null!;
    public Sprite spectatorModePinIcon = null!;
    public Label spectatorModeText = null!;

    /// <summary>Whose icon it is, and whether he lives.</summary>
    public enum eIconType
    {
        None,
        Me,
        MyTeam,
        Enemy,
        Targeting,
        MeDead,
        MyTeamDead,
        EnmeyTeamDead,
    }

    public eIconType iconType { get; private set; }

    /// <summary>The server exposed this hero in its last sync.</summary>
    public bool IsShowToServer { get; set; }

    public void ChangeIcon(eIconType type)
    {
        if (type == iconType)
            return;

        iconType = type;
        icon.Node.Active = true;
        spectatorModeIcon.Active = false;

        (icon.SpriteName, icon.Color, icon.Depth) = type switch
        {
            eIconType.Me => ("Map_Me", Color.White, 5),
            eIconType.MyTeam => ("Map_Friend", Color.White, 4),
            eIconType.Enemy => ("Map_Enemy", Color.White, 4),
            eIconType.Targeting => ("Map_Needle", Color.Red, 2),
            eIconType.MeDead or eIconType.MyTeamDead => ("Map_Death", Color.Red, 2),
            eIconType.EnmeyTeamDead => ("Map_Death", Color.White, 2),
            _ => (icon.SpriteName, icon.Color, icon.Depth),
        };
        icon.UseNaturalSize();
        if (type < eIconType.MeDead)
            return;

        targetingUI.Active = false;
        deadEffect.Play();
    }

    public void Reset(eIconType type)
    {
        deadEffect.Stop();
        icon.Node.Scale = Vector3.One;
        iconType = eIconType.None;
        ChangeIcon(type);
    }

    /// <summary>Only the player's own icon is an arrow that shows his heading.</summary>
    public void TurnTo(float yaw) => icon.Node.Rotation = Maths.FromAngles(0, 0, iconType == eIconType.Me ? -yaw : 0);

    public void SpectatorModeIcon(short index, bool isOwner, bool isMyTeam)
    {
        if (!spectatorModeIcon.Active)
        {
            iconType = eIconType.None;
            icon.Node.Active = false;
            spectatorModeIcon.Active = true;
            spectatorModeText.Text = index.ToString();
        }

        spectatorModePinIcon.SpriteName =
            isOwner ? "SpectatorMode_Map_Me" : isMyTeam ? "SpectatorMode_Map_Friend" : "SpectatorMode_Map_Enemy";
    }
}
