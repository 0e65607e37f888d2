namespace Tour;

/// <summary>A new player's first match from the home page to the home page, with a picture every few seconds of the battle.</summary>
sealed class MatchStop : LobbyStop
{
    const double SecondsBetweenPictures = 12;

    protected override void Visit()
    {
        play.Seconds(2);
        stage.Shoot("home");

        play.QueueForBattle();
        play.Seconds(3);
        stage.Shoot("queue");

        play.AwaitBattle();
        stage.IsByChance = true;
        play.Seconds(2);
        stage.Shoot("countdown");

        var pilot = new Autopilot(play);
        var heroes = HeroManager.Instance;
        for (var start = Time.Now; !Autopilot.IsOver;)
        {
            // A picture is worth waiting a little for somebody to fight.
            var due = Time.Now + SecondsBetweenPictures;
            pilot.PlayUntil(() => Time.Now > due + SecondsBetweenPictures || (Time.Now > due && IsInMidBlow()));
            stage.Shoot($"{Time.Now - start:000}s");
        }

        var notices = GameNotificationUI.Instance;
        play.Until(() => notices.winNotification.Shown || notices.myDeathNotification.Shown, what: "the battle's last word");
        play.Seconds(1.5);
        stage.Shoot("end");

        play.ReachResult();
        play.Seconds(12);
        stage.Shoot("result");

        play.LeaveResult();
        play.Seconds(3);
        stage.Shoot("rewarded");

        bool IsInMidBlow() => heroes.MyHero!.behaviourState.IsAttackOrSkill
            && heroes.FindNearCharacter(heroes.MyHero.Node.Position, 3, isVibleCheck: true, HeroManager.eTarget.Enemy) is not null;
    }
}
