namespace Client;

/// <summary>The pages and popups that the lobby has. A target without a row does not open, and its buttons are not shown.</summary>
public sealed class LobbyLinks
{
    readonly Dictionary<LobbyTarget, Window> spawned = [];

    /// <summary>Each subject keeps its rows in its own folder.</summary>
    public Dictionary<LobbyTarget, LobbyLink> Rows { get; } = new([
        .. HomeLinks.Rows,
        .. RoomLinks.Rows,
        .. EquipmentLinks.Rows,
        .. ShopLinks.Rows,
        .. EventLinks.Rows,
        .. SocialLinks.Rows,
        .. RankingLinks.Rows,
        .. ProfileLinks.Rows,
        .. OptionLinks.Rows,
        .. TutorialLinks.Rows,
    ]);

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

    public LobbyLink? RowOf(Window? screen) => Rows.GetValueOrDefault(TargetOf(screen));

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
