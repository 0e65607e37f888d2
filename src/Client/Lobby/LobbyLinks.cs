namespace Client;

/// <summary>The pages and popups that the lobby has. A target without a row does not open, and its buttons are not shown.</summary>
public sealed class LobbyLinks
{
    readonly Dictionary<LobbyTarget, Window> spawned = [];

    public Dictionary<LobbyTarget, LobbyLink> Rows { get; } = new()
    {
        [LobbyTarget.Home] = new("Prefabs/UI/Lobby/Home/HomeWindow"),
        [LobbyTarget.BattleRoom] = new("Prefabs/UI/Lobby/Rooms/BattleRoomWindow") { Title = GameTextTag.gamemode_select_title },
        [LobbyTarget.BattleReady] = new("Prefabs/UI/Battle/Entry/BattleReady"),
        [LobbyTarget.Mail] =
            new("Prefabs/UI/Lobby/Events/Mail/MailWindow") { Busy = Waiting.Dimmed, Guides = [eGuideHelperType.Mail] },
        [LobbyTarget.MapInfo] = new("Prefabs/UI/Lobby/Rooms/Maps/MapInfoPopup"),
        [LobbyTarget.Notice] = new("Prefabs/UI/Lobby/Events/NoticePopup") { Args = [] },
        [LobbyTarget.SelectableReward] = new("Prefabs/UI/Lobby/Shop/SelectableRewardPopup"),
        [LobbyTarget.UserBuff] =
            new("Prefabs/UI/Lobby/Home/Buffs/UserBuffPopup") { Busy = Waiting.Dimmed, Guides = [eGuideHelperType.UserBuff] },
        [LobbyTarget.Practice] = new(),
    };

    public bool Has(LobbyTarget target) => Rows.ContainsKey(target);

    /// <summary>The screen of a target, if it has been used in this visit to the lobby.</summary>
    public T? Find<T>(LobbyTarget target) where T : Window => spawned.GetValueOrDefault(target) as T;

    /// <summary>The screen of a target, which is made, hidden, at its first use; null without a row.</summary>
    public T? Get<T>(LobbyTarget target, Node parent) where T : Window
    {
        if (!spawned.ContainsKey(target) && Rows.TryGetValue(target, out var row)
            && Prefab.Find(row.Prefab)?.Spawn(parent, active: false).Get<T>() is { } screen)
        {
            spawned[target] = screen;
        }

        return Find<T>(target);
    }

    public LobbyTarget TargetOf(Window? screen)
    {
        foreach (var (target, candidate) in spawned)
        {
            if (candidate == screen)
                return target;
        }

        return LobbyTarget.None;
    }
}
