/*
 * Shows the level rewards as a row of cards with a progress bar and a marker at the player's
 * place. Redraw binds one card to each step and sets the bar and marker, and the scrolling methods
 * rely on those cards, so it must have run before StartProcess picks a place to scroll to.
 * Claiming a card sends its level, shows what came and then moves on to the next reward. Meanwhile
 * ShowArrow runs on a timer and offers a way back when the player's place is out of view.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>The track of the player's levels: a card for each reward, and a bar below them that reaches as far as the player.</summary>
public sealed class ProfileWindow : LobbyPage
{
    const float ArrowSeconds = 0.5f;
    const float SpringStrength = 16;

    public UserIconInfo userIconInfo = null!;
    public Label nicknameLabel = null!;
    public Label levelLabel = null!;
    public Node leftAnchorButton = null!;
    public Node righttAnchorButton = null!;
    public Scroll scrollView = null!;
    public Grid grid = null!;
    public Bar progress = null!;
    public Node myExpPosition = null!;
    public Label myExp = null!;

    /// <summary>
    /// Holds the cards in the order of Steps, so that the first and last entries mark the ends of
    /// the track.
    /// </summary>
    List<UserLevelRewardElement> rewardElements = [];

    protected override ISignal[] Signals => [Player.ChangeNickName, Player.ChangeNeedPlayerLvUpRewards];

    static PlayerModel Player => ModelCenter.Player;

    static UserLevelData Levels => UserLevelData.Instance;

    static IReadOnlyList<UserLevel> Steps => Levels.GetExistRewardList() ?? [];

    /// <summary>
    /// Refuses to open without steps, because the first and last card are later read by index.
    /// </summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args) => onFinished?.Invoke(Steps.Count > 0);

    public override void StartProcess()
    {
        leftAnchorButton.Active = righttAnchorButton.Active = false;
        scrollView.ResetPosition();
        Every(ArrowSeconds, ArrowSeconds, ShowArrow);
        // LevelRewarded is the highest level whose reward was taken. With 3 taken at level 5,
        // GoReward uses index 3, which is the fourth card.
        if (Player.LevelRewarded < Player.Level)
            GoReward();
        else
            GoCurrentLevel();
    }

    public void OnClickProfileButton() => Lobby.OpenProfilePopupWindow();

    public void OnClickAnchorButton()
    {
        // Hidden at once; the next run of ShowArrow decides again from the new place.
        leftAnchorButton.Active = righttAnchorButton.Active = false;
        GoCurrentLevel();
    }

    public void OnClickRewardButton(UserLevelRewardElement card) =>
        this.Send(new PlayerLvUpRewardReq { Lvs = [card.Level] }, ShowReward);

    protected override void Redraw()
    {
        userIconInfo.SetMyIconInfo();
        nicknameLabel.Text = Player.Nickname;
        levelLabel.Text = GameTextManager.GetText(GameTextTag.home_level, Player.Level);
        rewardElements = Lists.Bind(grid, Steps, (UserLevelRewardElement card, UserLevel step) => card.Set(step, step == Steps[^1]));

        // The bar ends at the last level's card.
        var reached = Player.Level - 1 + Levels.ShareOf(Player.Level, Player.Expe);
        // Spans the distance from the first card to the last: five cards 100 wide give 400. A
        // player halfway through level 3 has reached 2.5, and 2.5 / 4 fills 0.625 of the bar,
        // midway between the third and fourth card.
        var length = grid.Cell.X * (Steps.Count - 1);
        progress.Widget.Width = length;
        progress.Value = reached / (Steps.Count - 1);

        // At the last level the marker is hidden, and GoCurrentLevel and ShowArrow take the last
        // card in its place.
        myExpPosition.Active = Player.Level < Steps.Count;
        // Uses the bar's width and value, so both must be set first.
        myExpPosition.Position = new Vector3(progress.Widget.Rect.PointAt(new Vector2(progress.Value, 0.5f)), 0);
        myExp.Text = $"{Levels.CurrentCumulativeExp(Player.Level, Player.Expe)}";
    }

    /// <summary>
    /// Ends the repeated check that StartProcess began.
    /// </summary>
    protected override void OnHide() => Cancel(ShowArrow);

    /// <summary>A level that brings boxes alone opens them at once.</summary>
    void ShowReward(PlayerLvUpRewardRes reward)
    {
        var (dialogs, goods, boxes) = (DialogManager.Instance, reward.GoodsInfos ?? [], reward.RirerTakes);
        if (boxes is { Count: > 0 } && DialogManager.WithBoxesClosed(goods, boxes).TrueForAll(shown => shown.Type == eGoodsType.Rirer))
            dialogs.OpenRirerBox(boxes, onClosedWindow: OnShown);
        else
            dialogs.ShowGoodsInfoPopup(eGoodsInfoType.Common, goods, OnShown);

        void OnShown(object? _)
        {
            // The dialog may close after this window is gone, when there are no cards left to
            // scroll to.
            if (IsAlive)
                GoReward();
        }
    }

    /// <summary>Shows the first reward that was not taken.</summary>
    void GoReward() => Centre(rewardElements[Math.Min((int)Player.LevelRewarded, rewardElements.Count - 1)].Node);

    void GoCurrentLevel() => Centre(myExpPosition.Active ? myExpPosition : rewardElements[^1].Node);

    void Centre(Node target)
    {
        var (first, last) = (PlaceOf(rewardElements[0].Node), PlaceOf(rewardElements[^1].Node));
        // Half the view less half a card, the nearest that the view's centre may come to an end
        // card. A view of 400 with cards of 100 gives 150, so end cards at 0 and 1000 allow
        // centres from 150 to 850.
        var half = scrollView.Size.X / 2 - grid.Cell.X / 2;
        // On a track shorter than the view the upper bound would fall below the lower one, and
        // Math.Clamp throws then; Math.Max prevents that.
        var at = Math.Clamp(PlaceOf(target), first + half, Math.Max(first + half, last - half));
        var place = scrollView.Node.Position;
        // The content moves against the target: one lying 200 to the right of the view's centre
        // shifts the position by -200.
        scrollView.SpringTo(new Vector2(MathF.Round(place.X + scrollView.Rect.Center.X - at), place.Y), SpringStrength);
    }

    /// <summary>
    /// Measures in the space of the scroll view's node, so that cards, marker and view edges can be
    /// compared.
    /// </summary>
    float PlaceOf(Node target) => Ui.Carry(Vector2.Zero, target, scrollView.Node).X;

    /// <summary>Points to where the player stands, when that has been scrolled out of view.</summary>
    void ShowArrow()
    {
        var at = PlaceOf(myExpPosition.Active ? myExpPosition : rewardElements[^1].Node);
        leftAnchorButton.Active = at < scrollView.Rect.Min.X;
        righttAnchorButton.Active = at > scrollView.Rect.Max.X;
    }
}
