using System.Globalization;
using Brimzel.Design;

/// <summary>Small conveniences on dates, nodes, widgets and lists.</summary>
public static class ExSceneObject
{
    /// <summary>The date in the invariant culture, whatever the device's language and calendar.</summary>
    public static string ToStringEx(this DateTime date, string? format = null) => date.ToString(format, CultureInfo.InvariantCulture);

    /// <summary>A day as screens write it, unless they have too little room for the year.</summary>
    public static string ToDay(this DateTime date) => date.ToStringEx("yyyy.MM.dd");

    /// <param name="arguments">What the text's {0}, {1} and so on stand for.</param>
    public static void SetText(this Label label, GameTextTag tag, params object?[] arguments) =>
        label.Text = GameTextManager.GetText(tag, arguments);

    /// <summary>Shows a play item's picture in the colour of its level.</summary>
    public static void SetPlayItemIcon(this Sprite sprite, PlayItem? item)
    {
        if (item == null)
            return;

        sprite.SpriteName = $"PlayItem_{item.ItemType:D2}";
        sprite.Color = item.ItemLevel switch
        {
            1 => GameConfig.ItemLevel1Color,
            2 => GameConfig.ItemLevel2Color,
            3 => GameConfig.ItemLevel3Color,
            _ => sprite.Color,
        };
    }

    public static bool CompareTag(this Node node, eMapObjectTag tag) => node.Tag == (int)tag;

    public static bool CompareTag(this Component component, eMapObjectTag tag) => component.Node.CompareTag(tag);

    /// <summary>Whether the play item is one of those that act for a whole team.</summary>
    public static bool IsPrivateUseTeam(this ePlayItemType type) => type is >= ePlayItemType.TeamConfuse and < ePlayItemType.TeamMax;

    public static void Shuffle<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
            list.Swap(i, Rand.Range(i, list.Count));
    }

    public static void Swap<T>(this IList<T> list, int i, int j) => (list[i], list[j]) = (list[j], list[i]);
}
