namespace Brimzel.Character;

/// <summary>The marks on the ground around a character; a template may leave any of them out.</summary>
public sealed class CharacterMarking : Component
{
    /// <summary>Keeps the line clear of the ground it lies on.</summary>
    static readonly Vector3 LineLift = new(0, 0.04f, 0);

    public Node? shadowMark;
    public Node? targetMark;
    public Node? directMark;
    public Node? safeZoneArrowMark;
    public Line? destinationNaviMark;

    /// <summary>The shapes that tell whose side it is on. They lie below the shadow, and come and go with it.</summary>
    public Node? ownMark;
    public Node? friendMark;
    public Node? enemyMark;

    Vector3 _destination;

    public enum eMarkType
    {
        Target,
        Direction,
        Shadow,
        SafeZoneArrowMark,
        DestinationNaviMark,
    }

    static Vector3 NextSafeZone => GameSceneManager.Instance?.LimitZone?.NextCenter ?? Vector3.Zero;

    public void VisibleMark(eMarkType type, bool isVisible, Vector3 destination = default)
    {
        _destination = destination;
        if (MarkOf(type) is not { } mark || mark.Active == isVisible)
            return;

        if (type == eMarkType.DestinationNaviMark)
            directMark?.Active = false;

        mark.Active = isVisible;
    }

    public void HideAll()
    {
        for (var type = eMarkType.Target; type <= eMarkType.DestinationNaviMark; type++)
            MarkOf(type)?.Active = false;
    }

    public void ShowSide(eMapObjectTag side)
    {
        ownMark?.Active = side == eMapObjectTag.MyHero;
        friendMark?.Active = side == eMapObjectTag.MyTeamHero;
        enemyMark?.Active = side is eMapObjectTag.OpponentHero or eMapObjectTag.Monster;
    }

    protected override void LateFrame()
    {
        if (safeZoneArrowMark is { Shown: true })
            safeZoneArrowMark.LookAt(NextSafeZone);

        if (destinationNaviMark is { Node.Shown: true } line)
        {
            line.Points[0] = Node.WorldPosition + LineLift;
            line.Points[1] = _destination + LineLift;
            line.Node.LookAt(_destination);
        }
    }

    Node? MarkOf(eMarkType type) => type switch
    {
        eMarkType.Target => targetMark,
        eMarkType.Direction => directMark,
        eMarkType.Shadow => shadowMark,
        eMarkType.SafeZoneArrowMark => safeZoneArrowMark,
        eMarkType.DestinationNaviMark => destinationNaviMark?.Node,
        _ => null,
    };
}
