/*
 * Shows the cards of a board and carries a paid turn from the click to the landed prize.
 * OnClickElement asks the model to open a card; the answer reaches TurnCard, which redraws the
 * page and starts PlayGetRewardAnimation, and that flies the prize to the pile before it leads on
 * to the next board. UpdateUI fills _elements from the model, so it has to run before a card can
 * be clicked, found or shuffled. The running flight is itself shared state: the pile's picture and
 * RequestNextBoard both hold back while it lasts.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextManager;

/// <summary>The cards of the lucky board, with the prize that all hope for and the one that came last.</summary>
public sealed class GachaBoard : Component
{
    const float FlightSeconds = 0.3f;
    /// <summary>
    /// Seconds that a prize rests over its card before it flies; the best prize rests longer.
    /// </summary>
    const float BeforeFlight = 0.5f;
    const float BeforeBestFlight = 1;

    public Node cardbundleGroup = null!;
    public CardShuffle getCardTargetPosition = null!;
    public Sprite lastRewardThumbnail = null!;
    public Label step = null!;
    public BrimZelTooltip bestGift = null!;
    public Sprite bestGiftThumbnail = null!;
    public Sprite tryCoinIcon = null!;
    public Label gachaCost = null!;
    public Sprite myCoinIcon = null!;
    public Label myGachaCoin = null!;
    public Node nextButton = null!;
    public Node nextHint = null!;

    /// <summary>Lights up once the way to the next board is open.</summary>
    public Sprite nextSprite = null!;

    public Grid grid = null!;
    public Node openRewardGroup = null!;
    public Sprite openRewardThumbnail = null!;
    public Tween openRewardTweenScale = null!;
    public Tween positionTween = null!;

    /// <summary>
    /// The cards in the order of their numbers, as the latest UpdateUI bound them.
    /// </summary>
    List<GachaBoardElement> _elements = [];

    public BrimZelTooltip lastRewardTooltip => lastRewardThumbnail.Node.Ensure<BrimZelTooltip>();

    static GachaBoardModel Model => ModelCenter.GachaBoard;

    static GachaBoardRewardData Prizes => GachaBoardRewardData.Instance;

    /// <summary>The board's last prize as it was paid; after a restart only its row is known.</summary>
    static Reward? LastPrize =>
        Model.Info is { LastRewardId: not 0 and var row } ? Model.LastPrize ?? RewardData.Instance.GetData(row) : null;

    GachaBoardWindow Page => Node.Up<GachaBoardWindow>()!;

    /// <summary>
    /// The flight is known only by the name its coroutine was started under, so Run in TurnCard has
    /// to use the same name.
    /// </summary>
    bool IsPrizeFlying => IsRunning(nameof(PlayGetRewardAnimation));

    public void UpdateUI()
    {
        // Without a board or a schedule the earlier picture is left as it is.
        if (Model is not { Info: { } board, ScheduleData: { } run })
            return;

        UpdateLastRewardUI();
        step.Text = GetText(GameTextTag.event_board_gradeNumber, StepOf(board, run));
        if (Prizes.GetBestRewardData(run.GroupId, board.BoardIndex) is { } best)
            GoodsPicture.Show(bestGiftThumbnail, best, bestGift);

        var coin = (eGoodsType)run.PaymentType;
        tryCoinIcon.SpriteName = myCoinIcon.SpriteName = Utils.GetGoodsSprite(coin, run.CoinId);
        gachaCost.Text = $"{run.TryCost:n0}";
        myGachaCoin.Text = $"{ModelCenter.Inventory.CountOf(coin, run.CoinId):n0}";
        // The button and the hint exclude each other; the button needs the best prize to be found,
        // not every card to be turned.
        nextButton.Active = board.IsBestPrize == 1;
        nextHint.Active = !nextButton.Active;
        nextSprite.SpriteName = nextButton.Active ? "Halloween_Next_02" : "Halloween_Next_01";

        // Bit 0 of OpenBit stands for card 1. With OpenBit 5, binary 101, cards 1 and 3 are open
        // and card 2 is still face down.
        _elements = Lists.Bind(grid, CardBacks.GetCardBackSprites(run.BlockCount), (GachaBoardElement card, Color back, int index) =>
            card.Set(index + 1, (board.OpenBit >> index & 1) == 1, back));
    }

    public void OnClickElement(GachaBoardElement card)
    {
        if (card.IsOpend || Model is not { Info: not null, ScheduleData: { } run })
            return;

        // Too few coins end the click here with a toast, before anything is asked of the server.
        if (!Utils.ValidationBuy((eGoodsType)run.PaymentType, run.TryCost, run.CoinId))
        {
            Popups.Toast(GetText(GameTextTag.error_money_lack_1, GetText(GameTextTag.goods_eventCoin)));
            return;
        }

        // This has to be read before the request, because when the answer comes Model.LastPrize is
        // already the new prize.
        var last = LastPrize;
        Model.RequestGachaBoardOpen((sbyte)card.Block, (isOpen, block, _, isBestPrize) =>
        {
            // The answer can come after the window was left. Then there is no flight to wait for,
            // and the prize is announced at once.
            var prize = isOpen ? Model.LastPrize : null;
            if (IsShown)
                TurnCard(block, prize, isBestPrize, last);
            else
                Announce(prize);
        });
    }

    public void OnClickNextButton()
    {
        // The button only mirrors the latest redraw, so the model is asked again at the click.
        if (Model.Info?.IsBestPrize == 1)
            Popups.Confirm(GameTextTag.event_gachaBoard_popup_nextboard, RequestNextBoard);
    }

    public void OnClickBestGiftTrigger() => Page.OpenGachaBoardRemainListPopup();

    /// <summary>Waits for a prize that is still on its way.</summary>
    public void RequestNextBoard()
    {
        // PlayGetRewardAnimation calls this as its own last step, so the wait also covers a flight
        // coroutine that has yet to end.
        if (IsPrizeFlying)
        {
            Run(DelayRequestNextBoard(), nameof(DelayRequestNextBoard));
            return;
        }

        Model.RequestGachaBoardNext(isNext =>
        {
            if (!isNext || !IsShown)
                return;

            // The pile belongs to the board that was left, so it is hidden before the shuffle;
            // UpdateUI goes along as the callback that draws the new board.
            lastRewardThumbnail.Node.Active = false;
            getCardTargetPosition.Suffle(_elements, CardBacks.SetCardBackSprites(_elements.Count), cardbundleGroup, UpdateUI);
        });
    }

    static string StepOf(GachaBoardInfo board, GachaBoardSchedule run)
    {
        // A player past the last board sees that one: BoardIndex 7 with 5 boards gives 5/5.
        // Math.Clamp throws if the upper bound is below 1, so the group needs at least one board.
        var last = Prizes.GetLastBoardIndex(run.GroupId);
        return $"{Math.Clamp(board.BoardIndex, 1, last)}/[DDDDDD]{last}[-]";
    }

    /// <summary>The wallet tells nothing before the prize has landed.</summary>
    static void Announce(Reward? prize)
    {
        if (prize != null)
            ModelCenter.Inventory.Announce([new GoodsInfo { Type = (eGoodsType)prize.Type }]);
    }

    /// <summary>While a prize is on its way, the one before it stays on the pile.</summary>
    void UpdateLastRewardUI()
    {
        // UpdateUI has checked Info before it calls this.
        var board = Model.Info!;
        openRewardGroup.Active = false;
        lastRewardThumbnail.Node.Active = board.OpenCnt() > 0;
        cardbundleGroup.Active = board.LastRewardId != 0;
        if (!IsPrizeFlying && LastPrize is { } last)
            GoodsPicture.Show(lastRewardThumbnail, last, lastRewardTooltip);
    }

    /// <summary>The model holds the new board already, but the pile keeps the last prize until this one has landed.</summary>
    void TurnCard(int block, Reward? prize, bool isBestPrize, Reward? last)
    {
        Page.UpdateUI();
        // The redraw above may have put the new prize on the pile, as its flight has not begun.
        // The prize read before the request goes back there, and if there was none the pile is
        // hidden.
        lastRewardThumbnail.Node.Active = last != null;
        if (last != null)
            GoodsPicture.Show(lastRewardThumbnail, last, lastRewardTooltip);

        // A refused turn still gets the redraw, but no flight and no open face.
        if (prize == null || _elements.Find(card => card.Block == block) is not { } turned)
            return;

        Run(PlayGetRewardAnimation(prize, turned.Node, isBestPrize), nameof(PlayGetRewardAnimation));
        turned.OpenCard(prize, isBestPrize);
    }

    /// <summary>After the board's last or best prize the player waits until it has landed.</summary>
    IEnumerator<Wait> PlayGetRewardAnimation(Reward prize, Node card, bool isBestPrize)
    {
        // IsOpend comes from the redraw in TurnCard and not from OpenCard, so the card just turned
        // is already counted.
        var isAllClear = _elements.TrueForAll(each => each.IsOpend);
        // For an ordinary card this stays null, and the player can turn the next one during the
        // flight.
        var hold = isAllClear || isBestPrize ? DialogManager.BlockTouches(isSeen: false) : null;
        // The finally block runs also when the flight fails or its iterator is disposed midway, so
        // the touches are freed and the prize is announced in those cases too.
        try
        {
            yield return Wait.For(Fly(prize, card, isBestPrize));
        }
        finally
        {
            hold?.Dispose();
            Announce(prize);
        }

        openRewardGroup.Active = false;
        lastRewardThumbnail.Node.Active = true;
        GoodsPicture.Show(lastRewardThumbnail, prize, lastRewardTooltip);
        // The popup comes first even if the board is empty; it gets isAllClear so that its No
        // button also leads on. Only an empty board without the best prize in this turn goes on by
        // itself.
        if (isBestPrize)
            Page.OpenGachaBoardBestPrizePopup(RequestNextBoard, isAllClear);
        else if (isAllClear)
            RequestNextBoard();
    }

    IEnumerator<Wait> Fly(Reward prize, Node card, bool isBestPrize)
    {
        GoodsPicture.Show(openRewardThumbnail, prize);
        // The scale tween is put at its end before the prize is seen, and played only after the
        // landing.
        openRewardTweenScale.ToEnd();
        openRewardGroup.WorldPosition = card.WorldPosition;
        openRewardGroup.Active = true;
        if (isBestPrize)
            positionTween.Play();

        // A plain prize lands after 0.5 + 0.3 = 0.8 seconds, the best one after 1 + 0.3 = 1.3.
        var (pile, delay) = (getCardTargetPosition.Node.WorldPosition, isBestPrize ? BeforeBestFlight : BeforeFlight);
        yield return Tween.MoveInWorld(openRewardGroup, pile, FlightSeconds, Ease.OutCubic, delay).Done;

        openRewardTweenScale.Play();
        yield return openRewardTweenScale.Done;
    }

    IEnumerator<Wait> DelayRequestNextBoard()
    {
        // The indicator is shown just for the wait and is gone before the request is made.
        using (DialogManager.ShowIndicator())
            yield return Wait.Until(() => !IsPrizeFlying);

        RequestNextBoard();
    }
}
