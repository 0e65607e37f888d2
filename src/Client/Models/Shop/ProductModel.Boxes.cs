/*
 * Opens the two energy boxes. A click runs MayOpenBox, which looks at the denied menus and then
 * the energy, and only then is the request sent; ShowBox hands the rewards in the answer to the
 * box popup. The two request methods check nothing themselves, so a caller that needs the player
 * told of a lack must come through the click methods.
 */
using Tolvan;
using TolvanGame;
using static GameTextManager;

// The two boxes that are opened with energy.
public partial class ProductModel
{
    const float ShortToastSeconds = 0.7f;

    /// <summary>The energy that one box takes. A boost makes the ordinary box larger, and dearer.</summary>
    public int GetBoxPrice(bool isSpecial) => isSpecial
        ? Factors.RequireRirerSpecialenergy
        : Factors.RequireRirerEnergy + (int)Player.GetBoostAdditionValue(eBoostCategory.Energy1);

    /// <summary>The check of ordinary energy adds what a boost asks for by itself.</summary>
    public bool CanPayBox(bool isSpecial) => isSpecial
        ? Utils.ValidationBuy(eGoodsType.Energy2, Factors.RequireRirerSpecialenergy)
        : Utils.ValidationBuy(eGoodsType.Energy1, Factors.RequireRirerEnergy);

    /// <summary>
    /// Runs onFinished on both paths, at once when the box may not be opened. It carries no
    /// outcome, so the caller cannot tell a refusal from an opened box.
    /// </summary>
    public void OnClickNormalRirerButton(Action? onFinished)
    {
        if (MayOpenBox(isSpecial: false))
            RequestNormalRirerOpen(onFinished);
        else
            onFinished?.Invoke();
    }

    public void OnClickSpecialRirerButton(Action? onFinished)
    {
        if (MayOpenBox(isSpecial: true))
            RequestSpecialRirerOpen(onFinished);
        else
            onFinished?.Invoke();
    }

    public void RequestNormalRirerOpen(Action? onFinished) =>
        ModelRequest.Send(new RirerEnergy1OpenReq(), Waiting.Spinner, answer =>
        {
            // The box id is read when the answer arrives, not when the request is sent. The
            // special box takes a fixed id from the factors instead.
            if (answer.Succeeded)
                ShowBox(Player.rirerState.Energy1RirerId, answer.RirerRewardInfos, eRirerOpenType.NormalEnergy);

            onFinished?.Invoke();
        });

    public void RequestSpecialRirerOpen(Action? onFinished) =>
        ModelRequest.Send(new RirerEnergy2OpenReq(), Waiting.Spinner, answer =>
        {
            if (answer.Succeeded)
                ShowBox(Factors.SpecialRirerIndex, answer.RirerRewardInfos, eRirerOpenType.SpecialEnergy);

            onFinished?.Invoke();
        });

    /// <summary>When not, the player is told why.</summary>
    bool MayOpenBox(bool isSpecial)
    {
        // A denied menu ends the check before the energy is looked at, so no toast about energy
        // follows.
        if (ConfigManager.IsLive() && ConfigManager.Instance.CheckDeniedMenu(eLobbyMenu.Rirer))
            return false;

        if (CanPayBox(isSpecial))
            return true;

        if (isSpecial)
            Popups.Toast($"{LackOf(GameTextTag.energy_special)}\n{GetText(GameTextTag.energy_special_notice)}", ShortToastSeconds);
        else
            Popups.Toast(LackOf(GameTextTag.energy_normal));

        return false;
    }

    static string LackOf(GameTextTag energy) => GetText(GameTextTag.error_money_lack_1, GetText(energy));

    static void ShowBox(int boxId, List<RirerRewardInfo>? contents, eRirerOpenType type) =>
        Popups.OpenBoxes([new RirerTakeInfo { RirerId = boxId, Rewards = contents }], type);
}
