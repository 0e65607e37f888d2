/// <summary>Rises with the player's X coins and counts a gain onto them as coins fly in.</summary>
public sealed class XCoinBalloon : Component
{
    const int MIN_COUNT = 1;
    const int MAX_COUNT = 15;
    const int GainACoin = 3;
    const float RiseSeconds = 0.5f;
    const float CountSeconds = 0.5f;
    const float StaySeconds = 1;

    public Tween appear = null!;
    public Tween rise = null!;
    public RollingScore rollingScore = null!;
    public Node fx_receive = null!;
    public Node from = null!;
    public Node to = null!;

    long _current;
    long _target;

    /// <summary>A popup over the page has brought coins, which are counted in once the page is bare again.</summary>
    bool isDue;

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    public void PlayIncreaseAnimation() => PlayXCoinEffect((int)Math.Min((_target - _current) / GainACoin, MAX_COUNT));

    public void PlayXCoinEffect(int count) => Run(Play(Math.Clamp(count, MIN_COUNT, MAX_COUNT)), nameof(Play));

    public void Show()
    {
        appear.PlayForward();
        rise.PlayForward();
    }

    public void Hide()
    {
        appear.PlayBackward();
        rise.PlayBackward();
    }

    protected override void OnShow()
    {
        // Hidden in the middle of a count, it would come back half risen.
        appear.ToStart();
        rise.ToStart();
        fx_receive.Active = false;
        (_current, isDue) = (_target = ModelCenter.Inventory.XCoin, false);
        Listen(ModelCenter.Inventory.ChangeXCoin, OnChangeXCoin);
    }

    // Its last count would run again, and be heard, at each return to the page.
    protected override void OnHide() => rollingScore.SetData(_target, _target, seconds: 0);

    protected override void Frame()
    {
        if (!isDue || Node.Up<HomeWindow>() is not { IsBare: true })
            return;

        isDue = false;
        PlayIncreaseAnimation();
    }

    /// <summary>Several gains under the same popup are counted as one.</summary>
    void OnChangeXCoin()
    {
        (_current, _target) = (isDue ? _current : _target, ModelCenter.Inventory.XCoin);
        isDue = _target > _current;
    }

    IEnumerator<Wait> Play(int coins)
    {
        using var hold = DialogManager.BlockTouches(isSeen: false);
        rollingScore.SetData(_current);
        Show();
        yield return Wait.Seconds(RiseSeconds);

        var hasLanded = false;
        for (var i = 0; i < coins; i++)
        {
            Lobby.lobbyUIEffectController.PlayEffect(
                LobbyUIEffectController.EffectType.XCoin, from.WorldPosition, to.WorldPosition, onFinished: OnLanded);
            yield return Wait.Frame;
        }

        yield return Wait.Until(() => hasLanded);
        rollingScore.SetData(_current, _target, CountSeconds, eSound.Battle_Reward_get);
        rollingScore.Play();
        yield return Wait.Seconds(StaySeconds);

        Hide();

        void OnLanded()
        {
            hasLanded = true;
            fx_receive.Restart();
        }
    }
}
