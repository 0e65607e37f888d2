using Tolvan;
using TolvanGame;

namespace Client;

/// <summary>What code below the screens can show the player. The dialog service fills it in; without one, nothing is shown.</summary>
public interface IDialogs
{
    static IDialogs? Current { get; set; }

    /// <summary>A box is being opened, from which the player must not be called away.</summary>
    bool IsOpenRirer { get; }

    void ShowBusy(string text, float alpha, bool showSprite);

    void HideBusy();

    /// <summary>A short line that replaces the one before.</summary>
    void SystemMessage(string? text, float duration = 1, float delay = 0);

    void ShowOutcome(string text, bool isGood);

    void Ask(ePopupBtnType type, string title, string text, Action<ePopupEventType>? onAnswer);

    /// <summary>Says why the game ends, once however often it is asked to.</summary>
    void EndGame(string title, string text);

    void LackGoods(eGoodsType goods);

    void OpenBoxes(List<RirerTakeInfo> boxes, eRirerOpenType type, Action? onClosed);

    void OpenPage(string title, string address);

    /// <summary>Passes on what the server wants to tell all players.</summary>
    void Announce(AliveRes notices);

    /// <summary>The answer to a failure that the game cannot go on from.</summary>
    void ShowErrorRestart();
}
