namespace Staging;

/// <summary>Lets two bots fight on the practice ground, judged by the local server, while the player's hero stands far off.</summary>
public sealed class BotDuel
{
    public const double LongestFight = 180;

    const double FrameTime = 1.0 / 30;
    const float FarOff = -24;
    const float StartDistance = 3;

    public BotDuel()
    {
        new StagedBattle { Mode = eGameMode.Practice, Sent = null }.Start(StagedBattle.Fighter(1, FarOff, FarOff));

        // Nobody looks, and what the player sees would take half of the time.
        Heroes.MyHero!.SetFovMesh(false);
    }

    static HeroManager Heroes => HeroManager.Instance;

    /// <returns>The one that is left; null when both are, or neither.</returns>
    public Duellist? Fight(Duellist first, Duellist second, out double seconds)
    {
        Heroes.MyHero!.MoveController.SetForcePosition(FarOff, FarOff, 0);
        foreach (var monster in Heroes.Monsters.Values.ToArray())
            monster.Hide();

        BattleHero[] bots = [Enter(2, first, -StartDistance), Enter(3, second, StartDistance)];
        for (seconds = 0; seconds < LongestFight && bots[0].IsLive && bots[1].IsLive; seconds += FrameTime)
            Game.Step(FrameTime);

        var left = Array.FindAll(bots, bot => bot.IsLive);
        foreach (var bot in bots)
        {
            bot.Clear();
            Heroes.Remove(bot.Index);
            bot.Node.Destroy();
        }

        Game.Step(FrameTime);
        return left is [var winner] ? winner == bots[0] ? first : second : null;
    }

    static BattleHero Enter(int index, Duellist duellist, float x)
    {
        var record = StagedBattle.Fighter(index, x, weapon: duellist.Weapon, isBot: true, armor: duellist.Armor, body: duellist.Row);
        var bot = Heroes.CreateHero(record.PlayerId, new Brimzel.Character.HeroInfo(record), record.SyncInfo!);
        bot.SetBehaviourState(eBehaviourState.Landing, isClient: true);
        Heroes.TakeControl(bot);
        return bot;
    }
}

/// <summary>One of the two in a duel.</summary>
/// <param name="Row">The character row of its body, by which it behaves.</param>
/// <param name="Armor">Head, body and cape, if not the default ones.</param>
public sealed record Duellist(int Row, int Weapon, int[]? Armor = null);
