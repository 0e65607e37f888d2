// The wallet and the player's bar lie just above the window that asked last, and fall back when it closes.
public sealed partial class LobbySceneUIController
{
    readonly Stack<MyUserInfoUI.State> _myUserInfoUIStack = [];
    readonly List<WalletController.WalletUI> _walletUIStack = [];

    WalletController Wallet => commonWindow.walletController;

    public void InitMyUserInfoUIStack()
    {
        _myUserInfoUIStack.Clear();
        ApplyMyUserInfoUI();
    }

    public void InitWalletUIStack()
    {
        _walletUIStack.Clear();
        ApplyWallet();
    }

    public void OrderMyUserInfoUI(Window window)
    {
        _myUserInfoUIStack.Push(new(window, DepthAbove(window), window.Node.Layer));
        window.OnClosedWindow += ReturnMyUserInfoUI;
        ApplyMyUserInfoUI();
    }

    public void SetWalletUI(Window window, WalletEntries entries)
    {
        _walletUIStack.Add(new(window, DepthAbove(window), window.Node.Layer, entries));
        window.OnClosedWindow += ReturnWallet;
        ApplyWallet();

        // Who is about to buy is in the shop already.
        if (window is PopupWindow popup && Links.TargetOf(popup.parent) == LobbyTarget.Shop)
            Wallet.SetActiveBuyButton(false);
    }

    /// <summary>Shows other entries for a window that has asked already, and leaves what lies above it alone.</summary>
    public void ChangeWallet(Window window, WalletEntries entries)
    {
        var place = _walletUIStack.FindLastIndex(state => state.window == window);
        if (place < 0)
        {
            // The page below has changed meanwhile, and with it who asks.
            SetWalletUI(window, entries);
            return;
        }

        _walletUIStack[place] = _walletUIStack[place] with { entries = entries };
        ApplyWallet();
    }

    public void ReturnMyUserInfoUI(object? param)
    {
        if (!_myUserInfoUIStack.TryPop(out _))
            return;

        ApplyMyUserInfoUI();
        commonWindow.GetPanelDepth();
    }

    public void ReturnWallet(object? param)
    {
        if (_walletUIStack.Count == 0)
            return;

        // Whoever waited for the same window may have made the page below ask again already.
        var closed = _walletUIStack.FindLastIndex(state => !state.window.IsShown);
        _walletUIStack.RemoveAt(closed >= 0 ? closed : _walletUIStack.Count - 1);
        ApplyWallet();
        commonWindow.GetPanelDepth();
    }

    void ResetHud()
    {
        InitWalletUIStack();
        InitMyUserInfoUIStack();
        commonWindow.GetPanelDepth();
    }

    int DepthAbove(Window window) => (window is PopupWindow ? window : commonWindow).maxDepth + 1;

    void ApplyMyUserInfoUI()
    {
        _myUserInfoUIStack.TryPeek(out var state);
        commonWindow.myUserInfo.SetLayerAndDepth(state?.layer ?? WalletController.Keep, state?.depth ?? 0);
    }

    void ApplyWallet()
    {
        if (CurrentLobbyPage is { HasTopBar: false })
            Wallet.SetShown(_walletUIStack.Exists(state => state.window is LobbyPopup { bringsWallet: true }));

        Wallet.MoveIntoCorner(_walletUIStack.Exists(state => Links.TargetOf(state.window) == LobbyTarget.Shop));
        if (_walletUIStack.LastOrDefault() is not { } state)
        {
            Wallet.InitUI();
            return;
        }

        Wallet.SetLayerAndDepth(state.layer, state.depth);
        Wallet.SetUI(state.entries);
        Wallet.SetActiveBuyButton(Links.TargetOf(state.window) != LobbyTarget.Shop);
    }
}
