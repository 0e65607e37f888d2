using Tolvan;

/// <summary>The player's bar at the top of the lobby: icon, name, level and experience, which it can count up.</summary>
public sealed class MyUserInfoUI : Component
{
    /// <summary>As a level or an experience: the model's.</summary>
    public const int Current = -1;

    const float CountSeconds = 0.5f;

    public Panel panel = null!;
    public UserIconInfo portrait = null!;
    public Label playerName = null!;
    public Label level = null!;
    public Bar exp = null!;
    public Label expText = null!;

    /// <summary>Lies behind <see cref="exp"/> and shows what is about to be gained.</summary>
    public Bar addExp = null!;

    /// <summary>A bright copy of <see cref="exp"/> that flashes as a count begins.</summary>
    public Bar effectExp = null!;
    public Node fx_iconFrameLevelUp = null!;
    public Node fx_Receive_UserLevelExp = null!;
    public LevelUpBanner levelUp = null!;

    (short Level, int Exp) settled;
    (short Level, int Exp) target;
    Action? _finishedAnim;

    static PlayerModel Player => ModelCenter.Player;

    static UserLevelData Levels => UserLevelData.Instance;

    public void UpdateUI()
    {
        OnChangedPlayerIcon();
        UpdateUI_FrameByLeague();
        OnChangedNickName();
        UpdateUI_LevelAndExp(isUpdateUI: true);
    }

    /// <summary>The old frame stays until the player has been shown their promotion.</summary>
    public void UpdateUI_FrameByLeague()
    {
        fx_iconFrameLevelUp.Active = false;
        if (ModelCenter.League is { LeagueTwoInfo: { } info } league)
            SetFrame((int)league.League - (info.State == eLeagueTwoState.ResultShow_PromotionSuccess ? 1 : 0));
    }

    public void SetIcon(long playerId, int iconId, string? photoUrl)
    {
        if (PlayerIconData.Instance.GetData(iconId) != null)
            portrait.Set(playerId, iconId, leagueId: 0, null, null, photoUrl);
    }

    public void SetFrame(int leagueId) => portrait.SetFrame(
        LeagueTwoData.Instance.GetData(leagueId)?.LeagueIconFrameResource ?? FactorREFData.Instance.data.DefaultPiconframe);

    public void OnChangedPlayerIcon() => SetIcon(Player.PlayerId, Player.SelPIcon, Player.PhotoUrl);

    public void PlayChangeFrameEffect() => fx_iconFrameLevelUp.Restart();

    /// <param name="finished">Runs at the end of this and of every later change, until another is given.</param>
    public void SetLevelExp(short newLevel, int newExp, bool isPlayFx, Action? finished = null)
    {
        if (Levels.GetMaxLevelData() is { } top && top.Level < newLevel)
            (newLevel, newExp) = (top.Level, top.RequireExpforNextLevel);

        _finishedAnim = finished ?? _finishedAnim;
        SetTarget(newLevel == Current ? Player.Level : newLevel, newExp == Current ? Player.Expe : newExp);
        if (!Reach(isPlayFx))
            _finishedAnim?.Invoke();
    }

    public void AddExp(short gain, bool isPlayFx)
    {
        AddTargetExp(gain);
        Reach(isPlayFx);
    }

    /// <summary>Previews a gain behind the bar.</summary>
    public void AddTargetExp(int gain)
    {
        var (level, exp) = PlayerLevels.Climb(Levels, settled.Level, settled.Exp + gain);
        SetTarget(level, exp);
    }

    public void HideReadyProgressBar() => addExp.Node.Active = false;

    public void SetLayerAndDepth(int layer, int depth)
    {
        if (layer != WalletController.Keep)
            Node.SetLayers(layer);

        if (depth != WalletController.Keep)
            panel.Depth = depth;
    }

    protected override void OnShow()
    {
        Listen(Player.ChangeSelPIcon, OnChangedPlayerIcon);
        Listen(Player.ChangeSelPIconFrame, UpdateUI_FrameByLeague);
        Listen(Player.ChangeNickName, OnChangedNickName);
        Listen(ModelCenter.League.ChangeRankingTwoReward, UpdateUI_FrameByLeague);
        Listen(Player.ChangeLv, UpdateUI_LevelAndExp);
        Listen(Player.ChangeExpe, UpdateUI_LevelAndExp);
        fx_Receive_UserLevelExp.Active = false;
        UpdateUI();
    }

    static float ShareOf((short Level, int Exp) standing) => Levels.ShareOf(standing.Level, standing.Exp);

    void OnChangedNickName() => playerName.Text = Player.Nickname;

    // After a battle the bar keeps its old values until the home page has let the gain fly in.
    void UpdateUI_LevelAndExp(bool isUpdateUI)
    {
        if (!isUpdateUI)
            return;

        target = (Player.Level, Player.Expe);
        if (ModelCenter.Battle is { PreBattleData: { didHomeUpdateUI: false } before } battle)
        {
            var gain = battle.BattleReward?.ExpAll ?? Player.Expe - before.playerExp;
            target = (before.playerLv, gain > 0 || before.playerLv != Player.Level ? before.playerExp : Player.Expe);
        }

        Settle();
    }

    void SetTarget(short newLevel, int newExp)
    {
        target = (newLevel, newExp);
        addExp.Node.Active = true;
        addExp.Value = target.Level > settled.Level ? 1 : ShareOf(target);
    }

    /// <returns>Whether a count has begun.</returns>
    bool Reach(bool isPlayFx)
    {
        if (isPlayFx && IsShown)
        {
            Run(IncExpEffectProc(), nameof(IncExpEffectProc));
            return true;
        }

        Settle();
        return false;
    }

    void Settle()
    {
        settled = target;
        Draw(settled.Level, ShareOf(settled));
        expText.Text = $"{settled.Exp:n0} / {Levels.GetNeedExpMax(settled.Level):n0}";
        effectExp.Node.Active = false;
        HideReadyProgressBar();
    }

    void Draw(int shownLevel, float share)
    {
        level.Text = GameTextManager.GetText(GameTextTag.home_level, shownLevel);
        exp.Value = effectExp.Value = share;
    }

    void PlayReceiveUserLevelExp()
    {
        fx_Receive_UserLevelExp.Restart();
        effectExp.Node.Restart();
    }

    IEnumerator<Wait> IncExpEffectProc()
    {
        using (DialogManager.BlockTouches(isSeen: false))
        {
            // The whole part of these is the level, the rest is the bar.
            var (from, to) = (settled.Level + ShareOf(settled), target.Level + ShareOf(target));
            var isLevelUp = target.Level > settled.Level;
            settled = target;
            PlayReceiveUserLevelExp();

            var speed = (to - from) / CountSeconds;
            for (var at = from; speed > 0 && at < to; at += speed * Time.Delta)
            {
                Draw((int)at, at % 1);
                addExp.Value = (int)at < target.Level ? 1 : ShareOf(target);
                yield return Wait.Frame;
            }

            Settle();
            if (isLevelUp)
                yield return Wait.For(levelUp.Play(settled.Level));
        }

        _finishedAnim?.Invoke();
    }

    /// <summary>The bar as one window wants it.</summary>
    public sealed record State(Window window, int depth, int layer);
}
