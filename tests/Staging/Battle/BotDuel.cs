namespace Staging;

/// <summary>Lets two bots fight on the practice ground, judged by the local server, while the player's hero stands far off.</summary>
public sealed class BotDuel
{
    public const double LongestFight = 180;

    const double FrameTime = 1.0 / 30;
    const float FarOff = -24;
    const float StartDistance = 3;

    public BotDuel() => new StagedBattle { Mode = eGameMode.Practice, Sent = null }.Start(StagedBattle.Fighter(1, FarOff, FarOff));

    static HeroManager Heroes => HeroManager.Instance;

    /// <param name="first">The character row of one bot.</param>
    /// <param name="second">That of the other.</param>
    /// <returns>The row of the bot that is left; null when both are, or neither.</returns>
    public int? Fight(int first, int second, int weapon, out double seconds)
    {
        Heroes.MyHero!.MoveController.SetForcePosition(FarOff, FarOff, 0);
        foreach (var monster in Heroes.Monsters.Values.ToArray())
            monster.Hide();

        BattleHero[] bots = [Enter(2, first, -StartDistance, weapon), Enter(3, second, StartDistance, weapon)];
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
        return left is [var winner] ? winner.Info.CharacterData.Id : null;
    }

    static BattleHero Enter(int index, int row, float x, int weapon)
    {
        var record = StagedBattle.Fighter(index, x, weapon: weapon, isBot: true);
        record.HeroId = row;
        var bot = Heroes.CreateHero(record.PlayerId, new Brimzel.Character.HeroInfo(record), record.SyncInfo!);
        bot.SetBehaviourState(eBehaviourState.Landing, isClient: true);
        Heroes.TakeControl(bot);
        return bot;
    }
}
