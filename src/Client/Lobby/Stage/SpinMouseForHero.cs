/// <summary>Turns a hero on the pages that dress it; a tap makes it show off.</summary>
public class SpinMouseForHero : SpinMouse
{
    const int HomeEmotion = 10;

    public Node? Target
    {
        get => target;
        set => target = value;
    }

    protected static LobbyTarget? Page => LobbySceneUIController.Instance?.CurrentPage;

    /// <summary>Answers a tap as the lobby's current page wants it.</summary>
    public static void Greet(LobbyHero? hero)
    {
        if (Page is not (null or LobbyTarget.BattleRoom))
            hero?.SetEmotion(Page == LobbyTarget.Home ? HomeEmotion : LobbyHero.AnyEmotion);
    }

    protected override void OnDrag(Vector2 step)
    {
        if (MayTurn())
            base.OnDrag(step);
    }

    protected override void OnClick() => Greet(Target?.Get<LobbyHero>());

    protected virtual bool MayTurn() => Page is not (null or LobbyTarget.Home or LobbyTarget.BattleRoom);
}

/// <summary>Turns the hero on the home page.</summary>
public sealed class SpinMouseForLobbyHero : SpinMouseForHero
{
    protected override void OnClick()
    {
        if (Page == LobbyTarget.Home)
            base.OnClick();
    }

    protected override bool MayTurn() => Page == LobbyTarget.Home && Target != null && !DialogManager.IsShowIndicator;
}
