using Brimzel.Character;

namespace Client;

/// <summary>What the gauges and portraits of the battle screen have in common.</summary>
public static class HudParts
{
    /// <summary>How full a gauge is: from 0 to 1, and empty when it holds nothing at all.</summary>
    public static float Share(float part, float whole) => whole > 0 ? Maths.Clamp01(part / whole) : 0;

    /// <summary>Shows the first so many pieces and hides the rest.</summary>
    public static void ShowFirst(this Node[] pieces, int count)
    {
        for (var i = 0; i < pieces.Length; i++)
            pieces[i].Active = i < count;
    }

    public static void Set(this UserIconInfo portrait, HeroInfo hero) =>
        portrait.Set(hero.PlayerId, hero.SelPIcon, hero.League, hero.Country, hero.Nickname, hero.PhotoUrl);

    /// <summary>Shows who struck a hero down; a monster that is not in view is known by its row alone.</summary>
    /// <returns>The killer's name: empty, and the portrait hidden, when nobody did it.</returns>
    public static string SetKiller(this UserIconInfo portrait, Character? killer, int monsterID)
    {
        portrait.Node.Active = killer != null || monsterID >= 0;
        if (killer is BattleHero hero)
        {
            portrait.Set(hero.HeroInfo);
            return hero.HeroInfo.Nickname;
        }

        if (!portrait.Node.Active)
            return "";

        var name = killer?.Info.Nickname is { Length: > 0 } own ? own : GameTextManager.GetText(GameTextTag.monster_name1);
        portrait.Set(0, killer?.Info.SelPIcon ?? Utils.GetMonsterIcon(monsterID), 0, "", name, "");
        portrait.SetFrame(0);
        return name;
    }
}
