using System.Globalization;
using Server;
using Tolvan;

namespace Client.Tests;

/// <summary>Whatever has run out during a battle: the lobby shows afterwards what a fresh start would show.</summary>
[Trait(Lane.Name, Lane.Online)]
public sealed class HomecomingTests : WholeGameTest
{
    const byte GoldBoost = 2;
    const byte WeekendBoost = 5;

    /// <param name="day">Of the battle, which lasts beyond its midnight if <paramref name="isLate"/>.</param>
    [Theory]
    [InlineData("2026-03-04", false, 0)]
    [InlineData("2026-03-04", false, GoldBoost)]
    [InlineData("2026-03-04", true, 0)]
    [InlineData("2026-03-15", true, WeekendBoost)]
    [InlineData("2026-03-22", true, 0)]
    public void AfterABattleTheModelsEqualThoseOfAFreshSignIn(string day, bool isLate, byte boost)
    {
        Start = DateTimeOffset.Parse($"{day}T10:00Z", CultureInfo.InvariantCulture);
        Play.EnterLobbyAs(player => player.Credit(eGoodsType.Boost, boost, 1));
        var midnight = GameConfig.NowTime.Date.AddDays(1);
        if (isLate)
            Play.Skip(midnight.AddSeconds(-20) - GameConfig.NowTime);

        Play.EnterBattle(new BattleOrder(2, 2, [new Entrant(Play.PlayerId)]));
        Assert.True(GameConfig.NowTime < midnight);
        Play.Until(() => !isLate || GameConfig.NowTime > midnight.AddSeconds(1));
        Play.AbandonBattle();
        Play.ArriveInLobby();
        var picture = ModelPicture.Take();
        Play.RestartClient();
        Play.EnterLobby();

        ModelPicture.AssertStill(picture, "After the battle");
    }
}
